// The book of cards: each user's year and sub cards, and what he has booked with them. Time moves the
// bookings on whenever they are looked at.
import { orderStatus } from "@app/services/order/OrderModel";
import type { UserYearCardStatus } from "@app/services/user/yearCard";
import { BookingStatus } from "@components/yearcard/records";
import { dayText, MINUTE, now } from "../../clock";
import { ofEachUser, remembered, type User } from "../../state";
import { type Call, type Envelope, ok, refuse } from "../../types";
import { demoOrderId } from "../orders/demo";
import { orderById, placeOrder } from "../orders/orders";
import type { Order } from "../orders/record";
import { Chain, storeById } from "../serviceStores/serviceStores";
import { demoCards } from "./demo";
import { type Card, type CardBooking, endOf, serviceOrderOf } from "./record";

const { WAITING, IN_REVIEW, APPROVED, REFUSED } = BookingStatus;

interface Book {
  cards: Card[];
  /** Newest first. */
  bookings: CardBooking[];
  /**
   * May have expired or been used up since it was chosen; `defaultCardOf` checks that on each
   * read.
   */
  chosen?: Card;
}

/**
 * `Object.values` follows the order in which `demoCards` writes its bookings, from the latest date
 * to the earliest, which gives the newest-first order that the book needs.
 */
function demoBook(): Book {
  const { cards, bookings } = demoCards();
  bookings.served.orderId = demoOrderId("cardService");
  bookings.past.orderId = demoOrderId("pastCardService");
  return { cards, bookings: Object.values(bookings) };
}

const books = ofEachUser<Book>(demoBook, () => ({ cards: [], bookings: [] }));
/**
 * Raised before use, so the first booking made here is 530101, clear of the demo ones, which start
 * at 530001.
 */
const numbers = remembered(() => ({ card: 100, booking: 530_100 }));

/** A booking waits so long, and is under review as long again. */
export const REVIEW_STEP_MS = MINUTE;

/**
 * A booking without `sentAt`, such as a demo one, is not reviewed and keeps its status.
 */
const isUndecided = ({ status, sentAt }: CardBooking): boolean =>
  sentAt !== undefined && (status === WAITING || status === IN_REVIEW);

/**
 * Works the status out from the time since `sentAt`, not from the status before, so a long gap
 * between two looks skips steps: after 90 seconds the booking is in review, after five minutes it
 * is decided at once. A decided booking is no longer picked by `isUndecided`, so its order is
 * placed once.
 */
function review(user: User, booking: CardBooking): void {
  const steps = Math.floor((now() - (booking.sentAt ?? 0)) / REVIEW_STEP_MS);
  if (steps < 2) booking.status = steps < 1 ? WAITING : IN_REVIEW;
  else if (booking.store.chain === Chain.QUICK) booking.status = REFUSED;
  else {
    booking.status = APPROVED;
    // The order is placed at the first look after the second step, however late that look comes.
    booking.orderId = placeOrder(user, serviceOrderOf(booking)).id;
  }
}

/**
 * The functions below reach the bookings through this one, so what they count is up to date. In
 * turn, a mere read can approve a booking and place an order. The result is the book's own list,
 * not a copy.
 */
export function bookingsOf(user: User): readonly CardBooking[] {
  const { bookings } = books.get(user);
  for (const booking of bookings.filter(isUndecided)) review(user, booking);
  return bookings;
}

const bookingsWith = (user: User, card: Card) => bookingsOf(user).filter((one) => one.card === card);
/**
 * Filtering keeps the newest first, which `lastMileageOf` relies on when it takes the first entry.
 */
const approvedWith = (user: User, card: Card) =>
  bookingsWith(user, card).filter(({ status }) => status === APPROVED);

/**
 * Bookings that are still undecided do not lower this number; `bookWithCard` sets them against it.
 * A year card of 3 services with one approved booking has 2 left.
 */
export const servicesLeft = (user: User, card: Card): number =>
  card.kind.services - approvedWith(user, card).length;

/** Of its last approved booking; 0 without one. */
export const lastMileageOf = (user: User, card: Card): number => approvedWith(user, card)[0]?.mileage ?? 0;

/** The service that the user has not confirmed yet. */
export const openOrderOf = (user: User, card: Card): Order | undefined =>
  approvedWith(user, card)
    .map(({ orderId }) => orderById(user, orderId))
    .find((order) => order && order.status < orderStatus.DONE_ORDER);

/** A used-up card stays until its last service is over: it shows the code. */
const isValid = (user: User, card: Card): boolean =>
  endOf(card) > now() && (servicesLeft(user, card) > 0 || openOrderOf(user, card) !== undefined);

export const validCards = (user: User): Card[] => books.get(user).cards.filter((card) => isValid(user, card));
export const expiredCards = (user: User): Card[] =>
  books.get(user).cards.filter((card) => !isValid(user, card));

/**
 * Ids are compared as text, so a number from the phone would match as well. A missing id becomes
 * "undefined", which no card has.
 */
export const validCardById = (user: User, id: unknown): Card | undefined =>
  validCards(user).find((card) => card.id === String(id));

/**
 * When the chosen card is no longer valid, the first valid card in the book takes its place.
 */
export const defaultCardOf = (user: User): Card | undefined =>
  validCardById(user, books.get(user).chosen?.id) ?? validCards(user)[0];

export function makeDefault(user: User, card: Card): void {
  books.get(user).chosen = card;
}

/** What the user centres show. */
export function cardStatusOf(user: User): UserYearCardStatus {
  // `count` covers valid cards, while `hasCard` is also true for a user whose cards have all run
  // out.
  const card = defaultCardOf(user);
  return {
    count: validCards(user).length,
    hasCard: books.get(user).cards.length > 0,
    defalutCard: card ? { id: card.id } : undefined,
  };
}

/** A new card is the default one. */
export function issueCard(user: User, bought: Pick<Card, "kind" | "model" | "plate">): void {
  const day = dayText(now()).replaceAll("-", "");
  // The id joins a prefix, the card's type, the day and a running number: type 1 on 2025-03-18
  // with number 101 gives 8600120250318101. The validity runs from this moment, which is the
  // payment and not the order.
  const card = { ...bought, id: `8600${bought.kind.type}${day}${++numbers.card}`, boughtAt: now() };
  books.get(user).cards.push(card);
  makeDefault(user, card);
}

export const unknownCard = () => refuse("CLMAN3001", "保养卡不存在或已过期");

/** Takes the body of `createBespeak`, and answers the booking's id. */
export function bookWithCard(user: User, body: Call["body"]): Envelope {
  // The default card steps in when the body names none. An id that is given but not valid is
  // refused, not replaced by the default.
  const card = validCardById(user, body.userCardId || defaultCardOf(user)?.id);
  const store = storeById(body.merchantId);
  if (!card) return unknownCard();
  // Undecided bookings hold a service each. With 2 services left and 2 bookings undecided, 2 <= 2
  // refuses a third. A refused booking counts on neither side, so its service is free again.
  if (servicesLeft(user, card) <= bookingsWith(user, card).filter(isUndecided).length)
    return refuse("CLMAN3002", "该卡的保养次数已用完或已被预约");
  if (!store?.takesYearCard) return refuse("CLMAN3003", "该门店暂不支持年卡保养");
  if (!body.appointTime || !body.customerMobile) return refuse("CLMAN3005", "请填写预约时间和联系电话");

  const id = String(++numbers.booking);
  // Put in front to keep the newest first. `sentAt` starts the review, and a mileage that is not a
  // number is kept as 0.
  books.get(user).bookings.unshift({
    id,
    card,
    store,
    status: WAITING,
    sentAt: now(),
    time: String(body.appointTime),
    mileage: Number(body.prevMaintailMileage) || 0,
    contact: { contactName: String(body.customerName ?? ""), contactPhone: String(body.customerMobile) },
  });
  return ok(id);
}
