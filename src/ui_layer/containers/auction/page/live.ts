// What the auction page asks for beside its load. A failure answers nothing: the next poll or load tries again.
import { SentOnce } from "@app/services/SentOnce";
import { amountOf, givenList, givenText, type Id, isRecord, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { type ApiEnvelope, isSuccess, TOKEN_REFUSED } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { Refusal } from "@network/read";
import type { AuctionBid, AuctionBidInfo } from "../auction";
import { askForBids, askForOwnAuctions, type OwnAuctions } from "../requests";

const SHOWN_BIDS = 4;

export interface LatestBids {
  rows: AuctionBid[];
  /** Of all bids. */
  count: number | undefined;
}

/** What needs a user is thrown: each further question would open the sign-in screen again. */
function dataIfAny<T>(answer: ApiEnvelope<T>): T | undefined {
  if (isSuccess(answer)) return answer.data;
  if (answer.code === TOKEN_REFUSED) throw new Refusal(answer);
  return undefined;
}
const ask = <T>(address: string) => HttpClient.get<T | null>(address).then(dataIfAny);

export const askForDescription = (productId: Id | undefined) =>
  ask<string>(addressOf(ApiEndpoints.PRODUCT_DESC, { productId: productId ?? "" })).then(givenText);

export const askForHighestPrice = (itemId: Id) =>
  ask<number>(addressOf(ApiEndpoints.HIGHEST_PRICE, { itemId })).then(amountOf);

export async function askForLatestBids(itemId: Id): Promise<LatestBids | undefined> {
  const page = await askForBids(itemId, { pageNumber: 1, pageSize: SHOWN_BIDS }).then(dataIfAny);
  return page
    ? { rows: givenList(page.result).slice(0, SHOWN_BIDS), count: amountOf(page.totalNum) }
    : undefined;
}

/** With `customerId` it names the winner's order. */
export async function askForBidInfo(itemId: Id, customerId?: Id): Promise<AuctionBidInfo | undefined> {
  const info = await ask<AuctionBidInfo>(
    addressOf(ApiEndpoints.REFRESH_BID_INFO, itemId, "info", { customerId }),
  );
  return isRecord(info) ? info : undefined;
}

const bids = new SentOnce<OwnAuctions, unknown>();

/** Whoever has been outbid since a lost answer must be free to go on. */
const isLeading = (own: OwnAuctions, itemId: Id, amount: number): boolean =>
  givenList(own?.deposits).some(
    ({ itemId: id, bidAmount = 0, highestPrice = 0 }) =>
      sameId(id, itemId) && Number(bidAmount) >= Math.max(amount, Number(highestPrice)),
  );

export async function sendBid(itemId: Id, bidAmount: number): Promise<{ taken: boolean; message: string }> {
  const answer = await bids.send(itemId, {
    look: () => askForOwnAuctions({ itemId }),
    // It is higher than all that he has bid.
    before: null,
    request: () => HttpClient.post(ApiEndpoints.BID_ADD, { itemId, bidAmount }),
    taken: (own) => isLeading(own, itemId, bidAmount) || undefined,
  });
  const taken = isSuccess(answer);
  const message = answer.notice ?? givenText(answer.data);
  return { taken, message: message || (taken ? "出价成功" : "出错了，请重试") };
}
