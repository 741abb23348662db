// The records of an auction. Amounts are yuan.
import type { Id } from "@globals";

/** The scenes that a deposit and the pick-up form return to. */
export type AuctionCaller = "AuctionNewCarDetail" | "MyAuction";

export interface AuctionItem {
  /** The key of every bid, deposit and result. */
  id: Id;
  skuId?: Id;
  brandId?: Id;
  brandName?: string;
  startingPrice?: number;
  /** The step between two bids. */
  raiseLadder?: number;
  deposit?: number;
  /** 0: there is none. Its amount is never shown. */
  reservePrice?: number;
  vin?: string;
  /** An `AuctionExtraInfo` as JSON. */
  extraInfo?: string;
}

export interface AuctionExtraInfo {
  carName?: string;
  imgUrl?: string[];
  guidePrice?: number;
  attrs?: { exterior_color?: string; interior_color?: string };
}

/** What changes while an auction runs. */
export interface AuctionBidInfo {
  highestPrice?: number;
  lookerAmount?: number;
  /** The number of registered bidders. */
  depositAmount?: number;
  auctionOrderModel?: { orderId?: Id };
}

export interface AuctionDetail extends AuctionBidInfo {
  /** An `AuctionStatus`. */
  status?: number;
  name?: string;
  productId?: Id;
  merchantId?: Id;
  /** The number of bids. */
  bidAmount?: number;
  winPrice?: number;
  /** The balance after the deposit. */
  endPrice?: number;
  isGenEContract?: boolean;
  /** Seconds until the start, until the end, and for the winner to name his store. */
  dissurplusSec?: number;
  surplusSec?: number;
  endDate?: number;
  descImgList?: { url?: string }[];
  /** In place of the item's own pictures. */
  merchantImgList?: { url?: string }[];
  auctionItem?: AuctionItem;
}

export interface AuctionBid {
  mobile?: string;
  bidAmount?: number;
  createTime?: string;
}

export interface AuctionDepositCheck {
  /** 0 unpaid, 1 paid. */
  payStatus?: number;
  /** 4: the winner's order has been made. */
  status?: number;
  /** An `AuctionStatus`. */
  actStatus?: number;
  /** Of an earlier registration. */
  linkman?: string;
  mobile?: string;
}

/** A user's registration for an auction. */
export interface AuctionDeposit extends Omit<AuctionDepositCheck, "status"> {
  id: Id;
  itemId?: Id;
  auctionId?: Id;
  /** 0 unpaid, 1 bidding, 3 out, 2 and 4 won. */
  status?: number;
  isWinning?: boolean;
  orderId?: Id;
  deposit?: number;
  depositTime?: string;
  /** Seconds until the auction ends. */
  endDate?: number;
  startingPrice?: number;
  highestPrice?: number;
  /** The user's own highest bid. */
  bidAmount?: number;
  brandId?: Id;
  extraInfoVo?: AuctionExtraInfo;
}

export interface AuctionCarInfo {
  carImg?: string;
  carName?: string;
  extcol?: string;
  intcol?: string;
  brandId?: Id;
}
