// What a user is about to book at a store, by shopping type, and how it becomes an order.
import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import type { ServiceOrderRequest } from "@components/checkout/service/serviceOrder";
import { toCent, totalOf } from "../../money";
import { ofEachUser, type User } from "../../state";
import { type Call, type Envelope, ok, refuse } from "../../types";
import { placeOrder } from "../orders/orders";
import type { DraftLine } from "../orders/record";
import { nothingToSettle, type OrderRequest, ordersWith, settlesWith } from "../settlements/settlements";
import type { CouponUse } from "../wallet/kinds";
import {
  type CouponShare,
  couponShare,
  type Purchase,
  pricesWithCoupons,
  whyNotUsable,
} from "../wallet/pricing";
import { giveBack, markUsed } from "../wallet/wallet";
import { orderStoreOf, type Store, streetAddressOf } from "./serviceStores";

/** What the store is to do. */
export interface Job {
  store: Store;
  lines: DraftLine[];
  /** A word for some of its slots. */
  offer?: { advertisement: string; slots: string[] };
}

/**
 * A job together with the coupon codes last accepted for it. Prices are not kept here but worked
 * out again from the lines and codes on each request.
 */
interface Booking extends Job {
  use: CouponUse;
  couponCodes: string[];
}

export interface StoreService {
  shoppingType: number;
  /** An `OrderType`. */
  orderType: number;
  use: CouponUse;
  /** Reads a cart request: the job, or why there is none. */
  jobOf: (body: Call["body"]) => Job | string;
}

/**
 * One booking per user and shopping type. A new cart request replaces it, and a successful order
 * clears it.
 */
const bookings = ofEachUser<Record<number, Booking | undefined>>(
  () => ({}),
  () => ({}),
);

const amountOf = ({ lines }: Job) => totalOf(lines, ({ salePrice, quantity }) => salePrice * quantity);
/**
 * A booking is bought at a single store, so the coupons see one part holding the full amount.
 */
const purchaseOf = (booking: Booking): Purchase => ({
  use: booking.use,
  parts: [{ merchantId: booking.store.id, amount: amountOf(booking) }],
});

/**
 * Takes its place from the index in the lines, so cart item ids count from 1. The stock equals the
 * quantity booked.
 */
function cartLineOf(
  { type, skuId = 0, skuName, salePrice, quantity, itemExtendinfo }: DraftLine,
  place: number,
) {
  const { imgUrl = "", attrs } = itemExtendinfo?.snapshootInfo ?? {};
  return {
    cartItemId: place + 1,
    skuId,
    skuName,
    skuImage: imgUrl,
    quantity,
    stock: quantity,
    isChecked: true,
    finalPrice: salePrice,
    itemType: type,
    specs: Object.entries(attrs ?? {}).map(([attributeName, name]) => ({
      attributeName,
      displayName: String(name),
    })),
  };
}

/**
 * Serves both the cart and the coupon request, so their answers have the same shape. With lines
 * worth 216 and coupons worth 30, the discount is 30 and 186 is left to pay.
 */
function priced(user: User, shoppingType: number, booking: Booking) {
  const { store, lines, offer } = booking;
  const amount = amountOf(booking);
  const coupons = couponShare(user, purchaseOf(booking), booking.couponCodes);
  const named = { merchantName: store.name, merchantAddress: streetAddressOf(store) };
  const settlement: CouponPricingResult = {
    cartTmerchantList: [{ merchantId: store.id, ...named, cartItemRecordList: lines.map(cartLineOf) }],
    amount,
    mTotalAmount: amount,
    ...coupons,
    totalDiscount: coupons.couponAmount,
    settlementAmount: toCent(amount - coupons.couponAmount),
  };
  const promotoServiceTimeRules = offer
    ? [{ advertisement: offer.advertisement, promotoServiceTimeRules: offer.slots }]
    : [];
  const bespeakInfo = { ...named, reserveSchedule: store.slots, promotoServiceTimeRules };
  return { ...settlement, shoppingType, bespeakInfo };
}

/** Places a priced job's order, and answers its number. */
export function orderAtStore(
  user: User,
  type: number,
  { store, lines, couponAmount, usedCouponCodes }: Job & CouponShare,
  { bespeakInfo, customerInfo }: Partial<ServiceOrderRequest>,
  headers: Call["headers"] | undefined,
): Envelope {
  // Both refusals come before anything is placed or marked, so a refused request leaves no order
  // behind and the coupons untouched.
  if (!bespeakInfo) return refuse("ORDER0002", "请选择预约时间");
  if (!customerInfo?.mobile) return refuse("ORDER0002", "请填写联系电话");
  const reserveInfo = {
    contactName: customerInfo.customerName,
    contactPhone: customerInfo.mobile,
    reserveTime: bespeakInfo.trim(),
    merchantName: store.name,
  };
  const { id } = placeOrder(user, {
    type,
    merchant: { id: store.id, name: store.name },
    performMerchant: orderStoreOf(store, headers),
    items: lines,
    discountAmount: couponAmount,
    orderExtendInfo: { reserveInfo, customerInfoModel: { carModelName: "", ...customerInfo } },
    // Undoes the markUsed below with the same list of codes, should the order be cancelled.
    onCancelled: () => giveBack(user, usedCouponCodes),
  });
  markUsed(user, usedCouponCodes);
  return ok(id);
}

function order({ user, shoppingType, body, headers }: OrderRequest, type: number): Envelope {
  const booking = bookings.get(user)[shoppingType];
  if (!booking) return nothingToSettle();
  // The request may leave the store out; if it names one, it must be the booked one, or the user
  // would order from a store other than the one he sees. Number lets an id sent as text match.
  if (body.merchantId && Number(body.merchantId) !== booking.store.id)
    return refuse("ORDER0004", "门店已变更，请重新选择");
  // Shared out anew from the stored codes, so the order uses the coupons as they stand now and not
  // as they stood when the price was shown.
  const coupons = couponShare(user, purchaseOf(booking), booking.couponCodes);
  const answer = orderAtStore(user, type, { ...booking, ...coupons }, body, headers);
  // A refusal, such as for a missing phone number, keeps the booking, so the user can complete his
  // details and order again.
  if (answer.success) bookings.get(user)[shoppingType] = undefined;
  return answer;
}

/** Answers a service's cart request, its coupons and its order. Called once, as its feature loads. */
export function booksAtStore({ shoppingType, orderType, use, jobOf }: StoreService): void {
  // jobOf answers either a job or the reason for refusing it. On a refusal the earlier booking
  // stays as it was; a new job starts without coupons, even if the last one had some.
  settlesWith([shoppingType], ({ user, body }) => {
    const job = jobOf(body);
    if (typeof job === "string") return refuse("CART0003", job);
    const booking = { ...job, use, couponCodes: [] };
    bookings.get(user)[shoppingType] = booking;
    return ok(priced(user, shoppingType, booking));
  });

  pricesWithCoupons([shoppingType], ({ user, codes }) => {
    const booking = bookings.get(user)[shoppingType];
    if (!booking) return nothingToSettle();
    // Checked before the codes are stored, so a refused choice leaves the earlier codes in force.
    const why = whyNotUsable(user, purchaseOf(booking), codes);
    if (why) return refuse("YHQ0001", why);
    booking.couponCodes = codes;
    return ok(priced(user, shoppingType, booking));
  });

  ordersWith([shoppingType], (request) => order(request, orderType));
}
