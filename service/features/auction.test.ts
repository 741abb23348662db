/*
 * Checks bidding and claiming, partly through the HTTP client and partly on the auction data
 * itself. Each test takes an auction in the state it needs, and those about the end of bidding or
 * claiming move the clock ahead first.
 */
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { auctionThat } from "@test/features/auctions";
import { signInDemoUser } from "@test/signIn";
import { expect, it } from "vitest";
import { MINUTE, moveAhead, now } from "../clock";
import {
  auctionById,
  auctionOf,
  bidsOf,
  itemIdOf,
  leastBidOf,
  limitOf,
  placeBid,
  stepOf,
} from "../data/auctions/auctions";
import { auctionAt } from "../data/auctions/order";

const BIDDER = { id: "30001", mobile: "13700001111" };

it.each([
  ["heOwesFor", 0, "请先交纳保证金"],
  ["heBidsIn", 1, "请按加价幅度出价"],
  ["heBidsIn", -1, "出价不能低于"],
  ["isComing", 0, "竞拍尚未开始"],
  ["heWon", 0, "竞拍已结束"],
] as const)("a bid in an auction that %s, %i off the least, is refused", async (which, off, why) => {
  signInDemoUser();
  const sale = auctionThat[which]();
  // The offset picks the check that fails: 1 above the least bid breaks the step, 1 below it
  // misses the minimum.
  const bid = { itemId: itemIdOf(sale), bidAmount: leastBidOf(sale) + off };
  expect(await HttpClient.post(ApiEndpoints.BID_ADD, bid)).toMatchObject({
    success: false,
    data: expect.stringContaining(why),
  });
});

it("the others answer up to their limit, and only a late bid moves the end", () => {
  const sale = auctionThat.endsSoon();
  // Stopping one step short of the limit leaves the others room for exactly one more answer.
  placeBid(sale, BIDDER, limitOf(sale) - stepOf(sale));
  moveAhead(sale.endsAt - now() - MINUTE);
  expect(bidsOf(sale)[0]?.amount).toBe(limitOf(sale));
  placeBid(sale, BIDDER);
  // Ten minutes on from one minute before the old end is nine minutes past it, so the auction is
  // over even with its five added minutes.
  moveAhead(10 * MINUTE);
  expect(auctionById(sale.activityId)?.endsAt).toBe(sale.endsAt + 5 * MINUTE);
  expect(bidsOf(sale)[0]?.bidder).toEqual(BIDDER);
});

it("no onlooker is lost when a late bid moves the end", () => {
  moveAhead(auctionThat.endsSoon().endsAt - now() - MINUTE);
  const onlookers = () => auctionOf(auctionThat.endsSoon()).onlookers;
  const before = onlookers();
  placeBid(auctionThat.endsSoon(), BIDDER);
  // The count is read anew on both sides of the bid, because the bid changes the auction's end.
  expect(onlookers()).toBeGreaterThanOrEqual(before);
});

it("a car stays unsold below its reserve price", () => {
  expect(auctionOf(auctionAt(1, 1))).toMatchObject({ status: 3, bids: 22 });
});

it.each([
  ["heLost", "您未拍得该车"],
  ["heWon", "已超过填写提车信息的时间"],
] as const)("a day later no order is made of an auction that %s", async (which, msg) => {
  const auctionId = auctionThat[which]().activityId;
  // A full day puts the winner past his claim time, while the loser is refused for not having won.
  moveAhead(24 * 60 * MINUTE);
  signInDemoUser();
  expect(await HttpClient.post(ApiEndpoints.BID_SUBMIT, { auctionId })).toMatchObject({
    success: false,
    msg,
  });
});
