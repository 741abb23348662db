// A group buy of car goods, as its page and the checkout read it.
import { givenId, isRecord, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { isRefusedByService, listOf, Refusal } from "@network/read";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { type GroupOfferIds, offerIdsOf } from "./groupLinks";
import { valuesOf } from "./sku";

/** An offer that has something to sell. */
export interface GroupOffer extends GroupBuyActivity {
  goods: GoodsDetail;
  firstSku: GoodsSku;
}

/** Null where the service has answered, and sells no such goods. Without its answer, a failure. */
export function offerIn(answer: ApiEnvelope<GroupBuyActivity>): GroupOffer | null {
  if (!isDone(answer)) {
    if (isRefusedByService(answer)) return null;
    throw new Refusal(answer);
  }
  const goods = answer.data?.goodsDetailVo;
  if (!isRecord(goods)) return null;
  const goodsSku = listOf(goods.goodsSku).filter(({ id }) => givenId(id) !== undefined);
  return goodsSku[0] ? { ...answer.data, goods: { ...goods, goodsSku }, firstSku: goodsSku[0] } : null;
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
