/*
 * Takes a sub card through purchase, booking, review and service, using the same functions that
 * answer the app. Time passes through `moveAhead` alone, and bookings change when they are read,
 * so the order of moves and reads matters. Both tests share one user, and `buySubCard` expects him
 * to have no card yet, so each test must start from an empty book.
 */
import { orderStatus } from "@app/services/order/OrderModel";
import { expect, it } from "vitest";
import { moveAhead } from "../../clock";
import type { User } from "../../state";
import { markPaid, moveOrder, ordersOf } from "../orders/orders";
import { bookingsOf, bookWithCard, cardStatusOf, REVIEW_STEP_MS, servicesLeft, validCards } from "./cards";
import { orderCard } from "./purchase";

const user: User = { id: "20002", mobile: "13900139000", password: "", nickname: "" };
const book = (merchantId: number) =>
  bookWithCard(user, { merchantId, appointTime: "明天", customerMobile: "1" });
const statuses = () => bookingsOf(user).map(({ status }) => status);

function buySubCard(): void {
  orderCard(user, { goodsSkuId: 7003922, carModelId: 39201, plateNumber: "粤A12345", amount: 0.01 });
  expect(cardStatusOf(user).hasCard).toBe(false);
  // Payment is what issues the card, through the order's `onPaid`.
  ordersOf(user).forEach(markPaid);
}

it("a card costs its own price, and is used up when its last service is confirmed", () => {
  buySubCard();
  expect(ordersOf(user)[0]?.orderAmount).toBe(199);
  // The first booking is undecided and holds the card's single service, so the second is refused.
  expect([book(27846010).success, book(27846010).code]).toEqual([true, "CLMAN3002"]);
  for (const status of [0, 1, 2]) {
    expect(statuses()).toEqual([status]);
    moveAhead(REVIEW_STEP_MS);
  }
  expect(validCards(user).map((card) => servicesLeft(user, card))).toEqual([0]);

  // The service order was placed when the loop read status 2. The loop's last step and this one
  // make up the two minutes after which the work counts as done.
  moveAhead(REVIEW_STEP_MS);
  const [service] = ordersOf(user);
  expect(service).toMatchObject({ orderAmount: 0, status: orderStatus.DONE_SERVICE });
  if (service) moveOrder(service, orderStatus.DONE_ORDER);
  // The used-up card is no longer valid but still counts for `hasCard`. `toEqual` passes over the
  // undefined `defalutCard`.
  expect(cardStatusOf(user)).toEqual({ count: 0, hasCard: true });
});

it("a refused booking costs no service", () => {
  buySubCard();
  book(27846012);
  moveAhead(2 * REVIEW_STEP_MS);
  // `statuses()` has to run before `book`, which would add a second booking to the list.
  expect([statuses(), book(27846010).success]).toEqual([[3], true]);
});
