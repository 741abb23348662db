// How an auction stands. Other bidders raise its price as its time runs.
import type { Sale } from "./offersOnSale";

const RAISE = 1000;

export function auctionOf({ state, progress, place, price, model }: Sale) {
  // One in four finds no bidder.
  const interest = place % 4 === 1 && state === "over" ? 0 : (model.price * 0.25) / RAISE;
  const bids = Math.floor(interest * Math.sqrt(progress));
  return {
    /** 0 not begun, 1 running, 2 sold, 3 passed in. */
    status: { coming: 0, running: 1, over: bids > 0 ? 2 : 3 }[state],
    bids,
    highestPrice: price + bids * RAISE,
    onlookers: 186 + ((place * 137) % 400) + Math.floor(progress * 2400),
  };
}
