// How found offers become the rows of a list.

import type { CarModel } from "../data/carSales/cars";
import type { Offer } from "../data/carSales/offers";

/** "2025款 1.5T 舒适型": a model's name under that of its series. */
export const trimOf = ({ year, engine, trim }: CarModel): string => `${year}款 ${engine} ${trim}`;

/** A row for each series, where its first offer stands. */
export function bySeries<T extends Offer>(offers: readonly T[]) {
  const rows = new Map<number, { first: T; offers: T[] }>();
  for (const offer of offers) {
    const row = rows.get(offer.model.carSerialId) ?? { first: offer, offers: [] };
    row.offers.push(offer);
    rows.set(offer.model.carSerialId, row);
  }
  return [...rows.values()];
}
