// The demo user's cards: one of each kind, and a booking in every state.
import { BookingStatus } from "@components/yearcard/records";
import { DAY, dayText, now } from "../../clock";
import { carModelById } from "../carSales/cars";
import { storeById } from "../serviceStores/serviceStores";
import { type CardKind, cardKinds } from "./offers";
import { type Card, type CardBooking, serviceOrderOf } from "./record";

/**
 * `age` is in days before now, so the cards keep the same time left whenever the program runs: a
 * year card aged 83 days has 282 of its 365 left, one aged 420 has expired.
 */
function cardOf(id: string, kind: CardKind, modelId: number, plate: string, age: number): Card {
  const model = carModelById(modelId);
  if (!model) throw new Error(`There is no model ${modelId}`);
  return { id, kind, model, plate, boughtAt: now() - age * DAY };
}

function bookingOf(number: number, card: Card, status: number, storeId: number, inDays: number): CardBooking {
  const store = storeById(storeId);
  if (!store) throw new Error(`There is no store ${storeId}`);
  // A date without a time is read as midnight UTC, so the day must be taken with the UTC getters;
  // local ones could give the day before.
  const day = new Date(dayText(now() + inDays * DAY));
  // `getUTCDay` counts from Sunday as 0, so the string of weekdays starts with 日, and 3 picks 三.
  const time = `${day.getUTCMonth() + 1}月${day.getUTCDate()}日 (周${"日一二三四五六"[day.getUTCDay()]}) 10:00-11:00`;
  const contact = { contactName: "陈伟", contactPhone: "13800138000" };
  // There is no `sentAt`, which keeps the booking in its given state however much time passes.
  return { id: String(530_000 + number), card, store, time, mileage: 10_000, contact, status };
}

/**
 * Each call makes new cards and bookings. Since the book finds a card's bookings by comparing
 * objects, cards and bookings from two calls must not be mixed.
 */
export function demoCards() {
  const year = cardOf("8600120250318001", cardKinds.year, 30102, "粤A8K62Q", 83);
  const sub = cardOf("8600320250602002", cardKinds.sub, 30204, "粤A3F57D", 20);
  const expired = cardOf("8600120240602003", cardKinds.year, 30204, "粤A3F57D", 420);
  const bookings = {
    waiting: bookingOf(1, year, BookingStatus.WAITING, 27846010, 6),
    inReview: bookingOf(2, sub, BookingStatus.IN_REVIEW, 27846011, 3),
    served: bookingOf(3, year, BookingStatus.APPROVED, 27846010, -28),
    refused: bookingOf(4, year, BookingStatus.REFUSED, 27846012, -33),
    cancelled: bookingOf(5, year, BookingStatus.CANCELLED, 27846011, -40),
    past: bookingOf(6, expired, BookingStatus.APPROVED, 27846011, -206),
  };
  return { cards: [year, sub, expired], bookings };
}

/**
 * Gives the draft of an order alone. `demoBook` ties the booking in the book to its order by id.
 */
export const demoServiceOrder = (name: "served" | "past") => serviceOrderOf(demoCards().bookings[name]);
