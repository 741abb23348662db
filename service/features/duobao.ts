import { modelOfProduct } from "../data/carSales/offers";
import { roundBefore, type Sale } from "../data/carSales/offersOnSale";
import { descriptionOf } from "../data/carSales/products";
import { detailOf, drawOf, numbersOf, participationOf, recordOf } from "../data/lotteries/answer";
import {
  addShares,
  COINS_PER_SHARE,
  claim,
  findStage,
  isClaimed,
  limitOf,
  StageStatus,
  stageOf,
  stagesOfUser,
} from "../data/lotteries/lotteries";
import { billsFor, requestPayment } from "../data/orders/payments";
import { addCoins, balanceOf, spendCoins, tradesOf } from "../data/users/coins";
import { pageAskedFor } from "../paging";
import { ofEachUser, type User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const STAGES = "/ncar-main-mapp/oneyuanbuy-mapi";
const SHARES = "/transaction-mapp/oneyuanbuy-mapi";
const COINS = "/transaction-mapp/yjcoin-mapi";

const COIN_RECHARGE = 15;
const PAST_STAGES = 26;
const NO_STAGE = refuse("APOYB0001", "该夺宝活动不存在");

type OfUser = Call & { user: User };

const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;

/** For what is asked of the stage that the address names. */
const inStage = (answer: (sale: Sale, call: Call) => unknown) => (call: Call) => {
  const sale = findStage(call.params.activityId, call.params.stageId ?? call.query.get("stageId"));
  return sale ? ok(answer(sale, call)) : NO_STAGE;
};

function pastDraws(present: Sale, call: Call) {
  const past = Array.from(
    { length: PAST_STAGES },
    (_, place) => roundBefore(present, place + 1) ?? [],
  ).flat();
  const drawn = stageOf(present).winner ? [present, ...past] : past;
  return { data: pageAskedFor(drawn, call.query, 20).flatMap((sale) => drawOf(stageOf(sale)) ?? []) };
}

function buy({ user, body }: OfUser): Envelope {
  const sale = body.stageId ? findStage(body.activityId, body.stageId) : undefined;
  if (!sale) return NO_STAGE;
  const count = Number(body.number);
  const { status, shares, sold, held } = stageOf(sale, user);
  if (!isCount(count)) return refuse("APOYB0002", "参与人次不正确");
  if (status !== StageStatus.onSale) return refuse("APOYB0003", "本期夺宝已结束");
  if (count > shares - sold) return refuse("APOYB0004", "剩余人次不足");
  if (held + count > (limitOf(sale) ?? shares)) return refuse("APOYB0005", "超出本期参与人次限制");
  if (!spendCoins(user, count * COINS_PER_SHARE)) return refuse("APOYB0006", "vu币余额不足");
  addShares(sale, user, count);
  return ok();
}

function receive({ user, body }: OfUser): Envelope {
  const stage = stagesOfUser(user).find(({ isWon, winner }) => isWon && winner?.purchase.id === body.orderId);
  if (!stage) return refuse("APOYB0007", "中奖记录不存在");
  if (isClaimed(stage)) return refuse("APOYB0008", "该奖品已领取");
  if (!body.receiverName || !body.receiverPhone) return refuse("APOYB0009", "请填写姓名和联系方式");
  claim(stage, String(body.receiverName), String(body.receiverPhone));
  return ok();
}

/** A recharge is known by its place in its user's list. */
const recharges = ofEachUser<{ coins: number; isPaid: boolean }[]>(
  () => [],
  () => [],
);

function orderCoins({ user, query }: OfUser): Envelope {
  const coins = Number(query.get("amount"));
  if (!isCount(coins)) return refuse("APYJB0001", "充值数量不正确");
  const targetId = String(recharges.get(user).push({ coins, isPaid: false }) - 1);
  const { requestId, url } = requestPayment({ user, type: COIN_RECHARGE, targetId });
  return ok({ payRequestId: requestId, payUrl: url });
}

billsFor([COIN_RECHARGE], ({ user, targetId }) => {
  const recharge = recharges.get(user)[Number(targetId)];
  if (!recharge) return undefined;
  if (recharge.isPaid) return "该充值已支付，请勿重复支付";
  const pay = () => {
    recharge.isPaid = true;
    addCoins(user, recharge.coins);
  };
  return { amount: recharge.coins, pay };
});

export const routes: Routes = {
  [`GET ${STAGES}/detail/:activityId`]: inStage((sale, { user }) => detailOf(stageOf(sale, user))),
  [`GET ${STAGES}/alllotteryOrder/:activityId/:stageId`]: inStage((sale, call) => ({
    data: pageAskedFor(stageOf(sale).purchases.toReversed(), call.query, 20).map(participationOf),
  })),
  [`GET ${STAGES}/lotterhistory/:activityId`]: inStage(pastDraws),
  "GET /ncar-main-mapp/car-mapi/productDescriptionByGoodsId/:goodsId": ({ params }) => {
    const model = modelOfProduct(params.goodsId);
    return model ? ok(descriptionOf(model)) : refuse("APGDS0001", "该商品不存在");
  },

  [`POST ${SHARES}/buy`]: signedIn(buy),
  [`GET ${SHARES}/lotteryOrderItem/:activityId/:stageId`]: signedIn(
    inStage((sale, call) => ({ data: pageAskedFor(numbersOf(stageOf(sale, call.user)), call.query, 20) })),
  ),
  [`GET ${SHARES}/lotteryrecord/`]: signedIn((call) =>
    ok(pageAskedFor(stagesOfUser(call.user), call.query, 20).map(recordOf)),
  ),
  [`POST ${SHARES}/receive/`]: signedIn(receive),

  [`GET ${COINS}/balance`]: signedIn(({ user }) => ok(balanceOf(user))),
  [`GET ${COINS}/balance/history`]: signedIn((call) =>
    ok({ data: pageAskedFor(tradesOf(call.user), call.query, 20) }),
  ),
  [`GET ${COINS}/create/order`]: signedIn(orderCoins),
};
