// Records that the local service knows. Each opening gets a fresh one: screens may write into theirs.
import type { ShareObject } from "@app/services/ShareService";
import type { SprayOrderDraft } from "@components/maintenance/sprayDraft";
import { Cnf, settings } from "@globals";
import type { SelectableCoupon } from "@store/slices/buycar";
import type { CarPkEntry } from "@store/slices/carpk";

/**
 * Read once, when the module loads; a later change of the setting doesn't reach the addresses
 * built from it.
 */
const { testHost } = settings.webPages;
/**
 * Takes a path without leading slash or ending: "cars/brands/anlan" becomes
 * "/pictures/cars/brands/anlan.svg" on the picture host.
 */
const picture = (path: string) => `${settings.pictureHost}/pictures/${path}.svg`;

export const physicalGoods = () => ({ goodsId: "80002", merchantId: "11", skuId: "90002" });
export const virtualGoods = () => ({ goodsId: "80026", merchantId: "11", skuId: "" });
/**
 * The goods id is a number here but a string in the two records above, so they can't be swapped
 * freely.
 */
export const fixedPriceCar = () => ({ goodsId: 60201, merchantId: "21" });
export const inquiryCar = () => ({ productId: 60102 });
export const contentPage = () => ({ pageId: 1002, barTitle: "测试页面", canShare: true });

export const unpaidOrder = () => ({ orderNum: "260100000001" });
export const shippedOrder = () => ({ orderNum: "260100000002" });
export const deliveredOrder = () => ({ orderNum: "260100000004" });
export const carOrder = () => ({ orderNum: "260100000020" });
export const inquiry = () => ({ orderNum: settings.floorPrice.inquiry });

/**
 * Shared by the two comparison samples and the spray order, which pick cars by position: a new
 * order of rows changes what they show. `as const` keeps each row a tuple, so that its parts have
 * their own types.
 */
const CARS = [
  [30102, "驰岳X5 2025款 1.5T 豪华型", "驰岳", "chiyue"],
  [30201, "安澜L7 2025款 1.5T 舒适型", "安澜", "anlan"],
  [39401, "云棹E5 2025款 纯电动 长续航版", "云棹", "yunzhao"],
  [39001, "驰岳X3 2025款 1.5L 舒适型", "驰岳", "chiyue"],
] as const;

export const carsToCompare = () => ({
  isV2: true,
  selectCar: CARS.map(
    ([id, name, brandName, mark]): CarPkEntry => ({
      id,
      name,
      brandName,
      brandImgUrl: picture(`cars/brands/${mark}`),
      checked: true,
    }),
  ),
});
/**
 * The first two rows only, which gives the ids 30102 and 30201.
 */
export const comparedCars = () => ({ ids: CARS.slice(0, 2).map(([id]) => id) });

/** Code, name, and the coupon that it can't be used with. */
const COUPONS = [
  ["TEST01", "到店养车券", "TEST02"],
  ["TEST02", "新人养车券", "TEST01"],
  ["TEST03", "钣金喷漆券", "TEST04"],
  ["TEST04", "会员专享券", "TEST03"],
] as const;

/**
 * The exclusions are mutual: TEST01 with TEST02, and TEST03 with TEST04. So at most two of the
 * four go together, one from each pair, such as TEST01 and TEST03.
 */
const coupons = (): SelectableCoupon[] =>
  COUPONS.map(([couponCode, name, partner]) => ({
    couponCode,
    name,
    merchantId: 0,
    favAmount: 50,
    amountRange: 200,
    startTime: "2026-01-01 00:00:00",
    endTime: "2036-12-31 23:59:59",
    excluCouponList: [partner],
  }));
export const couponChoice = () => ({ coupons: coupons() });

/**
 * The sums have to agree: the two parts cost 360 + 560 = 920, and with nothing deducted the total
 * to pay is 920 too. The coupon count follows the table and is 4.
 */
export const sprayOrder = (): { data: SprayOrderDraft } => ({
  data: {
    car: { carName: CARS[0][1], carIcon: picture("cars/brands/chiyue") },
    merchant: {
      merchantId: 27846010,
      merchantName: "davo养车（天河店）",
      merchantAddress: "广州市天河区中山大道36号",
    },
    bespeakInfo: "6月5日 (周三) 08:00-09:00",
    cartTmerchant: {
      specsColor: "珍珠白",
      specs: [
        { attributeName: "左前门", price: 360 },
        { attributeName: "车顶", price: 560 },
      ],
    },
    couponCount: COUPONS.length,
    coupons: coupons(),
    priceSummery: { amount: 920, noncashAmount: "0.0", pointsAmount: "0.0", totalPayAmount: 920 },
    carInfo: undefined,
  },
});

/**
 * Used both as the page to open and as the address to share, so the two agree.
 */
const LOTTERY = `${testHost}/luck_draw/luck_draw.html?activityId=40200000`;
const shareOf = (title: string, description: string, url: string): ShareObject => ({
  title,
  description,
  url,
  thumbImage: picture("scenes/banner-road-trip"),
});
/**
 * The part that two web page samples have in common. They spread it first and add their own
 * address and title.
 */
const lottery = () => ({
  needTitle: "0",
  params: { actCode: "TEST2026" },
  share: shareOf("davo抽奖", "好礼等你来拿", LOTTERY),
});

export const campaignPage = () => ({ sourceUrl: `${testHost}/staticpage/campaign.html` });
export const lotteryPage = () => ({ ...lottery(), sourceUrl: LOTTERY, barTitle: "活动", canShare: "1" });
export const shareHostPage = () => ({
  ...lottery(),
  sourceUrl: Cnf.SHARE_DOMAIN,
  barTitle: "这是一个很长很长的标题，用来看标题栏放不下时的样子",
  canShare: true,
  isSingle: true,
});
/**
 * Has no share record, although sharing is switched on.
 */
export const outsidePage = () => ({
  sourceUrl: settings.webPages.outsidePage,
  canShare: true,
  canCamera: true,
  params: {},
});

/**
 * A plain object and not a function: each start of the live room passes the same `share` object.
 */
export const liveRoom = {
  id: "8801",
  articleId: 300394,
  share: shareOf("davo直播间", "看直播，领购车券", Cnf.SHARE_DOMAIN),
};
