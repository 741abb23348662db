/*
 * Joins two kinds of reviews for a product: generated ones, worked out from fixed texts, and those
 * that users have written, kept by product id. The generated ones follow from the goods and the
 * current day, so repeated reads agree without anything being stored. A written review is stored
 * with its time only; the merchant's reply is worked out at each read and appears once
 * REPLY_AFTER_MS has passed.
 */
import type { SkuComment } from "@store/GoodsDetail";
import { DAY, MINUTE, now, timeText } from "../../clock";
import { inTurn } from "../../lists";
import { remembered } from "../../state";
import { type Goods, goodsBySku, productById } from "./goods";

const DAY_MS = DAY;

const NAMES = [
  "珠江夜航",
  "陈小满",
  "周末去山里",
  "林师傅",
  "阿岚",
  "一路向南",
  "何以安",
  "糯米团子",
  "老麦",
  "白云山下",
  "Momo妈",
];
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
  (point) => [5, `给家里那台车买的，冲着${point}来的，我爸说挑得不错。`],
  () => [5, "半个月后才来评价，到现在一切正常，可以放心。", "谢谢您特意回来评价，有问题随时联系我们。"],
  () => [4, "赶上活动下的单，比平时省了一些，希望多发点优惠券。"],
  (point) => [5, `车友群里问了一圈，都说这家靠谱。${point}，确实不假。`],
  () => [5, "新手什么都不懂，客服对着车型一项项帮我确认，很耐心。", "应该的，祝您用车愉快！"],
  () => [4, "中规中矩，对得起这个价格。"],
  (point) => [5, `跑长途前下的单，来回一千多公里很省心。${point}，好评。`],
  () => [5, "下单方便，价格透明，不用再到处比价了。"],
  () => [3, "说明写得太简单，问了客服才弄明白。", "谢谢您的建议，我们会把说明补充完整。"],
  (point) => [5, `开了十年车，${point}是我最看重的，这次选对了。`],
  () => [5, "同事看了也想要，已经把链接发给他了。"],
  () => [4, "和页面上写的一致，要是可选的规格再多一些就更好了。"],
  () => [5, "老顾客了，一如既往地好。", "感谢您一直以来的信任！"],
  (point) => [5, `本来还有点犹豫，试过才知道${point}不是说说而已。`],
  () => [4, "发票开得很快，总体满意。"],
  () => [5, "比在4S店问的价格实惠不少，下次还来。"],
  () => [5, "省时省心，五星好评。"],
];

/** What earlier buyers wrote: up to 23 reviews, and none for the newest products. */
function earlierReviews({ productId, skuImage }: Goods): SkuComment[] {
  const points = productById(productId)?.sellingPoints ?? [];
  // From id 80001 on, the count lies between 23 and 3: 80001 gives 23, 80002 gives 18, 80005 gives
  // 23 - 20 = 3, and 80006 wraps round to 19.
  const count = productId > 80033 ? 0 : 23 - (((productId - 80001) * 5) % 21);
  return Array.from({ length: count }, (_, place) => {
    // Without selling points the index is NaN and finds nothing, so the opinion gets an empty text
    // rather than undefined.
    const [commentScore, commentContent, merchantReply] = inTurn(
      OPINIONS,
      place,
    )(points[place % points.length] ?? "");
    // Times count back from the start of the day, not from now, so they hold still until the day
    // changes.
    return {
      customerName: inTurn(NAMES, productId + place),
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

const REPLY_AFTER_MS = MINUTE;

/**
 * Taking `at` out keeps the raw time from the result. A score of 4 gets the thanks and a score of
 * 3 the apology.
 */
function asShown({ at, ...review }: Written & { at: number }): SkuComment {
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
  // `at` comes after the spread, so the service's own clock decides the time.
  written[productId] = [{ ...review, at: now() }, ...(written[productId] ?? [])];
}
