/*
 * Turns what is known about one flash sale item into what its detail page needs: the ids to ask
 * with, the time status, the text of the chosen specification, the statistics message and the
 * share object. The item may be known from a list row, from the ids of a link, or from the
 * service's detail answer, and the functions settle which source wins. They keep no state and send
 * no requests.
 */
import { firstPicture } from "@app/services/goods/pictures";
import type { ShareObject } from "@app/services/ShareService";
import type { GoodsViewMessage } from "@app/services/statistics/ProductDetailsMessage";
import { amountOf, Cnf, givenId, givenText, type Id } from "@globals";
import { addressOf } from "@network/address";
import type { GoodsDetail, GoodsSku } from "@store/GoodsDetail";
import {
  type FlashSaleActivity,
  type FlashSaleSku,
  getTimeStatus,
  getTimeStatusForPurchaseRestriction,
  SaleState,
  type TimeStatus,
} from "./timeStatus";

/**
 * The page can be opened with a whole list row in `secKillItem`, or with the bare ids of a link.
 * Every field is optional, so read the ids through `saleIdsOf`.
 */
export interface FlashSaleDetailParams {
  secKillItem?: FlashSaleSku;
  activityId?: Id | undefined;
  /** Called once an order has been placed. */
  onRefreshList?: () => void;
  /** A link names the goods by these. */
  merchantId?: Id;
  skuId?: Id;
  applyId?: Id;
}

type Parameters = NonNullable<GoodsDetail["descMap"]>[number];

export interface FlashSaleGoodsSku extends Partial<Omit<GoodsSku, "specificationMap">> {
  productId?: Id;
  /** So the service spells it. */
  mechantType?: number;
  specificationMap?: Record<string, { attributeName?: string; displayName?: string } | undefined>;
  /** Groups of parameters, listed or by name. */
  descMap?: Parameters[] | Record<string, Parameters>;
  activitySkuVo?: FlashSaleSku & { activityStartTime?: string; categoryId?: Id; categoryName?: string };
}

export interface FlashSaleGoodsDetail {
  activityInfo: FlashSaleActivity;
  goodsSku: FlashSaleGoodsSku;
}

export type SaleIds = Record<"merchantId" | "skuId" | "activityId" | "applyId", Id>;

/**
 * The list row wins over the link, id by id. The activity id has a single source, since a row does
 * not carry it. An id found nowhere becomes an empty string, so the result has all four keys.
 */
export function saleIdsOf({ secKillItem: item, ...link }: FlashSaleDetailParams): SaleIds {
  const either = (one: unknown, other?: unknown) => givenId(one) ?? givenId(other) ?? "";
  return {
    merchantId: either(item?.merchantId, link.merchantId),
    skuId: either(item?.goodsSkuId, link.skuId),
    activityId: either(link.activityId),
    applyId: either(item?.applyId, link.applyId),
  };
}

export function timeStatusOf({ activityInfo, goodsSku }: FlashSaleGoodsDetail): TimeStatus {
  // A limited-purchase offer counts down to a different end field, so it needs its own judge.
  const judge = activityInfo.isCarLifeLimitPurchase ? getTimeStatusForPurchaseRestriction : getTimeStatus;
  const timeStatus = judge(activityInfo);
  // The tip is reworded just for a sale yet to start: a start time of "10:00" gives "10:00开抢", a
  // missing or empty one "即将开抢".
  if (timeStatus.status !== SaleState.NOT_STARTED) return timeStatus;
  return { ...timeStatus, tipText: `${goodsSku.activitySkuVo?.activityStartTime || "即将"}开抢` };
}

/** "黑色XL/2件". */
export function selectionText({ specificationMap }: FlashSaleGoodsSku, count: number): string {
  // A value without a display name adds nothing, as `join` writes undefined as an empty string.
  // With no specifications at all and a count of 2 the text is "/2件".
  const values = Object.values(specificationMap ?? {}).map((value) => value?.displayName);
  return `${values.join("")}/${count}件`;
}

/**
 * The category is read from the activity's part of the SKU, the other ids and names from the SKU
 * itself.
 */
export function viewMessageOf(sku: FlashSaleGoodsSku): GoodsViewMessage {
  const { goodsId, name: goodsName, productId, productName, merchantId, merchantName } = sku;
  return {
    url: "CarLifeSecKillDetail",
    goodsId,
    goodsName,
    productId,
    productName,
    merchantId,
    merchantName,
    goodsCategoryId: sku.activitySkuVo?.categoryId,
    goodsCategoryName: sku.activitySkuVo?.categoryName,
  };
}

/** The share page reads "null" as not knowing. A missing time counts as set. */
function shareFlagsOf({ beforeStartTime, isCarLifeLimitPurchase, ...ends }: FlashSaleActivity) {
  // With 0 before the start and 5000 before the end, `notFinish` is true and `readyStart` false.
  // With both at 0, both flags are false. With neither at 0, both become the text "null".
  const waits = amountOf(beforeStartTime) !== 0;
  const lasts = amountOf(isCarLifeLimitPurchase ? ends.beforeActivityEndTime : ends.beforeEndTime) !== 0;
  if (waits && lasts) return { notFinish: "null", readyStart: "null" };
  return { notFinish: waits || lasts, readyStart: waits };
}

/**
 * The merchant id falls back on the loaded detail, for a page opened without one. The share flags
 * are worked out at the call, from the times in the detail answer.
 */
export function shareObjOf(params: FlashSaleDetailParams, detail: FlashSaleGoodsDetail): ShareObject {
  const { activityId: ac, applyId: ap, merchantId: m, skuId: s } = saleIdsOf(params);
  const query = {
    ac,
    ap,
    m: m || (detail.goodsSku.merchantId ?? ""),
    s,
    ...shareFlagsOf(detail.activityInfo),
  };
  // Prefers the list row, then the detail's activity SKU. An empty text counts as missing, so it
  // does not block the next source.
  const told = (field: "activityPrice" | "goodsName") =>
    givenText(params.secKillItem?.[field]) || givenText(detail.goodsSku.activitySkuVo?.[field]) || "";
  return {
    url: addressOf(`${Cnf.SHARE_DOMAIN}/carlife_seckill/carlife_seckill_details.html`, query),
    title: `售价：¥${told("activityPrice")} ${told("goodsName")}`,
    tagName: told("goodsName"),
    description: "我发现了一个不错的商品，快来看看吧。",
    thumbImage: givenText(params.secKillItem?.goodsImg) || firstPicture(detail.goodsSku),
  };
}
