/*
 * Checks what a purchase costs and what ordering the cart changes. Prices are read straight from
 * settle and add-price offers over HTTP. The last test goes from a coupon through an order to its
 * cancellation, comparing stock and wallet before and after.
 */
import { orderStatus } from "@app/services/order/OrderModel";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { demoUser, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test } from "vitest";
import { moveOrder, ordersNamed } from "../orders/orders";
import { usableCoupons } from "../wallet/wallet";
import { priced, settle, stockOf } from "./settlements";

beforeEach(signInDemoUser);

test.each([
  ["under the free-freight line", 90006, 1, [59, 0, 8, 67]],
  ["a direct reduction", 90002, 1, [359, 0, 0, 359]],
  ["a merchant's reduction", 90002, 2, [718, 30, 0, 688]],
  ["a merchant's discount", 90005, 1, [458, 22.9, 0, 435.1]],
  ["a service", 90028, 1, [598, 0, 0, 598]],
])("pricing: %s", (_, skuId, quantity, amounts) => {
  // settle starts without coupon codes, so the last amount is total plus freight less promotion:
  // 59 + 8 - 0 = 67, and 458 + 0 - 22.9 = 435.1.
  const { mTotalAmount, promotionAmount, freight, settlementAmount } = settle(demoUser(), 6, [
    { skuId, quantity },
  ]);
  expect([mTotalAmount, promotionAmount, freight, settlementAmount]).toEqual(amounts);
});

test.each([
  ["picked items", [90002, 90015], 398],
  ["an item of no offer", [90002, 90016], undefined],
  ["half a bundle", [90023, 90021], undefined],
  ["a whole bundle", [90023, 90021, 90024], 247],
])("an add-price offer with %s", async (_, skuIds, amount) => {
  const addItems = skuIds.map((skuId) => ({ skuId, quantity: 1 }));
  const { data } = await HttpClient.post(ApiEndpoints.CARLIVE_BUY_ADD_GOODS, { addItems });
  // Object() turns missing data into an empty object, so a request answered without data compares
  // as undefined instead of throwing.
  expect(Object(data).settlementAmount).toBe(amount);
});

test("an order takes lines, stock and coupons, leaves its invoice, and gives back when it is cancelled", async () => {
  const held = () => [stockOf(90001), usableCoupons(demoUser()).length];
  const [stock = 0, coupons = 0] = held();
  const code = priced(demoUser(), 1).availableCoupons?.[0]?.couponCode;
  // This has to come before the order, whose request names no coupons itself.
  await HttpClient.post(ApiEndpoints.COUPONS_PIRCE, { shoppingType: 1, coupons: [code] });
  const invoiceTemplate = { invoiceType: 1, invoiceTitle: "个人", invoiceDetail: "汽车用品,138,a@b.cn" };
  const order = () => HttpClient.post(ApiEndpoints.WSAH_ORDERPAY, { shoppingType: 1, invoiceTemplate });
  const lastInvoice = async (isSupportElectronic: boolean) =>
    (await HttpClient.get(ApiEndpoints.GETHISTORYINVOICEINFO, { isSupportElectronic })).data;

  const { data: targetId } = await order();
  // The ticked lines went with the first order and the demo cart's others are unticked, so nothing
  // is left to order.
  expect((await order()).success).toBe(false);
  expect(held()).toEqual([stock - 1, coupons - 1]);
  // Array lengths must match too, so this also proves that 90001 and 90006 have left the cart.
  expect(priced(demoUser(), 1).cartTmerchantList).toMatchObject([{ cartItemRecordList: [{ skuId: 90004 }] }]);
  expect(await lastInvoice(true)).toMatchObject({ invoiceDetailType: 1, invoiceReceiverEmail: "a@b.cn" });
  expect(await lastInvoice(false)).toBeUndefined();

  for (const one of ordersNamed(demoUser(), targetId)) moveOrder(one, orderStatus.DONE_CANCEL);
  expect(held()).toEqual([stock, coupons]);
});
