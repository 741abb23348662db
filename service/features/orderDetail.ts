/*
 * Answers the requests behind an order's detail pages: tracking, logistics, verification codes,
 * show tickets and traffic fines. Most handlers find the order through withOrder and derive the
 * answer from it on each request, storing nothing. The QR code is the exception in both ways: it
 * signs the user in by a query token and returns a picture instead of an envelope. Its codes come
 * from readers registered by type, one of which is registered here on load.
 */
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { HOUR, timeText } from "../clock";
import { verifyCodeOf } from "../data/orders/answer";
import { inPath, withOrder } from "../data/orders/asked";
import { codeOf, readCodesFrom } from "../data/orders/codes";
import { orderById, REFUNDED } from "../data/orders/orders";
import { type Order, paidAt, placedAt } from "../data/orders/record";
import { logisticsOf, stepsOf } from "../data/orders/tracking";
import { drawQrCode } from "../drawing/qrCode";
import { inTurn } from "../lists";
import { userOfToken } from "../state";
import { ok, type Routes, refuse, signedIn, signInFirst } from "../types";
import { webAddress } from "../webAddresses";

const { WAIT_PAY, DONE_ORDER, DONE_CANCEL } = orderStatus;

// Registers the reader for type 1, where the target id is an order id. An order that is not found
// yields undefined instead of a code.
readCodesFrom(1, (user, id) => {
  const order = orderById(user, id);
  return order && verifyCodeOf(order);
});

/**
 * A ticket needs both a payment and an item with "门票" in its name. Its number takes the last six
 * characters of the order id, so an id ending in 123456 gives GZ123456.
 */
function ticketOf(order: Order) {
  const hasTicket =
    paidAt(order) !== undefined && order.items.some(({ skuName }) => skuName.includes("门票"));
  if (!hasTicket) return { hasTicket };
  return {
    hasTicket,
    ticket: `GZ${order.id.slice(-6)}`,
    invitationUrl: webAddress("/staticpage/ticket.html"),
  };
}

/**
 * Taken out of the sale price, so fine and fee add up to what was paid: a price of 230 splits into
 * 200 and 30.
 */
const AGENCY_FEE = 30;
const PLACES = ["天河区黄埔大道西与马场路交叉口", "越秀区东风中路268号路段"];
/** How the handling of a fine stands, by its order's status; else it is under way. */
const FINE_STATES: Partial<Record<number, number>> = {
  [WAIT_PAY]: 1,
  [DONE_ORDER]: 10,
  [DONE_CANCEL]: 12,
  [REFUNDED]: 8,
};

/**
 * Gives one entry per order item. The violation time is counted back from when the order was
 * placed, 223.7 hours for the first item and 447.4 for the second, so repeated requests give the
 * same times.
 */
const violationsOf = (order: Order) =>
  order.items.map(({ skuName, salePrice }, place) => ({
    status: FINE_STATES[order.status] ?? 3,
    violationList: [
      {
        violationName: skuName,
        fine: salePrice - AGENCY_FEE,
        totalAgencyFee: AGENCY_FEE,
        deductPoint: skuName.includes("停放") ? 0 : 1,
        violationTime: timeText(placedAt(order) - (place + 1) * 223.7 * HOUR),
        violationAddress: `广州市${inTurn(PLACES, place)}`,
      },
    ],
  }));

export const routes: Routes = {
  "GET /transaction-mapp/order-mapi/orderTrack/:id": withOrder(inPath, (order) => ok(stepsOf(order))),
  "GET /transaction-mapp/logistics-mapi/findlogisticsByOrderId": signedIn(({ user, query }) => {
    // An order that is not found is answered with a successful null, not with a refusal.
    const order = orderById(user, query.get("orderId"));
    return ok(order ? logisticsOf(order) : null);
  }),

  // A picture is loaded without headers, so its token comes in the query.
  "GET /transaction-mapp/order-qrcode-mapi/genQrcode": ({ query }) => {
    const user = userOfToken(query.get("token") ?? undefined);
    if (!user) return signInFirst();
    const code = codeOf(query.get("type") ?? "", user, query.get("targetId") ?? "");
    // A found code is returned as raw SVG, because the caller is an image element; refusals keep
    // the usual envelope.
    return code ? { type: "image/svg+xml", text: drawQrCode(code) } : refuse("ORDER0003", "没有可用的核销码");
  },

  "GET /transaction-mapp/myorder-mapi/carShowTicket/:id": withOrder(inPath, (order) => ok(ticketOf(order))),
  "GET /transaction-mapp/myorder-mapi/violationOrderDetail/:id": withOrder(inPath, (order) =>
    ok(order.type === OrderType.CAR_LIFE_PUNISHMENT ? violationsOf(order) : []),
  ),
};
