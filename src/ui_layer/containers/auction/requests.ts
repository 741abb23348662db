// What several of the auction's screens ask for.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf, type Query } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import type { SentList } from "@network/read";
import type { AuctionBid, AuctionDeposit, AuctionDepositCheck } from "./auction";

export interface BidPage {
  /** The leading bid first. */
  result?: SentList<AuctionBid>;
  totalNum?: number;
}

/**
 * The item's id is part of the address and paging goes in the query. The answer may be undefined,
 * so callers have to allow for no page at all.
 */
export const askForBids = (itemId: Id, query: Query) =>
  HttpClient.get<BidPage | undefined>(addressOf(ApiEndpoints.BIDLIST, itemId, query));

/**
 * The whole answer may be null and the list may be missing, and neither is an error. Readers need
 * a guard for both, as `submitPickUp` has with `own?.deposits` inside `givenList`.
 */
export type OwnAuctions = { deposits?: SentList<AuctionDeposit> } | null;

/** Those that the user has registered for. */
export const askForOwnAuctions = (query: Query) =>
  HttpClient.get<OwnAuctions>(addressOf(ApiEndpoints.My_BID_ORDER_LIST, query));

export const askForDeposit = (itemId: Id | undefined) =>
  HttpClient.get<AuctionDepositCheck | null>(addressOf(ApiEndpoints.CHECK_DEPOSIT, { itemId }));

/**
 * Type and return address stand after the spread, so they win over whatever the order carries;
 * moved before it, a `returnUrl` of the caller's would get through. The boolean is the answer of
 * `openCashier`, handed on as it is.
 */
export const openDepositCashier = (order: Omit<CashierOrder, "type">): boolean =>
  openCashier({ ...order, type: String(OrderType.NEW_CAR_AUCTION), returnUrl: "" });
