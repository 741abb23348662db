import { auctionAt, orderedAuction } from "@service/data/auctions/order";

/** Auctions by where the demo user stands in them on the first day. */
export const auctionThat = {
  endsSoon: () => auctionAt(0),
  heHasNotJoined: () => auctionAt(2),
  heOwesFor: () => auctionAt(3),
  heBidsIn: () => auctionAt(4),
  isComing: () => auctionAt(9),
  heWon: () => auctionAt(12),
  wentUnsold: () => auctionAt(13),
  heLost: () => auctionAt(2, 1),
  heOnlyWatched: () => auctionAt(4, 1),
  heOrdered: orderedAuction,
};
