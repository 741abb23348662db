import { callRoute } from "@test/callRoute";
import { expect, it } from "vitest";
import { MINUTE, moveAhead } from "../clock";
import { sheetOf } from "../data/inquiries/answer";
import { inquiriesOf } from "../data/inquiries/inquiries";
import { ordersOf } from "../data/orders/orders";
import { billOf } from "../data/orders/payments";
import type { User } from "../state";
import { routes } from "./floorPrice";

const user: User = { id: "20002", mobile: "13900139000", password: "", nickname: "林晓" };

const call = (end: string, body = {}, id?: unknown) =>
  callRoute(routes, end, { body, user, params: id ? { id: String(id) } : {} });
const ask = (inquiryPrice: number) =>
  call("c2b/submit", {
    cityId: 27846,
    productId: 60102,
    skuId: 26010201,
    inquiryPrice,
    receiverName: "林晓",
    contactMobile: user.mobile,
  });
const newest = () => inquiriesOf(user).map(sheetOf)[0];

function pay(place: number): number | string {
  const bill = billOf({ user, type: 1, targetId: String(newest()?.subInquirys?.[place]?.id) });
  if (typeof bill === "string") return bill;
  bill.pay();
  return bill.amount;
}

it("gives one free chance, and lets an unpaid inquiry lapse unquoted", () => {
  expect([ask(0), ask(0), ask(1)]).toMatchObject([
    { data: { deposit: 0 } },
    { msg: "您的免费询价机会已用完" },
    { data: { deposit: 200 } },
  ]);
  moveAhead(MINUTE);
  expect(newest()).toMatchObject({ status: 1, quotations: [] });
  moveAhead(24 * 60 * MINUTE);
  expect([newest()?.status, pay(0)]).toEqual([5, "询价单已取消，无法支付"]);
});

it("takes each deposit, the desired price and the purchase once, and counts the deposits towards the car", () => {
  ask(200);
  expect([pay(0), pay(0)]).toEqual([200, "该询价金已支付，请勿重复支付"]);
  moveAhead(MINUTE);
  const [quote] = newest()?.quotations ?? [];
  const first = Number(quote?.firstQuotationInfo?.price);
  const wish = { inquiryId: newest()?.id, merchantId: quote?.merchantId, wantedPrice: `${first - 4000}` };
  expect([call("bargain", wish), call("bargain", wish)]).toMatchObject([
    { success: true },
    { success: false },
  ]);
  expect(pay(1)).toBe(300);
  moveAhead(MINUTE);

  const buy = () => call("inquiry/submit/:id", {}, quote?.id);
  expect([buy(), buy()]).toMatchObject([{ payFlag: true, orderPrice: 499 }, { msg: "该询价单已购车" }]);
  expect(ordersOf(user)).toMatchObject([
    { id: newest()?.orderId, type: 1, items: [{ spuId: 60102, dealAmount: first - 2000 - 500 }] },
  ]);
  expect(newest()).toMatchObject({ status: 4, quotations: [{ id: quote?.id }] });
  expect(call("cancel", wish)).toMatchObject({ success: false });
});
