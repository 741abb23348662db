// New cars in a group buy: their page, their orders, and the friends who bargain.
import { OrderType, orderStatus } from "@app/services/order/OrderModel";
import { bookCar } from "../data/carSales/bookings";
import {
  groupOrdersOf,
  groupSaleById,
  holdsPlace,
  ordersIn,
  repriceOrders,
  saleOfOrder,
  whyClosed,
} from "../data/carSales/groupBuys";
import { activityOf, orderRowOf } from "../data/carSales/groupBuysAnswer";
import { bargainedOff, cutsOf, groupCarOf, makeCut, mostOff } from "../data/carSales/groupBuysBargains";
import { type Sale, saleOfSku, salesOf } from "../data/carSales/offersOnSale";
import { withOrder } from "../data/orders/asked";
import { moveOrder, unpaidOrders } from "../data/orders/orders";
import { billsFor } from "../data/orders/payments";
import { priceText } from "../money";
import { type Call, type Envelope, type Handler, ok, type Routes, refuse, signedIn } from "../types";

const GROUPS = "/ncar-main-mapp/groupbuy-mapi";
const NO_GROUP = refuse("AAACT25001", "该团购活动不存在");
const refusal = (why: string) => refuse("AAACT25002", why);

/** A link without its activity leads to the present round of its SKU. */
function saleAsked({ query }: Call): Sale | undefined {
  // `||` lets an empty activity count as missing too, so such a link also falls back on the SKU.
  const activityId = query.get("activityApplyId");
  return groupSaleById(activityId || saleOfSku(query.get("goodsSkuId"))?.activityId);
}

/**
 * Finds the sale before the handler runs, so the handlers wrapped in it can rely on having one.
 */
const inGroup =
  (handler: (sale: Sale, call: Call) => Envelope): Handler =>
  (call) => {
    const sale = saleAsked(call);
    return sale ? handler(sale, call) : NO_GROUP;
  };

/** The running groups that the channel has no room for. */
const guess = () =>
  ok(
    salesOf("group")
      .filter(({ state }) => state === "running")
      .slice(5)
      .map((sale) => ({
        name: sale.model.name,
        price: priceText(sale.price - bargainedOff(sale)),
        imgUrl: sale.sku.image,
      })),
  );

const submit = signedIn(({ user, body }) => {
  const sale = groupSaleById(body.groupBuyApplyId);
  // The activity and the SKU must belong together; a SKU of another sale is answered like an
  // unknown group. The id may come as text, hence the `Number`.
  if (!sale || Number(body.goodsSkuId) !== sale.sku.id) return NO_GROUP;
  // Asked here when the order is placed, and again below when its deposit is to be paid.
  const closed = whyClosed(sale);
  // Either field is enough to make it a purchase with a loan.
  return closed
    ? refusal(closed)
    : bookCar(user, groupCarOf(sale, Boolean(body.isLoan || body.loanModel)), body);
});

// An order holds no place until its deposit is paid: meanwhile its group may have filled, or ended.
billsFor([OrderType.NEW_CAR_GROUP_BUY], ({ user, targetId }) => {
  // A text returned here stops the payment and is its reason; undefined raises no objection. If
  // the id matches no unpaid order, there is no sale to ask about and nothing is objected.
  const [sale] = unpaidOrders(user, targetId).map(saleOfOrder);
  return sale && whyClosed(sale);
});

const cancel = withOrder(
  ({ query }) => query.get("groupBuyCode"),
  (order) => {
    // An order that belongs to no group sale is refused as well, and so is one that has left the
    // unpaid status.
    if (!saleOfOrder(order) || order.status !== orderStatus.WAIT_PAY) return refusal("该团购单不能取消");
    moveOrder(order, orderStatus.DONE_CANCEL);
    return ok(true);
  },
);

/**
 * The prefix keeps users and guests apart: user 7 and a guest who calls himself 7 may each cut
 * once. Guests without a visitor count as one.
 */
const visitorOf = ({ user, query }: Call): string =>
  user ? `user ${user.id}` : `guest ${query.get("visitor")}`;

/**
 * Undefined means that friends may bargain. The order of the checks decides which reason is shown:
 * a group that isn't running comes before an unpaid deposit, and that before the lowest price.
 */
function whyNoBargaining(sale: Sale): string | undefined {
  if (sale.state !== "running") return whyClosed(sale);
  // One paid order of anybody in the group is enough, since no user is passed to `ordersIn`.
  if (!ordersIn(sale).some(holdsPlace)) return "支付定金后才能邀请好友砍价";
  // The sum of the cuts belongs to the sale, so all buyers in it share one price and one limit.
  return bargainedOff(sale) < mostOff(sale) ? undefined : "已经砍到最低价啦";
}

/** For the web page. */
const bargainingOf = (sale: Sale, call: Call) => ({
  activity: { ...activityOf(sale), productDescription: undefined },
  cuts: cutsOf(sale).map(({ name, yuan }) => ({ name, yuan })),
  ownCut: cutsOf(sale).find(({ visitor }) => visitor === visitorOf(call))?.yuan,
  closed: whyNoBargaining(sale),
});

function bargain(sale: Sale, call: Call): Envelope {
  // Reads the same state that the page shows, so the button and the answer follow the same rules.
  const { ownCut, closed } = bargainingOf(sale, call);
  // Someone who has cut already is told so, even if the group has closed since.
  if (ownCut || closed) return refusal(ownCut ? "您已经砍过一刀啦" : String(closed));
  // The cut has to be recorded before the orders are repriced, or they would miss it. Guests
  // appear under a common name.
  makeCut(sale, visitorOf(call), call.user?.nickname ?? "微信好友");
  repriceOrders(sale);
  // Worked out again, so that the answer contains the new cut.
  return ok(bargainingOf(sale, call));
}

export const routes: Routes = {
  [`GET ${GROUPS}/detail`]: inGroup((sale) => ok(activityOf(sale))),
  [`GET ${GROUPS}/guess`]: guess,
  [`GET ${GROUPS}/isGroupActivityPaid`]: signedIn((call) => {
    const sale = saleAsked(call);
    // Passing the user narrows the orders to his own: the question is whether he has paid, not
    // whether anyone has.
    return sale ? ok(ordersIn(sale, [call.user]).some(holdsPlace)) : NO_GROUP;
  }),
  [`GET ${GROUPS}/bargain`]: inGroup((sale, call) => ok(bargainingOf(sale, call))),
  [`POST ${GROUPS}/bargain`]: inGroup(bargain),
  "POST /transaction-mapp/order-mapi/groupbuy/submit": submit,
  "GET /transaction-mapp/groupbuy-mapi/myorders": signedIn(({ user }) =>
    ok(groupOrdersOf(user).flatMap((order) => orderRowOf(order) ?? [])),
  ),
  "GET /transaction-mapp/groupbuy-mapi/cancel": cancel,
};
