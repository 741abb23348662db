/*
 * Puts together a product's reviews: those that users add while the service runs, then generated
 * ones worked out from the product's id and selling points. Both go by product, so a SKU is first
 * resolved to its goods.
 */
import type { SkuComment } from "@store/GoodsDetail";
import { now, timeText } from "../clock";
import { remembered } from "../state";
import { type Goods, goodsBySku, productById } from "./goods";

const DAY_MS = 86_400_000;

const NAMES = ["珠江夜航", "陈小满", "周末去山里", "林师傅", "阿岚", "一路向南", "何以安", "糯米团子"];
const THANKS = "感谢您的支持，祝您一路平安！";
const SORRY = "抱歉让您久等了，我们会继续改进。";

type Opinion = (point: string) => [score: number, text: string, reply?: string];
const OPINIONS: Opinion[] = [
  (point) => [5, `比较了好几家才下单，看中的就是${point}，确实和介绍的一样，很满意。`, THANKS],
  (point) => [5, `第二次买了，${point}这点很实在，价格也比外面划算。`],
  () => [4, "整体不错，客服回复很快，问题都讲得很清楚。"],
  (point) => [5, `朋友推荐的，${point}，没有让人失望。`],
  () => [3, "本身没什么问题，就是等的时间比预想的久。", SORRY],
  () => [5, ""],
];

/** What earlier buyers wrote: up to 23 reviews, and none for the newest products. */
function earlierReviews({ productId, skuImage }: Goods): SkuComment[] {
  const points = productById(productId)?.sellingPoints ?? [];
  // Ids from 80001 to 80033 get 3 to 23 reviews: 80001 gets 23, 80002 gets 23 - 5 = 18 and 80005
  // gets 23 - 20 = 3.
  const count = productId > 80033 ? 0 : 23 - (((productId - 80001) * 5) % 21);
  // Times count back from the start of the UTC day in steps of 2.93 days, so they hold still until
  // the day changes.
  return Array.from({ length: count }, (_, place) => {
    // Without selling points the index is `place % 0`, NaN, and the point falls back to empty
    // text.
    const [commentScore, commentContent, merchantReply] =
      OPINIONS[place % OPINIONS.length]?.(points[place % points.length] ?? "") ?? [];
    return {
      customerName: NAMES[(productId + place) % NAMES.length],
      commentTime: timeText(Math.floor(now() / DAY_MS) * DAY_MS - (place + 1) * 2.93 * DAY_MS),
      commentScore,
      commentContent,
      commentImages: place % 4 === 0 ? [skuImage] : [],
      isReply: merchantReply !== undefined,
      merchantReply,
    };
  });
}

type Written = Omit<SkuComment, "commentTime" | "isReply" | "merchantReply">;

/** What users of this service wrote, by product id. */
const written = remembered((): Record<number, (Written & { at: number })[]> => ({}));

const REPLY_AFTER_MS = 60_000;

function asShown({ at, ...review }: Written & { at: number }): SkuComment {
  // No timer adds the reply: each read compares the clock with the time of writing.
  const isReply = now() - at >= REPLY_AFTER_MS;
  const reply = Number(review.commentScore) > 3 ? THANKS : "抱歉没能让您满意，我们会继续改进。";
  return { ...review, commentTime: timeText(at), isReply, merchantReply: isReply ? reply : undefined };
}

/** Newest first. The variants of a product share their reviews. */
export function reviewsOf(skuId: unknown): SkuComment[] {
  const one = goodsBySku(skuId);
  return one ? [...(written[one.productId] ?? []).map(asShown), ...earlierReviews(one)] : [];
}

export function addReview(skuId: unknown, review: Written): void {
  const productId = goodsBySku(skuId)?.productId;
  if (productId === undefined) return;
  // Put in front, so reviewsOf needs no sorting.
  written[productId] = [{ ...review, at: now() }, ...(written[productId] ?? [])];
}
