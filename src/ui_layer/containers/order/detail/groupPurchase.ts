import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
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

export const fetchGroupPurchase = (groupJoinCode: Id): Promise<GoodsOrder> =>
  getRecord<GroupPurchaseOrderDetail>(
    addressOf(ApiEndpoints.CARLIVE_GROUP_PURCHASE_ORDER_DETAIL, { groupJoinCode }),
  ).then(asOrder);

const asOrder = (group: GroupPurchaseOrderDetail): GoodsOrder => ({
  ...group,
  status: codeOf(group.status),
  merchant: { id: group.merchantId, name: group.merchantName },
  items: listOf(group.items)
    .slice(0, 1)
    .map((line) => asLine(line, group)),
  group,
});

function asLine(line: GroupLine, { groupGoodsSkuId }: GroupPurchaseOrderDetail): OrderItem {
  const { goodsSkuName, salePrice, quantity, attrs, image, extendInfo } = line;
  const snapshootInfo = {
    imgUrl: image || extendInfo?.image,
    attrs: [attrs, extendInfo?.attributesName].find(isRecord),
  };
  const skuName = goodsSkuName || extendInfo?.goodsSkuName;
  return { skuId: groupGoodsSkuId, skuName, salePrice, quantity, itemExtendinfo: { snapshootInfo } };
}

/** The order with the amounts that its bill shows: those of a group purchase stand in its line. */
export function billOf(order: GoodsOrder): OrderDetail {
  if (!order.group) return order;
  const { salePrice, quantity = 0 } = listOf(order.group.items)[0]?.extendInfo ?? {};
  const cost = costOf(salePrice, quantity);
  return { ...order, productsAmount: cost, orderAmount: cost };
}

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
