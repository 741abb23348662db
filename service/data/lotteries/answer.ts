// Stages, purchases and draws as the app is told them. Of a buyer, others learn only masked texts.
import { timeText } from "../../clock";
import { staged } from "../../content/channelPictures";
import { inTurn } from "../../lists";
import { maskedMobile } from "../../masks";
import { pictureOf } from "../../pictures";
import type { Sale } from "../carSales/offersOnSale";
import { picturesOf } from "../carSales/products";
import { activityIdOf, COINS_PER_SHARE, isClaimed, limitOf, type Purchase, type Stage } from "./lotteries";

const FAMILY_NAMES = [..."陈林王赵周吴许李黄郑何"];
const PREFIXES = ["138", "139", "150", "158", "177", "186", "189"];
/**
 * A city with the first half of an address there, so that a stranger's two details fit together.
 */
const PLACES = [
  ["广州市", "113.108"],
  ["深圳市", "183.14"],
  ["北京市", "123.125"],
  ["上海市", "101.86"],
  ["成都市", "171.221"],
  ["杭州市", "115.197"],
  ["武汉市", "27.18"],
] as const;

/**
 * The same text gives the same seed, so a stranger looks alike in every answer. From 7, "a" makes
 * (7 + 97)² + 48,271 = 59,087. The modulus lies just under 2^26, which keeps the square below 2^53
 * and thus exact.
 */
const seedOf = (text: string): number =>
  [...text].reduce((seed, letter) => ((seed + letter.charCodeAt(0)) ** 2 + 48_271) % 67_108_859, 7);

/**
 * A user is seeded by his own id and keeps one face over all his purchases; a stranger is seeded
 * by the purchase, so each of his lots looks like another buyer.
 */
function buyerOf({ id, user }: Purchase) {
  const seed = seedOf(user?.id ?? id);
  const pick = <T>(all: readonly T[]) => all[seed % all.length];
  // Prefixes, places and strangers' pictures come in sevens. Picking them all by the unshifted
  // seed would tie each city to one prefix and one picture.
  const mobile = user?.mobile ?? `${inTurn(PREFIXES, seed >> 4)}${seed + 1e4}`;
  const [city, net] = (user ? PLACES[0] : pick(PLACES)) ?? [];
  return {
    id: user?.id ?? String(20_000 + (seed % 70_000)),
    name: `${user ? [...user.nickname][0] : pick(FAMILY_NAMES)}**`,
    mobile: maskedMobile(mobile),
    imgUrl: pictureOf(`goods/people/person-${user ? 1 : 2 + ((seed >> 8) % 7)}.svg`),
    ip: `${net}.*.*`,
    city,
  };
}

/**
 * The place counts from one and the round fills five digits: place 1 in round 12 gives GF200012.
 */
const stageNoOf = ({ place, round }: Sale): string => `GF${place + 1}${String(round).padStart(5, "0")}`;

export function participationOf(purchase: Purchase) {
  const { mobile, ip, city, imgUrl } = buyerOf(purchase);
  const { id, count, at } = purchase;
  return { id, customerMobile: mobile, ip, ipCity: city, imgUrl, joinTime: timeText(at), number: count };
}

/** Nothing before the draw. */
export function drawOf({ sale, winner, drawsAt }: Stage) {
  // The callers spread this result, and spreading undefined adds no fields.
  if (!winner) return undefined;
  const { id, name, ip, imgUrl } = buyerOf(winner.purchase);
  return {
    customerId: id,
    customerName: name,
    orderIp: ip,
    imgUrl,
    stageNumber: stageNoOf(sale),
    joinAmount: winner.shares,
    lotteryNumber: winner.number,
    lotteryTime: timeText(drawsAt),
  };
}

/**
 * What the detail and the record have in common. The staged picture takes the place of the car's
 * first one.
 */
const summaryOf = ({ sale, shares, held, secondsLeft }: Stage) => ({
  id: activityIdOf(sale),
  stageId: sale.activityId,
  stageNo: stageNoOf(sale),
  totalNumber: shares,
  myJoinCount: held,
  lotteryTimeSec: secondsLeft,
  activityExtraInfo: {
    imgUrl: [staged(sale, [1242, 1118]), ...picturesOf(sale.model, sale.sku).slice(1)],
    carName: sale.model.name,
    attrs: { exterior_color: sale.sku.exterior, interior_color: sale.sku.interior },
  },
});

export function detailOf(stage: Stage) {
  const { sale, status, shares, sold, isWon, winner } = stage;
  // False unless the user won, and then it spreads to nothing. It has to be spread last, or the
  // default `win: 0` would stand.
  const prize = isWon && { win: 1, lotteryOrderId: winner?.purchase.id };
  return {
    ...summaryOf(stage),
    name: sale.model.carSerialName,
    skuName: sale.sku.name,
    goodsId: sale.id,
    merchantId: sale.seller.id,
    remainsNumber: shares - sold,
    cardinalNumber: COINS_PER_SHARE,
    upperLimit: limitOf(sale),
    lotteryInfo: { status, win: 0, ...drawOf(stage), ...prize },
  };
}

/** Here `lotteryInfo.status` is that of the claim. */
export function recordOf(stage: Stage) {
  const { status, sold, isWon, winner } = stage;
  // The claim's status exists only for a winner; others get none here, and before the draw
  // `lotteryInfo` is missing altogether. The stage's own status goes out as `stageStatus`.
  const prize = isWon && { win: 1, orderId: winner?.purchase.id, status: isClaimed(stage) ? 1 : 0 };
  return {
    ...summaryOf(stage),
    stageStatus: status,
    joinNumber: sold,
    lotteryInfo: winner && { win: 0, ...drawOf(stage), ...prize },
  };
}

/** The winning number comes first: the app looks for it on the first page. */
export const numbersOf = ({ own, winner }: Stage) =>
  own
    .flatMap(({ firstNumber, count }) => Array.from({ length: count }, (_, place) => firstNumber + place))
    .map((lotteryNumber) => ({ lotteryNumber, isWon: lotteryNumber === winner?.number }))
    .sort((one, other) => Number(other.isWon) - Number(one.isWon));
