// The promotions of the shop. The goods page tells them; settlements reckon with them.
import { type Goods, goodsBySku } from "./goods";

/**
 * What both kinds of promotion have in common. The `type` beside it tells which further fields
 * there are, so check it before reading `reduction`, `items` or `presents`.
 */
interface Told {
  id: number;
  typeName: string;
  advertisement: string;
}

export interface Present {
  presentDesc: string;
  /** Pieces. */
  perLimit: number;
}

/** Of every SKU of one product. */
export type GoodsPromotion = Told & { productId: number } & (
    | { type: 1; reduction: number }
    | { type: 2; isFixedGroup: boolean; items: { skuId: number; price: number }[] }
    | { type: 3; presents: Present[] }
  );

/** Of a merchant's delivered goods, once they come to `threshold` yuan together. */
export type MerchantPromotion = Told & { merchantId: number; threshold: number } & (
    | { type: 4; presents: Present[] }
    | { type: 5; reduction: number }
    | { type: 6 /** The part that is left to pay. */; rate: number }
  );

/**
 * The text is made from the same number as the reduction, so the two can't drift apart.
 */
const direct = (id: number, productId: number, reduction: number): GoodsPromotion => ({
  id,
  productId,
  type: 1,
  typeName: "直降",
  advertisement: `限时直降${reduction}元`,
  reduction,
});

/**
 * Each name becomes a present of its own, limited to one piece: two names give two presents.
 */
const gift = (id: number, productId: number, ...names: string[]): GoodsPromotion => ({
  id,
  productId,
  type: 3,
  typeName: "买赠",
  advertisement: `下单即送${names.join("、")}`,
  presents: names.map((presentDesc) => ({ presentDesc, perLimit: 1 })),
});

/**
 * Product and SKU ids are written out here, but `productFrom` counts them from the place in the
 * listings: the second listing is product 80002 with SKUs 90002, 91002 and so on. A listing put in
 * before others shifts these promotions onto other goods. The texts of the add-price offers repeat
 * their numbers by hand: 39 is the lowest price of the first, and 78 is 19 + 59 for the fixed
 * group.
 */
const GOODS_PROMOTIONS: GoodsPromotion[] = [
  direct(7101, 80002, 40),
  direct(7102, 80009, 30),
  direct(7103, 80017, 20),
  direct(7104, 80023, 30),
  direct(7105, 80026, 40),
  direct(7106, 80031, 29),
  {
    id: 7201,
    productId: 80002,
    type: 2,
    typeName: "加价购",
    advertisement: "加39元起换购随车好物",
    isFixedGroup: false,
    items: [
      { skuId: 90003, price: 59 },
      { skuId: 90015, price: 39 },
      { skuId: 90013, price: 119 },
    ],
  },
  {
    id: 7202,
    productId: 80023,
    type: 2,
    typeName: "加价购",
    advertisement: "加78元配齐洗车套装",
    isFixedGroup: true,
    items: [
      { skuId: 90021, price: 19 },
      { skuId: 90024, price: 59 },
    ],
  },
  gift(7301, 80002, "走线撬棒", "静电贴"),
  gift(7302, 80001, "加油漏斗"),
  gift(7303, 80016, "座椅防磨垫"),
];

/**
 * The texts repeat `threshold` and the benefit by hand, so change them together. A merchant can
 * have several: 500 yuan of goods from merchant 11 reach both the 299 and the 500. A rate of 0.95
 * leaves 380 to pay of 400.
 */
const MERCHANT_PROMOTIONS: MerchantPromotion[] = [
  {
    id: 7401,
    merchantId: 11,
    type: 4,
    typeName: "满赠",
    advertisement: "满299元赠玻璃水两瓶",
    threshold: 299,
    presents: [{ presentDesc: "四季玻璃水 2L", perLimit: 2 }],
  },
  {
    id: 7501,
    merchantId: 11,
    type: 5,
    typeName: "满减",
    advertisement: "满500元减30元",
    threshold: 500,
    reduction: 30,
  },
  {
    id: 7601,
    merchantId: 12,
    type: 6,
    typeName: "满折",
    advertisement: "满400元享9.5折",
    threshold: 400,
    rate: 0.95,
  },
];

/**
 * Asks for the product id alone, so the variants of a product share its promotions. Without any,
 * the list is empty.
 */
export const promotionsOf = ({ productId }: Pick<Goods, "productId">): GoodsPromotion[] =>
  GOODS_PROMOTIONS.filter((one) => one.productId === productId);

export const promotionsOfMerchant = (merchantId: number): MerchantPromotion[] =>
  MERCHANT_PROMOTIONS.filter((one) => one.merchantId === merchantId);

/** Yuan a piece after the direct reduction. */
export const finalPriceOf = (one: Pick<Goods, "productId" | "price">): number =>
  one.price - (promotionsOf(one).find((promotion) => promotion.type === 1)?.reduction ?? 0);

/**
 * Finds the first one only, so a second add-price offer for the same product would never be used.
 * `addPriceOf` needs the narrowing to type 2 to read `items`.
 */
export const addPriceOfferOf = (main: Goods) => promotionsOf(main).find((promotion) => promotion.type === 2);

/** What an item costs along with the main SKU; nothing where the offer doesn't hold it. */
export function addPriceOf(mainSkuId: unknown, skuId: unknown): number | undefined {
  // Ids may come as text, as `goodsBySku` and the comparison below turn them into numbers. With
  // main SKU 90002, of product 80002, the item "90015" costs 39.
  const main = goodsBySku(mainSkuId);
  return main && addPriceOfferOf(main)?.items.find((item) => item.skuId === Number(skuId))?.price;
}
