// What each user is about to buy, by shopping type. The cart is the settlement of type 1.

import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import type { OrderExtendInfo } from "@app/services/order/OrderDetail";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { toCent, totalOf } from "../../money";
import { ofEachUser, remembered, type User } from "../../state";
import { type Call, type Envelope, refuse } from "../../types";
import { goodsBySku } from "../goods/goods";
import { defaultAddressOf } from "../users/addresses";
import { couponShare, type Purchase } from "../wallet/pricing";
import { type Line, type MerchantPart, partsOf, recordOf } from "./pricing";

export type Delivery = NonNullable<OrderExtendInfo["deliveryInfo"]>;

export interface Settlement {
  lines: Line[];
  couponCodes: string[];
  /** Until a checkout has saved one, the goods go to the default address. */
  delivery?: Delivery;
}

const demoCart = (): Line[] => [
  { cartItemId: 1, skuId: 90001, quantity: 1, isChecked: true },
  { cartItemId: 2, skuId: 90004, quantity: 2, isChecked: false },
  { cartItemId: 3, skuId: 90006, quantity: 1, isChecked: true },
  { cartItemId: 4, skuId: 90008, quantity: 1, isChecked: false },
];

const settlements = ofEachUser<Record<number, Settlement>>(
  () => ({ [ShoppingType.CART]: { lines: demoCart(), couponCodes: [] } }),
  () => ({}),
);
const ids = remembered(() => ({ last: 100 }));

export function settlementOf(user: User, shoppingType: number): Settlement {
  const held = settlements.get(user);
  held[shoppingType] ??= { lines: [], couponCodes: [] };
  return held[shoppingType];
}

export type Wanted = Pick<Line, "skuId" | "quantity" | "price">;
export const newLine = (wanted: Wanted): Line => ({ ...wanted, cartItemId: ++ids.last, isChecked: true });

/** Begins a purchase past the cart, in place of the last one of its type. */
export function settle(user: User, shoppingType: number, wanted: readonly Wanted[]): CouponPricingResult {
  settlements.get(user)[shoppingType] = { lines: wanted.map(newLine), couponCodes: [] };
  return priced(user, shoppingType);
}

export function deliveryOf(user: User, { delivery }: Settlement): Delivery | undefined {
  const home = defaultAddressOf(user);
  if (delivery || !home) return delivery;
  const { name, mobile, province, city, county, street = "", address } = home;
  const region = { provinceName: province, cityName: city, countyName: county, streetName: street };
  return { contacts: name, mobileNum: mobile, ...region, address };
}

const DELIVERY = ["contacts", "mobileNum", "provinceName", "cityName", "countyName", "streetName", "address"];

/** The address that a request carries, if goods can be sent there. */
export function deliveryIn(body: Call["body"]): Delivery | undefined {
  const delivery: Delivery = Object.fromEntries(DELIVERY.map((field) => [field, String(body[field] ?? "")]));
  return delivery.contacts && delivery.mobileNum && delivery.address ? delivery : undefined;
}

export const stockOf = (skuId: unknown): number => goodsBySku(skuId)?.stock ?? 0;

export function merchantPartsOf(user: User, shoppingType: number): MerchantPart[] {
  const settlement = settlementOf(user, shoppingType);
  const onSale = settlement.lines.filter(({ skuId }) => stockOf(skuId) > 0);
  return partsOf(onSale, deliveryOf(user, settlement)?.provinceName);
}

/** What coupons may be used for: nothing of a flash sale. */
export const purchaseOf = (user: User, shoppingType: number): Purchase => ({
  use: "goods",
  parts: (shoppingType === ShoppingType.FLASH_SALE ? [] : merchantPartsOf(user, shoppingType)).map(
    (part) => ({
      merchantId: part.merchant.merchantId,
      amount: toCent(part.goodsAmount - part.promotionAmount),
    }),
  ),
});

/** The settlement as it is answered. */
export function priced(user: User, shoppingType: number): CouponPricingResult {
  const { lines, couponCodes } = settlementOf(user, shoppingType);
  // Once the user is shown that goods are gone, they no longer stand in the way of the cart's order.
  if (shoppingType === ShoppingType.CART)
    for (const line of lines) line.isChecked &&= stockOf(line.skuId) > 0;
  const parts = merchantPartsOf(user, shoppingType);
  const coupons = couponShare(user, purchaseOf(user, shoppingType), couponCodes);
  const mTotalAmount = totalOf(parts, (part) => part.goodsAmount);
  const promotionAmount = totalOf(parts, (part) => part.promotionAmount);
  const freight = totalOf(parts, (part) => part.freight);
  const totalDiscount = toCent(promotionAmount + coupons.couponAmount);
  return {
    cartTmerchantList: parts.map(({ group }) => group),
    cartItemInvalids: lines.flatMap((line) => {
      const one = goodsBySku(line.skuId);
      return one?.stock === 0 ? [{ ...recordOf(line, one), saleMerchantId: one.merchantId }] : [];
    }),
    count: totalOf(parts, ({ bought }) => totalOf(bought, ({ quantity }) => quantity)),
    amount: toCent(mTotalAmount - promotionAmount),
    mTotalAmount,
    promotionAmount,
    freight,
    totalDiscount,
    ...coupons,
    settlementAmount: toCent(mTotalAmount + freight - totalDiscount),
  };
}

export const nothingToSettle = (): Envelope => refuse("ORDER0001", "没有可结算的商品");

export interface OrderRequest {
  user: User;
  shoppingType: number;
  body: Call["body"];
  /** They tell where the user is. */
  headers?: Call["headers"];
}

/** How each settlement becomes an order, by shopping type. */
export const ordering = new Map<number, (request: OrderRequest) => Envelope>();

/** A checkout says how its settlements are ordered: it refuses, or answers the order's number. */
export function ordersWith(shoppingTypes: number[], order: (request: OrderRequest) => Envelope): void {
  for (const shoppingType of shoppingTypes) ordering.set(shoppingType, order);
}

/** How a cart request begins a settlement that is not one of the shop's goods, by shopping type. */
export const settling = new Map<number, (request: OrderRequest) => Envelope>();

export function settlesWith(shoppingTypes: number[], begin: (request: OrderRequest) => Envelope): void {
  for (const shoppingType of shoppingTypes) settling.set(shoppingType, begin);
}
