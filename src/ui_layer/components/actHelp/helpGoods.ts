import type { ServiceShopRecord } from "@app/services/city/shops";
import { purchaseTypeOf } from "@app/services/goods/sku";
import { givenId, givenList, type Id, isRecord, sameId } from "@globals";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";
import type { HelpGoodsDetail } from "@store/slices/actHelpDetail";

/** An offer of the help campaign that has something to give. */
export interface HelpGoods extends HelpGoodsDetail {
  goodsDetailVo: GoodsDetail & { goodsSku: [GoodsSku, ...GoodsSku[]] };
}

/** What `AttributePop` hands back. */
export interface HelpSkuChoice {
  isService: boolean;
  merchantType: number | "";
  skuData: GoodsSku;
  shopData: Partial<ServiceShopRecord>;
  count: number;
  isBuyNow: boolean;
  showType: string | undefined;
}

/** Null where the detail names no goods, or none of their SKUs. */
export function helpGoodsIn(detail: HelpGoodsDetail | null | undefined): HelpGoods | null {
  const goods = detail?.goodsDetailVo;
  if (!isRecord(goods) || givenId(goods.id) === undefined) return null;
  const [first, ...others] = givenList(goods.goodsSku);
  return first ? { ...detail, goodsDetailVo: { ...goods, goodsSku: [first, ...others] } } : null;
}

export const skuNamed = ({ goodsDetailVo: { goodsSku } }: HelpGoods, skuId: Id | undefined): GoodsSku =>
  goodsSku.find(({ id }) => sameId(skuId, id)) ?? goodsSku[0];

export const isService = ({ goodsDetailVo }: HelpGoods): boolean => purchaseTypeOf(goodsDetailVo) !== 6;
export const isServedAtStore = ({ goodsDetailVo }: HelpGoods): boolean => purchaseTypeOf(goodsDetailVo) === 9;

/** The most pieces that may be chosen, and what is said to more. A limit of 0 is none. */
export function ceilingOf({ stock = 0, remainCount }: GoodsSku, limit: number) {
  const left = Number(remainCount);
  if (!limit || !left) return { most: stock, message: "库存不足" };
  return limit > left ? { most: left, message: "库存不足" } : { most: limit, message: "超过限购数量" };
}
