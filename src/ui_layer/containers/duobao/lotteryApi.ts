/*
 * Sends the lottery's requests and hands its pages plain rows, stages and texts instead of raw
 * envelopes. Reading calls build an address with `idOf`, unwrap the answer with `dataOf` or
 * `dataOrCode`, and stamp countdown data through `arrived`. The two sending calls, `buyShares` and
 * `claimPrize`, go through `SentOnce`, for which they supply a `look` at the present state, the
 * `request` itself and a `taken` test that tells from a look whether the request has had its
 * effect. `getBalance`, `orderCoins` and those two pass on an answer that the caller still has to
 * judge.
 */
import type { LotteryDraw } from "@app/services/newCar/saleStates";
import { SentOnce } from "@app/services/SentOnce";
import { givenId, givenList, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isDone, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { LoadFailure } from "@platform/Load";
import {
  type Arrived,
  isClaimed,
  type LotteryNumber,
  type LotteryParticipation,
  type LotteryRecord,
  type LotteryStage,
} from "./lottery";

/**
 * Rows asked for per page. `isPrizeClaimed` and `claimPrize` look at the first page of records
 * only, so this also bounds how far back they see.
 */
const pageSize = 20;

/**
 * Rows lie one level deeper here: the envelope's data is a page, whose own `data` is the list.
 */
type Page<T> = { data?: SentList<T> } | undefined;

/**
 * An answer without a page is read as an empty object, so that looking for its rows doesn't throw.
 */
const rowsOf = <T extends object>(page: Page<T>): T[] => listOf(recordOf(page ?? {}).data);

/**
 * The stamp is written after the spread, so it wins over a `startSec` in the record. A clock at
 * 5500 ms gives 5.5: the fraction is kept.
 */
const arrived = <T>(record: T): Arrived<T> => ({ ...record, startSec: clock.now() / 1000 });

/** Like `dataOf`, but a refusal is told with its code, which the hotline asks for. */
function dataOrCode<T>(answer: ApiEnvelope<T>, mark: string, fallback: string): T {
  // With the code "E1", the mark "：" and the message "x" the user reads "E1：x"; with an empty
  // mark, "E1x". A code that isn't a string is left out and the message stands alone.
  const message = messageOf(answer, fallback);
  if (isDone(answer) || !message) return dataOf(answer);
  throw new LoadFailure(typeof answer.code === "string" ? answer.code + mark + message : message);
}

/** An id that is missing is sent as 0, which names nothing. */
const idOf = (value: unknown): Id => givenId(value) || 0;

/**
 * Leaves the envelope unread, since `getStage` needs its code and message and `buyShares` hands it
 * to `SentOnce`. A `stageId` of 0, as `idOf` gives for a missing one, is left out of the address
 * just like undefined.
 */
const askForStage = (activityId: unknown, stageId: Id | undefined) =>
  HttpClient.get<LotteryStage | undefined>(
    addressOf(ApiEndpoints.DUO_BAO_DETAIL, idOf(activityId), stageId ? { stageId } : {}),
  );

/** Without a stage's id, the activity's present stage. */
export async function getStage(activityId: unknown, stageId: Id | undefined): Promise<Arrived<LotteryStage>> {
  const answer = await askForStage(activityId, stageId);
  // Stamped only once the answer is there, so the time spent waiting for it isn't taken off the
  // countdown.
  return arrived(recordOf(dataOrCode(answer, "：", "获取商品信息失败")));
}

/**
 * Unlike `getNumbers`, this unwraps with `dataOf`, so no text or code of its own is added to a
 * refusal.
 */
export function getPurchases(activityId: unknown, stageId: unknown, pageNo: number) {
  const address = addressOf(ApiEndpoints.DUO_BAO_ALL_RECORDS, idOf(activityId), idOf(stageId));
  return HttpClient.get<Page<LotteryParticipation>>(address, { pageNo, pageSize }).then(dataOf).then(rowsOf);
}

/**
 * Takes the stage itself, whose `id` is the activity's; a missing id goes out as 0.
 */
export async function getNumbers({ id, stageId }: LotteryStage, pageNo: number): Promise<LotteryNumber[]> {
  const address = addressOf(ApiEndpoints.DUO_BAO_MY_NUMBER, idOf(id), idOf(stageId), { pageNo, pageSize });
  return rowsOf(dataOrCode(await HttpClient.get<Page<LotteryNumber>>(address), "", "获取夺宝记录失败"));
}

export function getDraws(activityId: unknown, pageNo: number) {
  const address = addressOf(ApiEndpoints.DUO_BAO_HISTORY, idOf(activityId));
  return HttpClient.get<Page<LotteryDraw>>(address, { pageNo, pageSize }).then(dataOf).then(rowsOf);
}

export async function getDescription(goodsId: unknown): Promise<string> {
  // An answer that isn't text becomes an empty description, so callers can rely on a string.
  const html = dataOf(await HttpClient.get(addressOf(ApiEndpoints.DUO_BAO_PROD_DESC, idOf(goodsId))));
  return typeof html === "string" ? html : "";
}

/**
 * The records come as the envelope's data itself, without the inner page that `Page` describes;
 * hence `listOf` and not `rowsOf` in `getRecords`.
 */
const askForRecords = (pageNo: number) =>
  HttpClient.get<SentList<LotteryRecord>>(ApiEndpoints.DUO_BAO_MY_RECORDS, {
    pageNo,
    pageSize,
    searchType: false,
  });

export const getRecords = async (pageNo: number): Promise<Arrived<LotteryRecord>[]> =>
  listOf(dataOf(await askForRecords(pageNo))).map(arrived);

/** A stage doesn't tell it; the user's newest records do. In doubt the prize is still to be had. */
export async function isPrizeClaimed({ stageId }: LotteryStage): Promise<boolean> {
  // A failed request counts as no records, so the answer is then false and the claim stays on
  // offer.
  const records = await getRecords(1).catch(() => []);
  // `isClaimed` may be undefined where a record has no status; that is no match either.
  return records.some((record) => sameId(record.stageId, stageId) && isClaimed(record));
}

export const getBalance = () => HttpClient.get<number | string | undefined>(ApiEndpoints.GET_YJCOIN_TOTAL);

/**
 * One instance for the whole module, so purchases begun on different screens go through the same
 * one.
 */
const purchases = new SentOnce<LotteryStage | undefined, number>();
/**
 * A missing stage, or a count that isn't a number, is 0 shares, which keeps the sums below from
 * becoming NaN.
 */
const sharesOf = (stage: LotteryStage | undefined) => Number(stage?.myJoinCount) || 0;

/** Answers how many shares the user then holds. The user centre learns of it also when he has left. */
export async function buyShares(activityId: unknown, stage: LotteryStage, number: number) {
  const stageId = idOf(stage.stageId);
  const answer = await purchases.send(stageId, {
    look: () => askForStage(activityId, stageId),
    request: async () => {
      const body = { activityId: idOf(activityId), stageId, number };
      const bought = await HttpClient.post(ApiEndpoints.DUO_BAO_BUY, body);
      // The answer's data is replaced by the new holding, reckoned from the stage passed in: 3
      // shares held and 2 bought give 5. A refusal is passed on as it came.
      return isDone(bought) ? { ...bought, data: sharesOf(stage) + number } : bought;
    },
    // With 3 shares before and 2 asked for, a look that finds 5 or more means that the purchase
    // went through, and the count found is the result. Undefined means that it can't be seen.
    taken: (now, before) => (sharesOf(now) >= sharesOf(before) + number ? sharesOf(now) : undefined),
  });
  if (isDone(answer)) events.emit("YJ_UPDATE_USER_INFO_NOTIFY", {});
  return answer;
}

export interface Receiver {
  receiverName: string;
  receiverPhone: string;
}

const claims = new SentOnce<SentList<LotteryRecord>, unknown>();

export const claimPrize = (receiver: Receiver, orderId: Id | undefined) =>
  claims.send(orderId ?? "", {
    look: () => askForRecords(1),
    // Only a prize that waits is claimed.
    before: null,
    request: () => HttpClient.post(ApiEndpoints.DUO_BAO_WRITE_RECEIVER, { ...receiver, orderId }),
    // The row must carry this very order and a status other than 0. The false that `some` gives is
    // turned into undefined, the same sign for "not seen" as in `buyShares`.
    taken: (records) =>
      givenList(records).some((one) => sameId(one.lotteryInfo?.orderId, orderId) && isClaimed(one)) ||
      undefined,
  });

export const orderCoins = (amount: Id) =>
  HttpClient.getOnce<{ payRequestId?: Id; payUrl?: string } | undefined>(
    addressOf(ApiEndpoints.CREATE_YJCOIN_DETAIL, { channel: "app", amount }),
  );
