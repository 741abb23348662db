import { dayAfter, deviceTime } from "./days";

/** "08:00-09:00" */
export type BookingSlot = string;

/** "09:05" reads as 905. */
const numberOf = (time = ""): number => Number(time.slice(0, 5).replace(":", ""));

/** Whether a slot of today is over. One that ends at midnight never is. */
export function hasExpired(slot: BookingSlot, now: Date): boolean {
  const end = numberOf(slot.split("-")[1]);
  return end !== 0 && now.getHours() * 100 + now.getMinutes() >= end;
}

/** The same for a slot of any day, on a screen that may have stood open over midnight. */
export function isPast(day: Date, slot: BookingSlot, now = deviceTime()): boolean {
  const daysLeft = dayAfter(day, 0).getTime() - dayAfter(now, 0).getTime();
  return daysLeft < 0 || (daysLeft === 0 && hasExpired(slot, now));
}

/** A card's booking is reviewed first: after five in the evening, tomorrow begins at two. */
export const isTooSoonForCard = (slot: BookingSlot, serverTime = ""): boolean =>
  numberOf(serverTime.split(" ")[1]) > 1700 && numberOf(slot) < 1400;
