// The book of inquiries: each user's own, what can be paid on them, and the order that one becomes.
import { OrderType } from "@app/services/order/OrderModel";
import { InquiryStatus } from "@network/InquirySheet";
import { now } from "../../clock";
import { ofEachUser, remembered, type User } from "../../state";
import { carOrderOf } from "../carSales/orders";
import { placeOrder } from "../orders/orders";
import { billsFor } from "../orders/payments";
import type { Order } from "../orders/record";
import { demoInquiries } from "./demo";
import {
  ANSWER_MS,
  billOfPurchase,
  DAY_MS,
  type Inquiry,
  type InquiryDraft,
  inquiryFrom,
  type Quote,
  statusOf,
  subIdOf,
  WISH_DEPOSIT,
} from "./record";

const CASHIER_TYPE = 1;
const FREE_CHANCES = 1;

const books = ofEachUser(
  () => ({ inquiries: demoInquiries(), chances: FREE_CHANCES }),
  () => ({ inquiries: [], chances: FREE_CHANCES }),
);
const numbers = remembered(() => ({ last: 100 }));

/** A guest is told those of a new user. */
export const freeChancesOf = (user: User | undefined): number =>
  user ? books.get(user).chances : FREE_CHANCES;

/** Newest first. */
export const inquiriesOf = (user: User): readonly Inquiry[] => books.get(user).inquiries;

export const inquiryById = (user: User, id: unknown): Inquiry | undefined =>
  inquiriesOf(user).find((inquiry) => inquiry.id === String(id));

/** One without a deposit takes a free chance, and is out at once. */
export function placeInquiry(user: User, draft: InquiryDraft): Inquiry {
  const book = books.get(user);
  const inquiry = inquiryFrom(draft, ++numbers.last, now());
  book.inquiries.unshift(inquiry);
  if (draft.deposit === 0) {
    book.chances -= 1;
    inquiry.quotedAt = now() + ANSWER_MS;
  }
  return inquiry;
}

/** What was paid on the way lowers price and deposit, as a coupon does. */
export function buyAt(user: User, inquiry: Inquiry, quote: Quote): Order {
  const { sku, linkman, mobile, isLoan: loan } = inquiry;
  const { price, inquiryPrice, orderPrice } = billOfPurchase(inquiry, quote);
  const offer = { ...inquiry.offer, price, deposit: inquiryPrice + orderPrice };
  const draft = carOrderOf(
    { type: OrderType.NEW_CAR_FLOOR_PRICE, offer, sku },
    {
      seller: quote.dealer,
      store: quote.dealer,
      contract: { linkman, mobile },
      couponAmount: inquiryPrice,
      loan,
    },
  );
  // The registrant's papers are only asked for at the store.
  const orderExtendInfo = { ...draft.orderExtendInfo, elecContractModel: undefined };
  const order = placeOrder(user, { ...draft, orderExtendInfo, payWithinMs: DAY_MS });
  inquiry.purchase = { quote, orderId: order.id, at: now() };
  return order;
}

billsFor([CASHIER_TYPE], ({ user, targetId }) => {
  const inquiry = inquiriesOf(user).find((one) => [subIdOf(one, 0), subIdOf(one, 1)].includes(targetId));
  const isWish = inquiry && targetId === subIdOf(inquiry, 1);
  const paidFor = isWish ? inquiry.wish : inquiry;
  if (!inquiry || !paidFor) return undefined;
  if (paidFor.quotedAt !== undefined) return "该询价金已支付，请勿重复支付";
  if (statusOf(inquiry) === InquiryStatus.CANCELLED) return "询价单已取消，无法支付";
  if (inquiry.purchase) return "该询价单已购车，无需支付";
  return {
    amount: isWish ? WISH_DEPOSIT : inquiry.deposit,
    timeLimit: "24小时",
    pay() {
      paidFor.quotedAt = now() + ANSWER_MS;
    },
  };
});
