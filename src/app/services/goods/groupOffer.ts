// A group buy of car goods, as its page and the checkout read it.
import { givenId, isRecord, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, isGone, listOf } from "@network/read";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { type GroupOfferIds, offerIdsOf } from "./groupLinks";
import { valuesOf } from "./sku";

/** An offer that has something to sell. */
export interface GroupOffer extends GroupBuyActivity {
  goods: GoodsDetail;
  firstSku: GoodsSku;
}

/** Null where the service says that it sells no such goods. All else but an offer is a failure. */
export function offerIn(answer: ApiEnvelope<GroupBuyActivity>): GroupOffer | null {
  const offer = isGone(answer) ? null : dataOf(answer);
  const goods = offer?.goodsDetailVo;
  if (!offer || !isRecord(goods)) return null;
  const goodsSku = listOf(goods.goodsSku).filter(({ id }) => givenId(id) !== undefined);
  return goodsSku[0] ? { ...offer, goods: { ...goods, goodsSku }, firstSku: goodsSku[0] } : null;
}

export const getGroupOffer = (ids: GroupOfferIds): Promise<GroupOffer | null> =>
  HttpClient.get<GroupBuyActivity>(ApiEndpoints.CARLIVE_GROUP_PURCHASE_GOODS_DETAIL, offerIdsOf(ids)).then(
    offerIn,
  );

/** The SKU with its values, each under the name of its spec, as an order prints them. */
export function withAttrs(sku: GoodsSku, goods: GoodsDetail) {
  const attrs = Object.entries(valuesOf(sku, goods)).map(([key, value]) => {
    const spec = goods.specs?.find(({ list }) => list?.some(({ id }) => sameId(id, value?.id)));
    return [key, { ...value, name: spec?.name ?? "", displayName: value?.displayName ?? "" }] as const;
  });
  return { ...sku, attrs: Object.fromEntries(attrs) };
}
