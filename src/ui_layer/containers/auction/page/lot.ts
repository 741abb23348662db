// The whole load of the auction page: the auction, and where the user stands in it.
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { fetchCustomerInfo } from "@app/services/user/customer";
import { forThisUser } from "@app/services/user/forThisUser";
import {
  codeOf,
  givenId,
  givenList,
  givenText,
  HelperUtils,
  type Id,
  isRecord,
  recordIn,
  STORAGE,
} from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess, messageOf } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { clock } from "@platform/clock";
import { LoadFailure } from "@platform/Load";
import type { AuctionDepositCheck, AuctionDetail, AuctionExtraInfo, AuctionItem } from "../auction";
import { picturesOf } from "../car";
import { askForDeposit } from "../requests";

export const AuctionDepositState = { NotSubmit: 0, HasSubmit: 1, PayOrder: 2 } as const;
const { NotSubmit, HasSubmit, PayOrder } = AuctionDepositState;
const ORDER_MADE = 4;

export interface Deposit extends Pick<AuctionDepositCheck, "linkman" | "mobile"> {
  state: (typeof AuctionDepositState)[keyof typeof AuctionDepositState];
  /** Why the service could not tell. */
  failure?: string | undefined;
}

/**
 * Stands for an unpaid deposit without contact details: nobody signed in, a status in which it is
 * not asked for, or an answer that fits no known case.
 */
export const NO_DEPOSIT: Deposit = { state: NotSubmit };

/** How a sold auction has ended for a user who took part. */
export interface Outcome {
  customerId: Id;
  won: boolean;
}

export interface Lot {
  activityId: Id;
  /**
   * Its status is always a number, and each load makes a new object, by which LiveAuction
   * recognises the load.
   */
  detail: AuctionDetail;
  /** When the detail came. */
  asOf: number;
  item: AuctionItem;
  car: AuctionExtraInfo | undefined;
  pictures: string[];
  deposit: Deposit;
  /**
   * Undefined unless the auction is sold and a signed-in user took part in it.
   */
  outcome: Outcome | undefined;
}

/** He has won, and may still name his store. */
export const mayClaim = ({ outcome, detail, deposit }: Lot): boolean =>
  outcome?.won === true && detail.endDate !== 0 && deposit.state !== PayOrder;

/** @public */
export async function checkDeposit(itemId: Id): Promise<Deposit> {
  const answer = await forThisUser(() => askForDeposit(itemId));
  if (!answer) return NO_DEPOSIT;
  if (!isSuccess(answer)) return { ...NO_DEPOSIT, failure: messageOf(answer) };
  const { payStatus = 0, status, linkman, mobile } = answer.data ?? {};
  // A payStatus of 1 with status 4 gives PayOrder, and with any other status HasSubmit. A missing
  // payStatus counts as 0, so contact details are passed on; a 2 ends in NO_DEPOSIT.
  if (codeOf(payStatus) === 1) return { state: codeOf(status) === ORDER_MADE ? PayOrder : HasSubmit };
  return codeOf(payStatus) === 0 ? { state: NotSubmit, linkman, mobile } : NO_DEPOSIT;
}

async function checkWinner(itemId: Id): Promise<Outcome | undefined> {
  const ask = <T>(endpoint: string) => HttpClient.get<T>(addressOf(endpoint, { itemId })).then(dataOf);
  const customerId = givenId(recordOf(dataOf(await fetchCustomerInfo())).customerId);
  // This rejects the whole load through Promise.all in askForLot: without an id, a winner could
  // not be told from a loser.
  if (customerId === undefined) throw new LoadFailure("网络异常");
  // Someone who did not take part has no outcome, so the page opens no popup for him.
  if (!(await ask<unknown>(ApiEndpoints.PARTICIPANT))) return undefined;
  const end = recordOf(await ask<{ customerId?: Id } | undefined>(ApiEndpoints.BIDENDINFO));
  return { customerId, won: end.customerId === customerId };
}

export async function askForLot(activityId: Id): Promise<Lot> {
  const address = addressOf(ApiEndpoints.AUCTION_DETAIL, { activityId });
  const sent = dataOf(await HttpClient.get<AuctionDetail | undefined>(address));
  // Read before the further questions, so that their duration counts as elapsed: with 60 seconds
  // left and two spent asking, 58 remain.
  const asOf = clock.now();
  const item = sent?.auctionItem;
  if (!sent || !isRecord(item) || !givenId(item.id)) throw new LoadFailure("网络异常");
  // The status is made a number because later checks compare it strictly with AuctionStatus; sent
  // as text, it would match none of them.
  const detail = { ...sent, status: Number(sent.status ?? AuctionStatus.NotStart) };

  const isSold = detail.status === AuctionStatus.Finished;
  // Both questions run side by side, and each is asked only in the statuses where its answer
  // matters.
  const [deposit, outcome] = await Promise.all([
    isSold || detail.status === AuctionStatus.Starting ? checkDeposit(item.id) : NO_DEPOSIT,
    isSold && HelperUtils.isLogin() ? checkWinner(item.id) : undefined,
  ]);
  const car = recordIn<AuctionExtraInfo>(item.extraInfo);
  const dealers = givenList(detail.merchantImgList).flatMap(({ url }) => givenText(url) || []);
  // Pictures from the merchant come first; those of the car are used only if no merchant entry has
  // a usable url.
  const pictures = dealers.length > 0 ? dealers : picturesOf(car);
  return { activityId, detail, asOf, item, car, pictures, deposit, outcome };
}

export const countOnlooker = (activityId: Id) =>
  HttpClient.getOnce(addressOf(ApiEndpoints.ADD_AUCTION_LOOK, activityId));

/** Counts a look at the outcome; true for the first on this device. */
export async function isFirstLook({ customerId }: Outcome, itemId: Id): Promise<boolean> {
  // The key holds both user and item, so a second user of the device is told of his own result.
  const key = `AUCTIONKEY${customerId}${itemId}`;
  // Nothing stored, or a failed read, counts as no look yet: 0 saves 1 and returns true, and the
  // next time 1 saves 2 and returns false.
  const looks = await STORAGE.load<number>({ key }).catch(() => 0);
  // Not awaited, and a failed save is ignored: the worst result is that the user is told once
  // more.
  STORAGE.save({ key, data: looks + 1, expires: null }).catch(() => {});
  return !looks;
}
