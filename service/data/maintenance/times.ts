// When the stores take cars.
import { DAY, dayText, now, timeText } from "../../clock";
import type { Store } from "../serviceStores/serviceStores";

const DAY_MS = DAY;
const DAYS_AHEAD = 90;
const RESTING_CITY = "东莞市";

/** Its stores take bookings from tomorrow on only. */
export const restsToday = (cityName: unknown): boolean => cityName === RESTING_CITY;

export const slotsLeftToday = ({ slots }: Store): string[] =>
  slots.filter((slot) => slot.endsWith("00:00") || slot.slice(6) > timeText(now()).slice(11, 16));

const dateIn = (days: number) => dayText(now() + days * DAY_MS);

/** Why the store can't take a car at "2026-03-18(星期三)09:00-10:00"; nothing when it can. */
export function whyNotAt(store: Store, performTime: unknown): [code: string, msg: string] | undefined {
  const [, date, slot = ""] = /^(\d{4}-\d\d-\d\d)\(星期.\)(.+)$/.exec(String(performTime)) ?? [];
  if (!date || !store.slots.includes(slot) || date >= dateIn(DAYS_AHEAD))
    return ["CLMAINT4005", "请选择预约时间"];
  if (date > dateIn(0)) return undefined;
  if (restsToday(store.city.name)) return ["CLMAINT4006", "门店今日不接受预约，请选择其他日期"];
  const isLeft = date === dateIn(0) && slotsLeftToday(store).includes(slot);
  return isLeft ? undefined : ["CLMAINT4007", "当前时间段已失效"];
}
