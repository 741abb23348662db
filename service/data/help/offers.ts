// What the friends-help campaign offers: goods of the shop, for next to nothing.
import { HOUR, now } from "../../clock";
import { remembered } from "../../state";
import { type Goods, type Product, products } from "../goods/goods";

export const OfferStatus = { COMING: 1, ENDED: 2, RUNNING: 3 } as const;

export interface HelpOffer {
  applyId: number;
  product: Product;
  /** Yuan a piece, once enough friends have helped. */
  finalAmount: number;
  needHelpNum: number;
  limitPerOrder: number;
  /** Pieces that others have taken before the first day. */
  taken: number;
  /** Pieces of each SKU that are still given away on the first day. */
  quota: number;
  /** From the first day. */
  startsInHours: number;
  endsInHours: number;
  /** What a service asks of its buyer. */
  showType: string;
}

type Row = readonly [
  drawing: string,
  price: number,
  friends: number,
  taken: number,
  own?: Partial<HelpOffer>,
];

/** Ids follow the order of this table: add at its end only. */
const TABLE: readonly Row[] = [
  ["perfume", 0, 3, 2861, { limitPerOrder: 3 }],
  ["wiper", 0, 4, 1934, { limitPerOrder: 2 }],
  ["tyre-fitting", 0, 3, 756],
  ["seat-cover", 9.9, 8, 412],
  ["interior-cleaning", 0, 6, 638, { showType: "1,2,5,4,3" }],
  ["neck-pillow", 0, 5, 1207],
  ["oil-change", 19.9, 8, 389, { showType: "1,2" }],
  ["child-seat", 99, 12, 57, { quota: 5 }],
  ["car-charger", 0, 5, 1520],
  ["vacuum", 0, 8, 300, { quota: 0 }],
  ["air-purifier", 0, 10, 0, { startsInHours: 30, endsInHours: 200 }],
  ["wax", 0, 4, 980, { endsInHours: -20 }],
];

export const helpOffers: HelpOffer[] = TABLE.flatMap(
  ([drawing, finalAmount, needHelpNum, taken, own], place) => {
    const product = products.find((one) => one.drawing === drawing);
    if (!product) return [];
    const terms = { limitPerOrder: 1, quota: 40, startsInHours: -240, endsInHours: 90 + 7 * place };
    const { showType } = product;
    return { applyId: 8101 + place, product, finalAmount, needHelpNum, taken, showType, ...terms, ...own };
  },
);

export const helpOfferById = (applyId: unknown): HelpOffer | undefined =>
  helpOffers.find((offer) => offer.applyId === Number(applyId));

export const skuOfOffer = ({ product }: HelpOffer, skuId: unknown): Goods | undefined =>
  product.skus.find((one) => one.skuId === Number(skuId));

const firstDay = remembered(() => ({ at: now() }));

/** `timeLeft` runs to the start, then to the end. */
export function phaseOf({ startsInHours, endsInHours }: HelpOffer) {
  const untilHour = (hours: number) => firstDay.at + hours * HOUR - now();
  if (untilHour(startsInHours) > 0) return { status: OfferStatus.COMING, timeLeft: untilHour(startsInHours) };
  if (untilHour(endsInHours) > 0) return { status: OfferStatus.RUNNING, timeLeft: untilHour(endsInHours) };
  return { status: OfferStatus.ENDED, timeLeft: 0 };
}

export const HELP_RULES = [
  "1. 选择心仪的商品，确认规格和收货信息后即可发起助力。",
  "2. 把助力链接分享给好友，24小时内集齐所需人数，即可按助力价领取。",
  "3. 每位好友对同一个任务只能助力一次；同一件商品同时只能有一个进行中的任务。",
  "4. 助力成功后自动生成订单：0元商品无需付款，其他商品请在24小时内完成支付。",
  "5. 实物商品全场包邮；服务类商品凭订单到所选门店使用。",
  "6. 超时未集齐人数的任务自动结束，活动期间可以重新发起。",
  "7. 商品数量有限，领完即止。",
].join("\n");
