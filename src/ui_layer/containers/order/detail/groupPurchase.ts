/*
 * Turns a group purchase, found by its join code, into the order shape that the goods detail
 * draws. Loading, reshaping and paying form one path: the join code becomes the tradeCode, and
 * payment later uses that as its target. The untouched answer travels along in group, from which
 * the way back to the offer takes its ids.
 */
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { OrderType } from "@app/services/order/OrderModel";
import { inDetail, type OperationManner } from "@components/order/operationManners";
import { codeOf, costOf, type Id, isRecord, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import { listOf } from "@network/read";

interface GroupLine extends OrderItem {
  goodsSkuName?: string;
  attrs?: Record<string, unknown>;
  image?: string;
  extendInfo?: {
    goodsSkuName?: string;
    attributesName?: Record<string, unknown>;
    image?: string;
    salePrice?: number;
    quantity?: number;
  };
}

/** A purchase in a group, as it is found by its join code. */
export interface GroupPurchaseOrderDetail extends Omit<OrderDetail, "status" | "items"> {
  groupJoinCode?: string;
  /**
   * May arrive as text, unlike an order's status, which is why the base type's field is omitted
   * and asOrder converts it.
   */
  status?: number | string;
  merchantId?: Id;
  merchantName?: string;
  groupGoodsSkuId?: Id;
  goodsSpuId?: Id;
  activityId?: Id;
  activityApplyId?: Id;
  items?: GroupLine[];
}

/** What the goods detail shows: an order, or a group purchase in an order's shape. */
export interface GoodsOrder extends OrderDetail {
  group?: GroupPurchaseOrderDetail;
}

/**
 * asOrder is declared further down, but is needed only when the module has been fully evaluated.
 */
export const fetchGroupPurchase = (groupJoinCode: Id): Promise<GoodsOrder> =>
  getRecord<GroupPurchaseOrderDetail>(
    addressOf(ApiEndpoints.CARLIVE_GROUP_PURCHASE_ORDER_DETAIL, { groupJoinCode }),
  ).then(asOrder);

/**
 * The order of the spreads matters: the computed amounts and the converted fields must come after
 * the group's own, or its raw status and items would win.
 */
const asOrder = (group: GroupPurchaseOrderDetail): GoodsOrder => ({
  ...group,
  ...amountsOf(group),
  tradeCode: group.groupJoinCode,
  status: codeOf(group.status),
  merchant: { id: group.merchantId, name: group.merchantName },
  items: listOf(group.items)
    .slice(0, 1)
    .map((line) => asLine(line, group)),
  group,
});

/**
 * The skuId is the group's, not the line's. Price and quantity are the line's own, whereas the
 * order's amounts come from extendInfo.
 */
function asLine(line: GroupLine, { groupGoodsSkuId }: GroupPurchaseOrderDetail): OrderItem {
  const { goodsSkuName, salePrice, quantity, attrs, image, extendInfo } = line;
  const snapshootInfo = {
    imgUrl: image || extendInfo?.image,
    attrs: [attrs, extendInfo?.attributesName].find(isRecord),
  };
  // Using || lets an empty name fall back to extendInfo too, not only a missing one.
  const skuName = goodsSkuName || extendInfo?.goodsSkuName;
  return { skuId: groupGoodsSkuId, skuName, salePrice, quantity, itemExtendinfo: { snapshootInfo } };
}

/** They stand in its line. */
function amountsOf({ items }: GroupPurchaseOrderDetail) {
  // An empty list or a line without extendInfo leaves the price undefined and the quantity 0.
  const { salePrice, quantity = 0 } = listOf(items)[0]?.extendInfo ?? {};
  // One cost serves as both amounts: 19.90 times 3 gives 59.70 for the goods and for the order.
  const cost = costOf(salePrice, quantity);
  return { productsAmount: cost, orderAmount: cost };
}

/** It is paid by its join code, and an unknown amount must not become 0. */
export const asGroupPurchase: OperationManner = {
  ...inDetail,
  // tradeCode holds the join code that asOrder put there.
  payment: ({ tradeCode, orderAmount }) => ({
    targetId: tradeCode,
    fee: orderAmount || undefined,
    type: String(OrderType.CAR_LIFE_GROUP_BUY),
    validTime: "24小时",
  }),
};

export function openGroupOffer(group: GroupPurchaseOrderDetail): void {
  const { activityApplyId, activityId, groupGoodsSkuId: goodsSkuId, goodsSpuId, merchantId } = group;
  openScene("CarLiveGroupPurchaseDetail", {
    activityApplyId,
    activityId,
    goodsSkuId,
    goodsSpuId,
    merchantId,
  });
}
