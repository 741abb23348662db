// What the user enters, and the review that is made of it. The opener's draft is only read.
import { isOneOf, OrderSerial, OrderType } from "@app/services/order/OrderModel";
import type { OrderComment, OrderCommentLine } from "@app/services/order/OrderRouting";
import { HelperUtils } from "@globals";

export interface Opinion {
  score: number;
  /** Cleaned; missing until something is typed. */
  text?: string;
  /** Addresses; missing until a photo is attached. */
  photos?: readonly string[];
}

interface ReviewEntries {
  /** One for each line that can be rated. */
  opinions: readonly Opinion[];
  serviceScore: number;
  logisticsScore: number;
}

export type ReviewRequest = Omit<OrderComment, "skus"> & { skus: Omit<OrderCommentLine, "goodsImageUrl">[] };

const BEST = 5;
const SHORTEST = 10;
const FORBIDDEN = /[\^.<>%&',;=?":#!~\][{}\\/|$@`]/;

export const isService = ({ orderType }: OrderComment): boolean =>
  isOneOf(OrderSerial.CAR_LIFE_SERVE_SERIAL, orderType);

export const wasShipped = ({ orderType }: OrderComment): boolean =>
  orderType === OrderType.CAR_LIFE_ACTUAL_GOODS;

/** A service is rated as a whole, on its first line. */
export const firstEntries = (draft: OrderComment): ReviewEntries => ({
  opinions: (isService(draft) ? draft.skus.slice(0, 1) : draft.skus).map(() => ({ score: BEST })),
  serviceScore: BEST,
  logisticsScore: BEST,
});

export const cleaned = (typed: string): string => HelperUtils.emojiFilter(typed.trim());

export const areLongEnough = (opinions: readonly Opinion[]): boolean =>
  opinions.every(({ text }) => !text || text.length >= SHORTEST);

export const arePlain = (opinions: readonly Opinion[]): boolean =>
  opinions.every(({ text = "" }) => !FORBIDDEN.test(text));

export function reviewOf(draft: OrderComment, entries: ReviewEntries): ReviewRequest {
  const { opinions, serviceScore, logisticsScore } = entries;
  return {
    ...draft,
    serviceScore: isService(draft) ? (opinions[0]?.score ?? BEST) : serviceScore,
    ...(wasShipped(draft) && { logisticsScore }),
    skus: draft.skus.map(({ goodsImageUrl: _shownOnly, ...line }, place) => ({
      ...line,
      commentScore: isService(draft) ? 0 : opinions[place]?.score,
      commentContent: opinions[place]?.text,
      commentImage: opinions[place]?.photos?.join(","),
    })),
  };
}
