// How a stage of the one-yuan lottery stands. Its shares sell as its time runs; a minute after the last comes the draw.
import { now } from "../clock";
import type { Sale } from "./offersOnSale";

const DRAW_AFTER_MS = 60_000;
const FIRST_NUMBER = 10_000_001;
const WINNERS = ["陈**", "林**", "王**", "赵**", "周**", "吴**", "许**"];

export function stageOf({ activityId, state, progress, price, endsAt }: Sale) {
  const drawsAt = endsAt + DRAW_AFTER_MS;
  const isDrawn = now() >= drawsAt;
  return {
    /** 2 on sale, 3 counting down, 4 drawn. */
    status: isDrawn ? 4 : state === "over" ? 3 : 2,
    /** A share costs one coin. */
    shares: price,
    sold: Math.floor(price * progress),
    drawsAt,
    winner: isDrawn
      ? {
          customerName: WINNERS[activityId % WINNERS.length],
          joinAmount: 1 + (activityId % 59),
          lotteryNumber: FIRST_NUMBER + ((activityId * 7919) % price),
        }
      : undefined,
  };
}
