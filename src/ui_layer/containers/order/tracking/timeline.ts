import type { LogisticsTrace, OrderTrackEntry } from "./trackingApi";

export type TimelineEntry = OrderTrackEntry & LogisticsTrace;

const shippedAt = (entries: readonly TimelineEntry[]) =>
  entries.findIndex(({ desc }, place) => place > 0 && desc === "卖家发货");

/** The order's steps with the courier's traces where the seller shipped. They take the room of the last step. */
export function mergeTimeline(steps: OrderTrackEntry[], traces: LogisticsTrace[]): TimelineEntry[] {
  if (steps.length === 0 || traces.length === 0) return steps;
  const place = shippedAt(steps);
  if (place < 0) return [...traces, ...steps];
  return [...steps.slice(0, place), ...traces, ...steps.slice(place, -1)];
}

/** The place of the trace with which the courier took over; below 0 without one. */
export const courierPlaceOf = (timeline: readonly TimelineEntry[]): number => shippedAt(timeline) - 1;

/** Couriers list their traces from the oldest on, unless the times show that this one has turned them already. */
export function newestFirst(traces: LogisticsTrace[]): LogisticsTrace[] {
  const [first, last] = [traces[0]?.acceptTime, traces.at(-1)?.acceptTime];
  return first && last && first > last ? traces : [...traces].reverse();
}

// Never a piece of a longer number, such as a waybill's.
const MOBILE = /(?:^|\D)(1\d{10})(?!\d)/;
const LANDLINE = /(?:^|\D)(\d{3,4}-\d{7,8})(?!\d)|(?:^|[^\da-z])(\d{7,8})(?!\d)/i;

/** The number to call in a trace, and the pieces of text around each place where it stands. */
export function splitAtPhone(text: string): { phone?: string; pieces: string[] } {
  const [, ...found] = MOBILE.exec(text) ?? LANDLINE.exec(text) ?? [];
  const phone = found.find(Boolean);
  if (!phone) return { pieces: [text] };
  const places = new RegExp(`(^|\\D)${phone}(?!\\d)`, "g");
  return { phone, pieces: text.replace(places, "$1\0").split("\0") };
}
