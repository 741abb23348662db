// The demo user's auctions: one in each state of his list.
import { MINUTE, now } from "../../clock";
import { remembered, state } from "../../state";
import type { Sale } from "../carSales/offersOnSale";
import { demoOrderId } from "../orders/demo";
import { type Entry, enter, placeBid } from "./auctions";
import { auctionAt, orderedAuction, winningPriceOf } from "./order";

/**
 * Must run before anything reads these auctions up to the present, as bids are put at the front of
 * the ledger whatever their time. A "best" bid comes three minutes before the end, outside the two
 * that would prolong the sale.
 */
function join(sale: Sale, bids: "not" | "early" | "best", more: Partial<Entry> = {}): Entry | undefined {
  const [user] = state.users;
  if (!user) return undefined;
  const at = Math.min(sale.beginsAt + 12 * MINUTE, now() - 5 * MINUTE);
  if (bids === "early") placeBid(sale, user, undefined, at + 3 * MINUTE);
  if (bids === "best") placeBid(sale, user, winningPriceOf(sale), sale.endsAt - 3 * MINUTE);
  return enter(sale, {
    userId: user.id,
    linkman: "陈伟",
    mobile: user.mobile,
    at,
    paid: bids !== "not",
    ...more,
  });
}

// Place 3 serves twice: its previous round was won and ordered, its present one awaits the
// deposit.
remembered(() => ({
  ordered: join(orderedAuction(), "best", { orderId: demoOrderId("wonCar") }),
  lost: join(auctionAt(2, 1), "early"),
  bidding: join(auctionAt(4), "early"),
  closed: join(auctionAt(13), "not"),
  unpaid: join(auctionAt(3), "not"),
  won: join(auctionAt(12), "best", { claimUntil: now() + 20 * 60 * MINUTE }),
  early: join(auctionAt(8), "not"),
}));
