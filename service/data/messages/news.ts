// What the other books have to tell a user.
import { MessageKind, type MessageRecord, REFUND_NOTICE } from "@app/services/message/messages";
import { orderStatus } from "@app/services/order/OrderModel";
import { dayText, now } from "../../clock";
import type { User } from "../../state";
import { repliesTo } from "../articles/comments";
import { ordersOf, REFUNDED } from "../orders/orders";
import { type Order, type OrderLine, timeOfStatus } from "../orders/record";
import { MEANINGS, type Refund } from "../refunds/record";
import { refundsOf } from "../refunds/refunds";
import { type Coupon, couponsOf, endsSoon, SOON_MS } from "../wallet/wallet";
import { offerPicture } from "./written";

/**
 * `at` stands in for the record's `createTime`: a plain number, so that `newsFor` can hold it
 * against `now()`.
 */
export interface News extends Omit<MessageRecord, "createTime"> {
  /** Names what has happened, so that it is told once. */
  key: string;
  kind: MessageKind;
  at: number;
}

/**
 * Gives an empty string when the order has no lines or the line carries no snapshot picture, so
 * callers needn't check.
 */
const pictureOfLine = (line: OrderLine | undefined) => line?.itemExtendinfo?.snapshootInfo?.imgUrl ?? "";

/**
 * Tells of two moments at most, the shipping and the refund; other statuses of an order make no
 * news.
 */
function ofOrder(order: Order, refunds: readonly Refund[]): News[] {
  const [line] = order.items;
  const step = (status: number, title: string, words: string): News[] => {
    const at = timeOfStatus(order, status);
    // An order that has no moment for this status gives an empty list, which the spread below
    // dissolves into nothing.
    if (at === undefined) return [];
    const context = `您的订单${order.id}（${line?.skuName}）${words}`;
    return [
      {
        key: `order ${order.id} ${status}`,
        kind: MessageKind.transaction,
        at,
        title,
        context,
        img: pictureOfLine(line),
      },
    ];
  };
  // `ofRefund` already tells of an order that has a refund of its own; without this check the same
  // money would be announced twice.
  const toldByRefund = refunds.some((refund) => refund.order.id === order.id);
  return [
    ...step(orderStatus.WAIT_SIGN, "订单已发货", "已发货，请留意查收。"),
    ...(toldByRefund ? [] : step(REFUNDED, "订单已退款", "的款项已原路退回。")),
  ];
}

/**
 * The status is part of the key, so each new status of one refund counts as fresh news.
 */
function ofRefund({ id, status, since, order, lines: [first] }: Refund): News {
  const [title, , , description] = MEANINGS[status];
  return {
    key: `refund ${id} ${status}`,
    kind: MessageKind.transaction,
    at: since,
    title,
    context: `${first?.line.skuName}：${description}`,
    img: pictureOfLine(first?.line),
    params: { type: REFUND_NOTICE, id, orderType: order.type },
  };
}

/** The page of expiring coupons shows only what the wallet hands to it. */
const TO_WALLET = JSON.stringify({ actionName: "CouponManager", needLogin: true });

function ofCoupon(coupon: Coupon): News[] {
  const { name, value, from } = coupon.kind;
  const title = `${name}已放入您的卡包`;
  const received: News = {
    key: `coupon ${coupon.id}`,
    kind: MessageKind.promotion,
    at: coupon.receivedAt,
    title,
    context: title,
    img: offerPicture(`${value}元优惠券`, from > 0 ? `满${from}元可用` : "无门槛使用"),
    url: TO_WALLET,
  };
  // The second message exists only once the coupon is near its end; until then its receipt is all
  // there is to tell.
  if (!endsSoon(coupon)) return [received];
  // Dated `SOON_MS` before the end, but not before the receipt: a coupon handed out with less time
  // than that left is announced as ending at the moment it arrives.
  const ending: News = {
    key: `coupon ${coupon.id} ends`,
    kind: MessageKind.notice,
    at: Math.max(coupon.receivedAt, coupon.end - SOON_MS),
    title: "优惠券即将到期",
    context: `您的${name}（${value}元）将于${dayText(coupon.end)}到期，别忘了使用。`,
    url: TO_WALLET,
  };
  return [received, ending];
}

const ofReply = (reply: ReturnType<typeof repliesTo>[number]): News => ({
  key: `reply ${reply.commentId}`,
  kind: MessageKind.comment,
  id: reply.commentId,
  at: reply.at,
  context: `${reply.customerNickName}：${reply.commetContent}`,
});

/**
 * The refunds are fetched once and serve twice, for their own news and for the check in `ofOrder`.
 * News dated later than now is held back, and the result is grouped by source, not sorted by time.
 */
export function newsFor(user: User): News[] {
  const refunds = refundsOf(user);
  return [
    ...ordersOf(user).flatMap((order) => ofOrder(order, refunds)),
    ...refunds.map(ofRefund),
    ...couponsOf(user).flatMap(ofCoupon),
    ...repliesTo(user).map(ofReply),
  ].filter(({ at }) => at <= now());
}
