/*
 * Drives the calculator scene from slider moves to the draft that "CommitLoanReq" is opened with.
 * `bend` changes an answer of the test service and `hold` delays one; the requests sent and the
 * scenes opened are then read back. The rule behind these tests is that applying opens nothing
 * unless the plan on show answers the terms on the sliders.
 */
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { slide, sliderOf } from "@test/features/loan";
import { catchOpenings } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { expect, it, vi } from "vitest";

/**
 * The company's name comes with the first plan, not with the product, so once this returns the log
 * already holds one "loanCarPlan" request.
 */
async function open() {
  const sent = watchRequests();
  const scene = await drawScene("CommonLoanPage");
  await scene.shows("安澜L7 2025款 1.5T 舒适型", "厂商指导价：159,800", "首付¥47,940", "快禾消费金融");
  const opened = catchOpenings();
  return { ...scene, sent, opened, plans: () => bodiesTo(sent, "loanCarPlan") };
}

// The product's own figures show ¥47,940 even here, so the sheet opens, but without an answer
// there is no company to apply to.
it.each([
  ["are on their way", { silent: true }],
  ["have failed", { refuse: refuse("9999", "系统繁忙") }],
])("applies to no company while the first plans %s", async (_, answer) => {
  bend({ path: "loanCarPlan", ...answer });
  const { tap, shows } = await drawScene("CommonLoanPage");
  await shows("首付¥47,940");
  const opened = catchOpenings();
  await tap("分期总额");
  await tap("立即申请");
  expect(opened).not.toHaveBeenCalled();
});

it("asks once after a drag, and applies only for the plan that has come", async () => {
  const { tap, shows, sent, opened, plans } = await open();
  expect(bodiesTo(sent, "loanCarDetail")).toEqual([{ productId: 7294 }]);
  await slide("首付", 3, 2);
  await slide("年限", 1, 0);
  await tap("立即申请");
  expect(opened).not.toHaveBeenCalled();

  await shows("首付¥63,920", "云岭银行月供：¥8,186月利率：0.38%");
  // The moves on both sliders fall within one pause, so a single request with the last terms
  // follows the opening one, which `slice(1)` drops.
  expect(plans().slice(1)).toEqual([
    {
      officialPriceAmount: 159_800,
      carModelId: 30201,
      carBrandId: 1,
      carSerialId: 302,
      scaleId: 3,
      scaleName: "40",
      liftId: 1,
      liftName: 1,
    },
  ]);
  // The first row's company asks 8,278.51 a month: 12 × 8,278.51 + 63,920 = 163,262.12, and the
  // loan is 159,800 − 63,920 = 95,880.
  await tap("立即申请");
  expect(opened.mock.lastCall).toMatchObject([
    "CommitLoanReq",
    {
      rate: "40",
      year: 1,
      platForm: 11,
      carPrice: 159_800,
      loadPrice: 95_880,
      scalePrice: 63_920,
      monthPrice: 8278.51,
      totalPayment: 163_262.12,
      carPriStr: "首付40%1年还款（快禾消费金融）",
    },
  ]);

  // The sheet applies for the company whose figures it shows, which is not the one in the first
  // row.
  await tap("分期总额");
  await shows("（车价x40%）", "%)￥8,186.09");
  await tap("立即申请");
  expect(opened.mock.lastCall?.[1]).toMatchObject({ platForm: 9, monthPrice: 8186.09 });
});

it("applies only for a company that the answer lists, though its sum is rounded otherwise", async () => {
  const { tap, shows, opened } = await open();
  // The plan's 3000.01 is 1999.99 away from the first sum and 0.01 from the second, so 99 wins.
  // The draft keeps 3000.01, not the listed 3000.
  const financeCompanyList = [
    { id: 98, name: "甲", monthAmount: 5000 },
    { id: 99, name: "乙", monthAmount: 3000 },
  ];
  bend({ path: "loanCarPlan", data: { downPayment: 63_920, monthAmount: 3000.01, financeCompanyList } });
  await slide("首付", 2);
  await shows("首付¥63,920");
  await tap("分期总额");
  await tap("立即申请");
  expect(opened.mock.lastCall?.[1]).toMatchObject({ platForm: 99, monthPrice: 3000.01 });
});

it("has nothing to apply for where nobody lends, and recovers with the next terms", async () => {
  const { tap, shows, text, opened } = await open();
  await slide("首付", 0);
  await slide("年限", 4);
  // 20% of 159,800 is 31,960, which leaves 127,840. These two still show without a company, while
  // the cost turns into dashes.
  await shows("暂无机构提供该方案", "分期总额¥127,840", "首付¥31,960", "分期成本--");
  expect(text()).not.toContain("云岭银行");
  await tap("分期总额");
  await tap("立即申请");
  expect(opened).not.toHaveBeenCalled();

  await slide("年限", 3);
  await shows("恒舟金融");
  await tap("立即申请");
  expect(opened.mock.lastCall?.[1]).toMatchObject({ rate: "20", year: 4, platForm: 10 });
});

it("asks again for a plan that failed", async () => {
  const { tap, shows, opened } = await open();
  bend({ path: "loanCarPlan", status: 500, times: 2 });
  await slide("首付", 2);
  // The last plan that came stays up with its ¥47,940 beside the failure.
  await shows("点击重试", "首付¥47,940");
  await tap("立即申请");
  expect(opened).not.toHaveBeenCalled();
  await tap("分期方案加载失败，点击重试");
  await shows("首付¥63,920");
});

it("starts another model on its own terms, whatever still comes for the first", async () => {
  const { tap, shows, text, plans, opened } = await open();
  // Keeps back the plan for the moved slider until the other model is in place, so that it arrives
  // too late to count.
  const release = hold({ path: "loanCarPlan", times: 1 });
  await slide("首付", 4);
  await vi.waitFor(() => expect(plans()).toHaveLength(2));
  await tap("更换车型");
  expect(text()).toMatch(/2025.*2024.*2023/);
  await tap("2.0T 尊享型");
  await shows("安澜L7 2023款 2.0T 尊享型", "快禾消费金融");
  await settle(release);
  // Back on the second stop, not on 4, where the first car's slider was left.
  expect(sliderOf("首付").value).toBe("1");
  await tap("惠泽银行");
  expect(opened.mock.lastCall).toEqual([
    "PorductDetailLoanPage",
    { productId: 8, scaleId: 2, liftId: 3, prodId: 60209 },
  ]);
});

it("keeps the car and its product when another model can't be had", async () => {
  const { tap, told, opened } = await open();
  bend({ path: "/loanCarDetailApi/", status: 500, times: 2 });
  await tap("更换车型");
  await tap("2.0T 尊享型");
  await told();
  await tap("立即申请");
  expect(opened.mock.lastCall?.[1]).toMatchObject({ productId: 7294, goodsSkuid: 36_020_101 });
});
