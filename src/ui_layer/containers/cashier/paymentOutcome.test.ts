/*
 * Runs the payment questions against the demo service and checks when they answer "paid", "unpaid"
 * or "unknown". The first table places something to pay for, asks, pays its bill in the service's
 * data and asks again. The second test begins several coin recharges of one amount and checks
 * which of them a trade is credited to. The last table bends the answer about an auction's
 * deposit.
 */
import { CashierType } from "@app/services/order/CashierOrder";
import { lastRecharge } from "@app/services/order/lastRecharge";
import { OrderType } from "@app/services/order/OrderModel";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import { bend } from "@service/control";
import { itemIdOf } from "@service/data/auctions/auctions";
import { auctionAt } from "@service/data/auctions/order";
import { inquiriesOf } from "@service/data/inquiries/inquiries";
import { subIdOf } from "@service/data/inquiries/record";
import { demoOrderId } from "@service/data/orders/demo";
import { groupCarOrder } from "@service/data/orders/demoDrafts";
import { placeOrder } from "@service/data/orders/orders";
import { billOf, paymentRequest } from "@service/data/orders/payments";
import { addCoins } from "@service/data/users/coins";
import { routes } from "@service/features/duobao";
import { refuse } from "@service/types";
import { callRoute } from "@test/callRoute";
import { demoUser, signInDemoUser } from "@test/signIn";
import { expect, it } from "vitest";
import { kindOf, whatCameOf } from "./cashierTypes";
import { beginRecharge } from "./coinOutcome";

const user = demoUser();

/** Of the one whose quotes have come. */
function desiredPrice(): string {
  const inquiry = inquiriesOf(user)[2];
  const [quote] = inquiry?.quotes ?? [];
  if (!inquiry || !quote) throw new Error("nothing is quoted");
  inquiry.wish = { quote, price: quote.price - 4000 };
  // The desired price is the second deposit, at index 1, which fromItsInquiry judges by the
  // quotations and not by the inquiry's own status.
  return subIdOf(inquiry, 1);
}

/** As many as he has bought some hours ago. */
function coins(): string {
  const { data } = callRoute(routes, "create/order", { user, query: new URLSearchParams({ amount: "100" }) });
  return String(Object(data).payRequestId);
}

it.each([
  ["goods", OrderType.CAR_LIFE_ACTUAL_GOODS, () => demoOrderId("unpaidGoods")],
  ["a quoted car", CashierType.FLOOR_PRICE_ORDER, () => demoOrderId("unpaidCar")],
  ["a car in a group", OrderType.NEW_CAR_GROUP_BUY, () => placeOrder(user, groupCarOrder(30_102)).id],
  ["goods in a group", OrderType.CAR_LIFE_GROUP_BUY, () => demoOrderId("unpaidGroup")],
  ["an auction's deposit", OrderType.NEW_CAR_AUCTION, () => String(itemIdOf({ ...auctionAt(3) }))],
  ["an inquiry", CashierType.INQUIRY_DEPOSIT, () => subIdOf(inquiriesOf(user)[0] ?? expect.fail(), 0)],
  ["a desired price", CashierType.INQUIRY_DEPOSIT, desiredPrice],
  ["coins", CashierType.COIN_RECHARGE, coins],
])("the service tells whether %s is paid", async (_, type, place) => {
  signInDemoUser();
  const targetId = place();
  const order = { targetId, type, fee: "100.00", earlierRecharge: lastRecharge(100) };
  // Asked directly and not through whatCameOf, which would turn a failed request into "unknown"
  // and hide its error.
  const ask = () => kindOf(order).askOutcome(order);
  expect(await ask()).toBe("unpaid");
  const bill = billOf(paymentRequest(targetId) ?? { user, type, targetId });
  if (typeof bill === "string") throw new Error(bill);
  bill.pay();
  expect(await ask()).toBe("paid");
});

it("tells of one recharge by each trade: of the likeliest that was begun before it", async () => {
  signInDemoUser();
  const begin = async (word?: PaymentOutcome) => {
    const order = { targetId: coins(), type: 15, fee: 70, earlierRecharge: lastRecharge(70) };
    await beginRecharge(order, { word });
    return order;
  };
  const orders = [await begin("unpaid"), await begin("paid"), await begin(), await begin("unpaid")];
  const ask = async () => {
    const outcomes = [];
    // One after another, because an answer of "paid" claims the trade and so changes what the next
    // order is told.
    for (const order of orders) outcomes.push(await whatCameOf(order));
    return outcomes.join();
  };
  expect(await ask()).toBe("unpaid,unpaid,unpaid,unpaid");
  addCoins(user, 70);
  // The first order is asked while the trade is still free, but the second is likelier by its word
  // "paid", so the first gets "unknown". The second then claims the trade and leaves none for the
  // other two.
  expect(await ask()).toBe("unknown,paid,unpaid,unpaid");
  // Within the same second.
  addCoins(user, 70);
  expect(await ask()).toBe("unknown,paid,paid,unpaid");
  addCoins(user, 70);
  orders.push(await begin());
  // The first and the fourth both have the word "unpaid"; the one begun later wins the tie and
  // takes the third trade. The fifth began after that trade, so nothing is left for it.
  expect(await ask()).toBe("unknown,paid,paid,paid,unpaid");
});

it.each([
  ["is refused", { refuse: refuse("9999", "系统繁忙") }, "unknown"],
  [
    "is refused beside a success",
    { refuse: { ...refuse("9999", "系统繁忙"), success: true, data: {} } },
    "unknown",
  ],
  ["knows of none", { data: null }, "unpaid"],
])("a question about an auction's deposit that %s", async (_, answer, outcome) => {
  signInDemoUser();
  bend({ path: "deposit/check", ...answer });
  // The refusal with its success flag set and empty data must not pass for "unpaid", which an
  // accepted answer without payStatus gives.
  expect(await whatCameOf({ targetId: 1, type: OrderType.NEW_CAR_AUCTION, fee: 1 })).toBe(outcome);
});
