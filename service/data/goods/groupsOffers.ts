// Car goods that are cheaper when several buy them together.
import { DAY, MINUTE, now } from "../../clock";
import { remembered } from "../../state";
import { type Goods, type Product, products } from "./goods";

export const OfferStatus = { ANNOUNCED: 0, STARTING: 1, RUNNING: 2, ENDED: 3 } as const;

export interface Phase {
  status: number;
  /** Milliseconds until it starts, or ends. */
  left: number;
}

const first = remembered((): { look?: number } => ({}));

/** Each is followed by the next of its kind, so that the channel looks alike on every day. */
const running = (days: number) => (): Phase => ({
  status: OfferStatus.RUNNING,
  left: days * DAY - (now() % (days * DAY)),
});
const tomorrow = (): Phase => ({ status: OfferStatus.STARTING, left: DAY - (now() % DAY) });
const announced = (): Phase => ({ status: OfferStatus.ANNOUNCED, left: 0 });
const ended = (): Phase => ({ status: OfferStatus.ENDED, left: 0 });

function aboutToStart(): Phase {
  first.look ??= now();
  const left = first.look + 2 * MINUTE - now();
  return left > 0 ? { status: OfferStatus.STARTING, left } : running(3)();
}

type Row = readonly [drawing: string, size: number, rate: number, phase: () => Phase, promotion: string];

/** Ids follow the order of this table: add at its end only. */
const TABLE: readonly Row[] = [
  ["seat-cover", 2, 0.72, running(5), "两人即成团，四季都能用，免拆座椅自己装"],
  ["wash-gun", 3, 0.75, running(3), "三人成团包邮到家，洗三次车就回本"],
  ["child-seat", 2, 0.8, running(7), "宝爸宝妈一起拼，从出生坐到十二岁"],
  ["air-purifier", 3, 0.66, aboutToStart, "新车除味必备，开团价直降百元"],
  ["floor-mat", 2, 0.74, running(4), "专车版型全包围，拼团立省七十元"],
  ["jump-starter", 3, 0.79, running(6), "冬天亏电不求人，车友拼单更划算"],
  ["tool-kit", 2, 0.67, running(2), "一箱在手，小毛病自己动手"],
  ["battery", 3, 0.82, tomorrow, "启停车型专用，两年质保"],
  ["sponge-set", 5, 0.52, running(9), "五人大团半价抢，叫上车友群一起来"],
  ["wiper", 2, 0.63, running(8), "雨季前换一副，刮得干净又安静"],
  ["tyre", 4, 0.85, announced, "换季轮胎团，开团时间敬请期待"],
  ["coolant", 3, 0.72, ended, "入冬囤一桶，防冻又防锈"],
];

export interface GroupOffer {
  /** The `activityApplyId` of links. */
  id: number;
  activityId: number;
  product: Product;
  /** How many members a group needs. */
  size: number;
  promotion: string;
  phase: () => Phase;
  /** The group price of one of the product's SKUs. */
  priceOf: (goods: Goods) => number;
}

export const groupOffers: GroupOffer[] = TABLE.flatMap(([drawing, size, rate, phase, promotion], place) => {
  const product = products.find((one) => one.drawing === drawing);
  const priceOf = ({ price }: Goods) => (Math.round(price * rate) * 10 - 1) / 10;
  return product ? { id: 6101 + place, activityId: 61, product, size, promotion, phase, priceOf } : [];
});

export const groupOfferById = (id: unknown): GroupOffer | undefined =>
  groupOffers.find((offer) => offer.id === Number(id));

export interface Offered {
  offer: GroupOffer;
  goods: Goods;
}

/** An offer with its first SKU. */
export function offeredAs(drawing: string): Offered {
  const offer = groupOffers.find(({ product }) => product.drawing === drawing);
  const goods = offer?.product.skus[0];
  if (!offer || !goods) throw new Error(`No group buys ${drawing}`);
  return { offer, goods };
}
