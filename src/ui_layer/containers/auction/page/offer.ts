// The amount in the bid box: the floor, or whole steps above it.
import { amountOf, sumOf } from "@globals";
import type { Lot } from "./lot";

export interface Offer {
  amount: number;
  /** The least that can be bid. */
  floor: number;
  /** The user has touched it: from then on the amount is his until he has bid it. */
  isHis?: boolean;
}

export const stepOf = ({ item }: Lot): number => amountOf(item.raiseLadder) ?? 0;
const startOf = ({ item }: Lot): number => amountOf(item.startingPrice) ?? 0;
const atFloor = (floor: number): Offer => ({ amount: floor, floor });

export const offerOver = (highest: number | undefined, lot: Lot): Offer =>
  atFloor(sumOf([highest, stepOf(lot)]));

export const firstOffer = (lot: Lot): Offer =>
  Number(lot.detail.bidAmount) > 0 ? offerOver(lot.detail.highestPrice, lot) : atFloor(startOf(lot));

/** What a load leaves of it. */
export const renewed = ({ amount, isHis }: Offer, lot: Lot): Offer =>
  isHis ? { ...firstOffer(lot), amount, isHis } : firstOffer(lot);

export const raised = (offer: Offer, lot: Lot): Offer => ({
  ...offer,
  amount: Math.max(offer.floor, sumOf([offer.amount, stepOf(lot)])),
});

/** Or, as text, why it can't be lowered. */
export function lowered(offer: Offer, lot: Lot): Offer | string {
  const amount = sumOf([offer.amount, -stepOf(lot)]);
  if (amount < startOf(lot)) return "首次出价必须高于或等于起拍价";
  return amount < offer.floor ? "出价必须高于当前价格" : { ...offer, amount };
}
