import { servicePictures } from "@assets/order";
import { givenText, HelperUtils, type Id, openScene } from "@globals";
import { listOf } from "@network/read";
import type { PictureSource } from "@platform/view/Picture";
import type { OrderDetail } from "./OrderDetail";
import { isOneOf, OrderChannel, OrderSerial, OrderType } from "./OrderModel";

/** The parameters of the detail screens. */
export interface OrderDetailParams {
  /** The order's id; with `isGroupPurchase` the code by which its group was joined. */
  orderNum?: Id;
  orderData?: OrderComment | undefined;
  isGroupPurchase?: boolean;
}

/** The draft of an order's review. The review screen adds scores, words and photos. */
export interface OrderComment {
  merchantId?: Id | undefined;
  orderId: string;
  orderType?: number | undefined;
  orderCreateTime?: string | undefined;
  isAnonymat: number;
  receiverId?: Id;
  skus: OrderCommentLine[];
  serviceScore?: number;
  logisticsScore?: number;
}

export interface OrderCommentLine {
  /** Only shown, never sent. */
  goodsImageUrl: PictureSource;
  orderItemId?: Id | undefined;
  isAnonymat: number;
  skuId?: Id | undefined;
  spuId?: Id | undefined;
  commentScore?: number;
  commentContent?: string;
  commentImage?: string;
}

const T = OrderType;
const CAR_LIFE_DETAILS = [
  ["OrderDetailServer", OrderSerial.CAR_LIFE_SERVE_SERIAL],
  [
    "CarLifeGoodsOrderDetail",
    [T.CAR_LIFE_ACTUAL_GOODS, T.CAR_LIFE_YEAR_CARD, T.CAR_LIFE_GASOLINE_CARD, T.CAR_LIFE_GROUP_BUY],
  ],
  ["CarLifeVitualGoodsOrderDetail", [T.CAR_LIFE_MESSAGE]],
  ["CarLifeVitualCouponOrderDetail", [T.CAR_LIFE_COUPON, T.CAR_LIFE_THIRD_COUPON]],
] as const;

function detailSceneOf(channel: string | undefined, type: unknown) {
  if (channel === OrderChannel.NEW_CAR) return "OrderDetailNewCar";
  if (channel !== OrderChannel.CAR_LIFE) return undefined;
  return CAR_LIFE_DETAILS.find(([, types]) => isOneOf(types, type))?.[0] ?? "OrderDetailBreakRules";
}

/** Opens the detail screen that fits the order. */
export function gotoOrderDetail(
  mallType: unknown,
  type: unknown,
  orderNum: Id,
  orderData?: OrderComment,
): void {
  const scene = detailSceneOf(givenText(mallType), type);
  if (scene) openScene(scene, { orderNum, orderData });
}

/** Whether there is a number to act on; the user is told when there is none. */
export function hasOrderNumber<N extends Id>(orderNum: N | null | undefined): orderNum is N {
  if (givenText(orderNum)) return true;
  HelperUtils.alert("订单号为空");
  return false;
}

const SERVICE_PICTURES: Partial<Record<number, string>> = {
  [T.CAR_LIFE_WASH_CAR]: servicePictures.wash_car,
  [T.CAR_LIFE_MAINTAIN]: servicePictures.maintain,
  [T.CAR_LIFE_SPRAY]: servicePictures.spray,
};

export function getOrderComment(order: OrderDetail): OrderComment | null {
  if (!hasOrderNumber(order.id)) return null;
  const receiverId = order.orderReceiverModel?.receiverId;
  return {
    merchantId: order.merchant?.id,
    orderId: order.id,
    orderType: order.type,
    orderCreateTime: order.createTime,
    isAnonymat: 0,
    ...(receiverId ? { receiverId } : {}),
    skus: listOf(order.items).map(({ id, skuId, spuId, itemExtendinfo }) => ({
      goodsImageUrl: SERVICE_PICTURES[order.type ?? 0] ?? {
        uri: itemExtendinfo?.snapshootInfo?.imgUrl ?? "",
      },
      orderItemId: id,
      isAnonymat: 0,
      skuId,
      spuId,
    })),
  };
}

/** Opens the one refund of an order, or the list of its refunds. `more` goes along to either. */
export function openRefunds(
  orderId: Id | undefined,
  returnIds: Id[] = [],
  more: { fromOrderDetail?: number; backBlock?: () => void } = {},
): void {
  const [returnId, second] = returnIds;
  if (second !== undefined) openScene("CarLifeGoodsCancelList", { orderId, returnIds, ...more });
  else if (returnId !== undefined) openScene("CarLifeGoodsCancelDetail", { returnId, ...more });
}
