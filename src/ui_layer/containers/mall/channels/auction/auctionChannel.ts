/*
 * Turns the auction channel's answer into the lists a page draws. auctionsOf unwraps the answer
 * and keeps the auctions that isNotEnd lets through, and openAuction takes one item to its detail
 * scene. The card parts call isNotEnd too, so the filter and the cards agree on what counts as
 * ended.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import type { ChannelBanner } from "@components/newCar/channel/banners";
import { type Id, LogInfo, openScene, sameId } from "@globals";
import { listOf, recordOf, type SentList } from "@network/read";

export interface AuctionChannelItem {
  status?: number;
  name?: string;
  banners?: readonly { image?: string }[];
  bidAmount?: number;
  lookerAmount?: number;
  auctionItem?: { activityId?: Id; startingPriceStr?: string };
  guidePriceStr?: string;
  highestPriceStr?: string;
  winPriceStr?: string;
  /** Milliseconds since the epoch. */
  beginTimeStamp?: number;
  endTimeStamp?: number;
  beginTimeStr?: string;
}

const LISTS = ["hotGoods", "startGoods", "noticeGoods"] as const;
type Lists<L> = Record<(typeof LISTS)[number], L>;

export interface AuctionChannelData extends Partial<Lists<SentList<AuctionChannelItem>>> {
  banners?: SentList<ChannelBanner>;
}

interface Auctions extends Lists<AuctionChannelItem[]> {
  banners: ChannelBanner[];
}

export const isNotEnd = ({ status }: AuctionChannelItem): boolean =>
  sameId(status, AuctionStatus.NotStart) || sameId(status, AuctionStatus.Starting);

/** A list that can't be read stays empty, and so do those after it. */
export function auctionsOf(sent: AuctionChannelData | undefined): Auctions {
  const data = recordOf(sent);
  // The banners are read before the try, so an error there reaches the caller, while one in the
  // three goods lists is logged and swallowed.
  const auctions: Auctions = { banners: listOf(data.banners), hotGoods: [], startGoods: [], noticeGoods: [] };
  try {
    for (const list of LISTS) auctions[list] = listOf(data[list]).filter(isNotEnd);
  } catch (error) {
    LogInfo("过滤数据出错", error);
  }
  return auctions;
}

/**
 * The scene opens even when the item has no auctionItem; its activityId is then undefined.
 */
export function openAuction({ auctionItem }: AuctionChannelItem): void {
  openScene("AuctionNewCarDetail", { activityId: auctionItem?.activityId });
}
