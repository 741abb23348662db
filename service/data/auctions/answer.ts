// An auction as the app is told it.
import type {
  AuctionBid,
  AuctionDeposit,
  AuctionDetail,
  AuctionExtraInfo,
} from "@containers/auction/auction";
import { secondsUntil, timeText } from "../../clock";
import { maskedMobile } from "../../masks";
import type { Sale } from "../carSales/offersOnSale";
import { picturesOf } from "../carSales/products";
import {
  auctionOf,
  type Bid,
  bidsOf,
  claimEndOf,
  type Entry,
  itemIdOf,
  reserveOf,
  stepOf,
  winningBidOf,
} from "./auctions";

/**
 * Zero stands both for a sale that has not begun and for one that is over, so the state must be
 * read alongside it.
 */
const surplusOf = (sale: Sale): number => (sale.state === "running" ? secondsUntil(sale.endsAt) : 0);

const extraInfoOf = ({ model, sku }: Sale): AuctionExtraInfo => ({
  carName: model.name,
  imgUrl: picturesOf(model, sku),
  guidePrice: model.price,
  attrs: { exterior_color: sku.exterior, interior_color: sku.interior },
});

/**
 * Reading is not passive: auctionOf first lets in the other bidders' bids that have fallen due.
 * Before the first bid, highestPrice is the starting price.
 */
export function liveInfoOf(sale: Sale) {
  const { highestPrice, onlookers, entrants } = auctionOf(sale);
  return { highestPrice, lookerAmount: onlookers, depositAmount: entrants };
}

/**
 * While the auction runs, or when the car stays unsold, winPrice is undefined, and the && passes
 * that on to endPrice. A car won at 150,000 with a deposit of 2,000 leaves 148,000 to pay.
 */
export function detailOf(sale: Sale): AuctionDetail {
  const { model, sku, price, deposit, activityId } = sale;
  const { status, bids } = auctionOf(sale);
  const winPrice = winningBidOf(sale)?.amount;
  return {
    ...liveInfoOf(sale),
    status,
    bidAmount: bids,
    winPrice,
    endPrice: winPrice && winPrice - deposit,
    name: `${model.name} ${sku.exterior}`,
    productId: sale.id,
    merchantId: sale.seller.id,
    isGenEContract: true,
    dissurplusSec: secondsUntil(sale.beginsAt),
    surplusSec: surplusOf(sale),
    endDate: secondsUntil(claimEndOf(sale)),
    descImgList: [],
    merchantImgList: [],
    auctionItem: {
      id: itemIdOf(sale),
      skuId: sku.id,
      brandId: model.brandId,
      brandName: model.brandName,
      startingPrice: price,
      raiseLadder: stepOf(sale),
      deposit,
      // Whoever knew the amount could bid just that.
      reservePrice: Math.sign(reserveOf(sale)),
      vin: `LDV${model.id}A${activityId}`,
      extraInfo: JSON.stringify(extraInfoOf(sale)),
    },
  };
}

/**
 * The slice drops the first five characters of the time, so it depends on how timeText lays out
 * its text.
 */
export const bidRowOf = ({ bidder: { mobile }, amount, at }: Bid): AuctionBid => ({
  mobile: maskedMobile(mobile),
  bidAmount: amount,
  createTime: timeText(at).slice(5),
});

/**
 * Each name takes the number at its own position, so the two lists must stay in step.
 */
const [UNPAID, BIDDING, WON, OUT, ORDERED] = [0, 1, 2, 3, 4];
const [PAID, PAID_BACK] = [1, 2];

/**
 * The checks run from the earliest stage to the last, and each relies on those above it. Without
 * an entry, linkman and mobile stay undefined.
 */
export function standingOf(sale: Sale, entry: Entry | undefined) {
  const actStatus = auctionOf(sale).status;
  const known = { actStatus, linkman: entry?.linkman, mobile: entry?.mobile, isWinning: false };
  if (!entry?.paid) return { ...known, status: UNPAID, payStatus: UNPAID };
  // A paid entry counts as bidding even before the start, and even if its user has not bid.
  if (sale.state !== "over") return { ...known, status: BIDDING, payStatus: PAID };
  // An unsold car has no winning bid, so the comparison with undefined puts every paid entrant
  // here, with the deposit paid back.
  if (winningBidOf(sale)?.bidder.id !== entry.userId) return { ...known, status: OUT, payStatus: PAID_BACK };
  return { ...known, status: entry.orderId ? ORDERED : WON, payStatus: PAID, isWinning: true };
}

/**
 * Bids are kept newest first, so find stops at the user's latest one and gives undefined if he
 * made none. Unlike in liveInfoOf, highestPrice is undefined too until someone bids.
 */
export const depositRowOf = (sale: Sale, entry: Entry): AuctionDeposit => ({
  ...standingOf(sale, entry),
  id: entry.id,
  itemId: itemIdOf(sale),
  auctionId: sale.activityId,
  orderId: entry.orderId,
  deposit: sale.deposit,
  depositTime: timeText(entry.at),
  endDate: surplusOf(sale),
  startingPrice: sale.price,
  highestPrice: bidsOf(sale)[0]?.amount,
  bidAmount: bidsOf(sale).find(({ bidder }) => bidder.id === entry.userId)?.amount,
  brandId: sale.model.brandId,
  extraInfoVo: extraInfoOf(sale),
});
