// How a group buy of a new car stands. Others join as its time runs.
import type { Sale } from "./offersOnSale";

export function groupBuyOf({ state, progress, place }: Sale) {
  const size = 10 + (place % 3) * 5;
  const fills = place % 2 === 0;
  return {
    /** 3 about to begin, 7 open, 8 formed, 9 failed. */
    status: { coming: 3, running: 7, over: fills ? 8 : 9 }[state],
    size,
    joined: Math.floor(Math.sqrt(progress) * (fills ? size : size - 2)),
  };
}
