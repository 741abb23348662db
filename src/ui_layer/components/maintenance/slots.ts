import { chinaTime, type Day, today } from "@app/services/times";

/** "08:00-09:00" */
export type BookingSlot = string;

/** When somebody comes to a store. */
export interface Visit {
  day: Day;
  slot: BookingSlot;
}

export const SLOT_IS_OVER = "当前时间段已失效";

/** "09:05" reads as 905. */
const numberOf = (time = ""): number => Number(time.slice(0, 5).replace(":", ""));

function numberNow(): number {
  const { hours, minutes } = chinaTime();
  return hours * 100 + minutes;
}

/** Whether a slot of today is over. One that ends at midnight never is. */
export function hasExpired(slot: BookingSlot): boolean {
  const end = numberOf(slot.split("-")[1]);
  return end !== 0 && numberNow() >= end;
}

/** Whether a slot of any day is over, on a screen that may have stood open over midnight. */
export const isPast = (day: Day, slot: BookingSlot): boolean =>
  day < today() || (day === today() && hasExpired(slot));

/** A card's booking is reviewed first: it is good from tomorrow on, which after five in the evening begins at two. */
export const isTooSoonForCard = (day: Day, slot: BookingSlot): boolean =>
  day <= today() || (day === today() + 1 && numberNow() > 1700 && numberOf(slot) < 1400);
