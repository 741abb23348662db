/*
 * Builds a fixed answer of lottery stages from an id, a joined count and a status, with the shares
 * left derived from the shares joined.
 */
import sampleCar from "@assets/mall/sample-car.svg";

const stage = (activityId: number, joinNumber: number, statusName: string, status: number) => ({
  skuName: "安澜L7 2025款 1.5T 舒适型",
  subText: "远山蓝",
  link: "",
  linkObj: { activityId, pageId: "1103" },
  imgUrl: sampleCar,
  status,
  statusName,
  joinNumber,
  remainsNumber: 10_000 - joinNumber,
  totalNumber: 10_000,
  lotteryTime: "",
  lotteryTimeSec: 0,
});

/**
 * Id 4 gives 6,000 joined and 4,000 left of 10,000.
 */
const onSale = (id: number) => stage(id, id * 1500, "进行中", 2);
const drawn = (id: number) => stage(id, 10_000, "已揭晓", 4);

/** A made-up answer, to try the channel without a service. */
export const LotteryChannelSample = {
  data: {
    topBanner: onSale(1),
    recommend: onSale(1),
    present: [2, 3, 4, 5].map(onSale),
    lottery: [6, 7, 8, 9, 10].map(drawn),
  },
};
