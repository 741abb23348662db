/*
 * Sorts favourites into bands of age and names, for each band, the row that its heading belongs
 * above.
 */
import { clock } from "@platform/clock";
import type { Favorite } from "./favoriteKinds";

const DAY = 24 * 3600;
/**
 * Must stay in ascending order, as the first match wins: 10 days are below 30, 90 and infinity,
 * and take the label of 30.
 */
const BANDS = [
  { below: 7 * DAY, label: "最近7天内" },
  { below: 30 * DAY, label: "最近一个月内" },
  { below: 90 * DAY, label: "最近三个月内" },
  { below: Number.POSITIVE_INFINITY, label: "三个月前" },
];

const seconds = (ms: number): number => Math.floor(ms / 1000);

/** How long ago a favourite was added, by the id of the first one of each age. */
export function ageLabels(favorites: readonly Favorite[]): Map<number, string> {
  const now = seconds(clock.trueNow());
  const firsts = new Map<string, number>();
  for (const { id, shown } of favorites) {
    // A time that is missing or 0 gives no label.
    if (!shown.collectTime) continue;
    // In whole seconds. Exactly 7 days is not below the first limit and falls into the next band.
    const age = now - seconds(shown.collectTime);
    const label = BANDS.find(({ below }) => age < below)?.label;
    if (label && !firsts.has(label)) firsts.set(label, id);
  }
  // Turned round, because the list looks labels up by id.
  return new Map([...firsts].map(([label, id]) => [id, label]));
}
