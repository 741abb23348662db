/*
 * Handles refunds from application to withdrawal, arbitration and sending goods back. An
 * application passes through a chain of checks, and only when all hold is a refund added, with
 * amounts worked out from the order. Later requests go through withRefund, which finds the user's
 * refund and lets an action run only in the statuses its route lists. The actions therefore do not
 * check the status themselves, and must be routed with the right list.
 */
import { type CourierCompany, GoodsState, ServiceType } from "@app/services/order/RefundModel";
import { detailOf } from "../data/orders/answer";
import { orderById } from "../data/orders/orders";
import { reasonsFor } from "../data/orders/reasons";
import type { Order } from "../data/orders/record";
import { piecesLeft, refundsOfOrder } from "../data/orders/refunds";
import { COURIERS } from "../data/orders/tracking";
import { refundDetailOf, summaryOf } from "../data/refunds/answer";
import { type Refund, type RefundLine, refundLine, Status } from "../data/refunds/record";
import { addRefund, moveRefund, refundsOf } from "../data/refunds/refunds";
import { keepUpload } from "../data/users/uploads";
import { pageOf } from "../paging";
import { serviceIcon } from "../pictures";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

type Body = Call["body"];

const { WITH_SHOP, WITH_SHOP_AGAIN, REFUSED, REFUSED_AGAIN, TO_SEND_BACK } = Status;

/**
 * The first three couriers get a colour of their own by position; any further one falls back to
 * "night".
 */
const couriers: CourierCompany[] = COURIERS.map(([name, code], place) => ({
  name,
  code,
  logoUrl1: serviceIcon("truck-delivery", (["orange", "blue", "green"] as const)[place] ?? "night"),
}));

/** The amounts are the order's, whatever the phone has reckoned. Nothing if a line asks for more than is left. */
function linesAskedFor(
  user: User,
  order: Order,
  items: unknown,
  serviceType: number,
): RefundLine[] | undefined {
  // Anything but an array counts as nothing asked for, which ends in a refusal.
  const asked: Body[] = Array.isArray(items) ? items : [];
  const refunds = refundsOfOrder(user, order);
  // Walks the order's own lines, not the requested ones, so ids that belong to another order find
  // no place.
  const lines = order.items.flatMap((line) => {
    // A line nobody asked for gives NaN here and drops out at the integer test below.
    const quantity = Number(asked.find((item) => Number(item?.orderItemId) === line.id)?.quantity);
    const isLeft = Number.isInteger(quantity) && quantity > 0 && quantity <= piecesLeft(line, refunds);
    return isLeft ? refundLine(line, quantity, serviceType) : [];
  });
  return lines.length > 0 && lines.length === asked.length ? lines : undefined;
}

function apply(user: User, body: Body): Envelope {
  const order = orderById(user, body.orderId);
  // An unknown order and one with nothing left to refund get the same refusal.
  if (!order || !detailOf(user, order).refundableItems?.length)
    return refuse("RETURN0003", "该订单暂不能申请退款");
  // Keys are compared as text, so 1 and "1" both match. The refund stores the reason's wording,
  // not its key.
  const reason = reasonsFor("life_refund_reason").find(({ key }) => key === String(body.reason));
  if (!reason) return refuse("RETURN0004", "请选择退款原因");
  // Any value other than exactly RETURN_GOODS is treated as a refund without return.
  const serviceType =
    body.serviceType === ServiceType.RETURN_GOODS ? body.serviceType : ServiceType.REFUND_ONLY;
  const lines = linesAskedFor(user, order, body.items, serviceType);
  if (!lines) return refuse("RETURN0005", "申请数量超过了可退数量");
  // The refund is stored from here on, so every check has to come before this call. The returned
  // id is what later requests send as returnId.
  const { id } = addRefund(user, order, lines, {
    serviceType,
    isGetGoods: body.goodsReceiveStatus === GoodsState.RECEIVED,
    reason: reason.value,
    refundDes: String(body.returnDesc ?? ""),
    imgUrls: String(body.imgUrls ?? ""),
  });
  return ok(id, "提交成功！");
}

/** For one of the user's refunds; with `statuses`, only while it is in one of these. */
const withRefund = (act: (refund: Refund, body: Body) => Envelope, statuses?: readonly Status[]) =>
  signedIn(({ user, body }) => {
    // Searches only the signed-in user's refunds, so another user's id is answered as not
    // existing.
    const refund = refundsOf(user).find(({ id }) => id === Number(body.returnId));
    if (!refund) return refuse("RETURN0001", "退款单不存在");
    // Without a list of statuses the result is undefined and becomes true, which is how the detail
    // request works in any status.
    const isInTime = statuses?.includes(refund.status) ?? true;
    return isInTime ? act(refund, body) : refuse("RETURN0002", "退款单状态已变化，请刷新后重试");
  });

function withdraw(refund: Refund): Envelope {
  moveRefund(refund, Status.WITHDRAWN);
  return ok(true, "已撤销申请");
}

function arbitrate(refund: Refund, { applyReason }: Body): Envelope {
  // Refused before anything is changed, so the refund keeps its status and can be submitted again.
  if (!applyReason) return refuse("RETURN0006", "申请原因不能为空");
  refund.wasArbitrated = true;
  moveRefund(refund, Status.IN_ARBITRATION);
  return ok(true, "已提交申请仲裁");
}

function sendBack(refund: Refund, { deliveryCompany, expressNumber }: Body): Envelope {
  // The client sends a courier's code, but the waybill keeps the name. An unknown code finds no
  // name and is refused like a missing number.
  const companyName = couriers.find(({ code }) => code === deliveryCompany)?.name;
  if (!companyName || !expressNumber) return refuse("RETURN0007", "物流信息不完整");
  // Filled in before the move, so a refund on its way already has its waybill.
  refund.waybill = { companyName, expressNumber: String(expressNumber) };
  moveRefund(refund, Status.ON_ITS_WAY);
  return ok(true, "已提交物流信息");
}

export const routes: Routes = {
  "POST /transaction-mapp/return-mapi/addReturn": signedIn(({ user, body }) => apply(user, body)),
  "POST /transaction-mapp/uploadImg-mapi/uploadImage": signedIn(({ body }) => {
    const oURL = keepUpload(body.upFile);
    return oURL ? ok([{ oURL }]) : refuse("UPLOAD0001", "请选择图片");
  }),

  "POST /transaction-mapp/return-mapi/getReturnList": signedIn(({ user, body }) => {
    const { orderId, returnIds, pageNum, pageSize } = body;
    // Both filters are optional and combine. Leaving out returnIds keeps all refunds, whereas an
    // empty array keeps none; paging is applied to what remains.
    const refunds = refundsOf(user)
      .filter(({ order }) => !orderId || order.id === String(orderId))
      .filter(({ id }) => !Array.isArray(returnIds) || returnIds.map(Number).includes(id));
    return ok({ returnInfoVos: pageOf(refunds, pageNum, pageSize).map(summaryOf) });
  }),
  "POST /transaction-mapp/return-mapi/getReturnDetail": withRefund((refund) => ok(refundDetailOf(refund))),

  "POST /transaction-mapp/return-mapi/cancelApply": withRefund(withdraw, [
    WITH_SHOP,
    WITH_SHOP_AGAIN,
    REFUSED,
    REFUSED_AGAIN,
  ]),
  "POST /transaction-mapp/return-mapi/addArbitrament": withRefund(arbitrate, [REFUSED, REFUSED_AGAIN]),
  "POST /transaction-mapp/return-mapi/addDelivery": withRefund(sendBack, [TO_SEND_BACK]),
  "GET /transaction-mapp/logistics-mapi/queryCompanyList": () => ok(couriers),
};
