// The row of the strip of cars: two cards in view, the add tile last.
import { deviceWidth } from "@globals";

export const CARD = deviceWidth / 2;

/** Up to here the row scrolls: the last car and the add tile are in view. @public */
export const largestOffset = (cars: number): number => CARD * Math.max(cars - 1, 0);

/** The browser rounds an offset to its pixels. */
const inCards = (offset: number): number => {
  const cards = offset / CARD;
  return Math.abs(cards - Math.round(cards)) * CARD < 1 ? Math.round(cards) : cards;
};

/** @public */
export const firstInView = (offset: number): number => Math.max(Math.floor(inCards(offset)), 0);

/** The next edge of a card in the direction of the last move. */
export function snapOf(offset: number, isBack: boolean, cars: number): number {
  const cards = isBack ? Math.floor(inCards(offset)) : Math.ceil(inCards(offset));
  return Math.min(Math.max(cards * CARD, 0), largestOffset(cars));
}
