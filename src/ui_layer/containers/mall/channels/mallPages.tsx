import SecKillNewCarChannel from "@components/seckill/SecKillNewCarChannel";
import { givenText } from "@globals";
import type { ComponentType } from "react";
import AuctionNewCarChannel from "./auction/AuctionNewCarChannel";
import FixPriceChannelPage from "./fixedPrice/FixPriceChannelPage";
import InquiryBasePriceChannel from "./floorPrice/InquiryBasePriceChannel";
import GroupChannelPage from "./groupBuy/GroupChannelPage";
import DuobaoChannelPage from "./lottery/DuobaoChannelPage";

export type NewCarChannelIndex = 1 | 2 | 3 | 4 | 5 | 6;

interface MallPage {
  /** `storedAs` is the key of the copy that it keeps on the device. */
  Page: ComponentType & { storedAs?: string };
  /** Counted whenever the page is chosen. */
  statistic?: number;
}

export const mallPages: Readonly<Record<NewCarChannelIndex, MallPage>> = {
  1: { Page: FixPriceChannelPage, statistic: 2 },
  2: { Page: SecKillNewCarChannel, statistic: 52 },
  3: { Page: InquiryBasePriceChannel, statistic: 19 },
  4: { Page: AuctionNewCarChannel },
  5: { Page: DuobaoChannelPage },
  6: { Page: GroupChannelPage, statistic: 72 },
};

const isPageIndex = (index: number): index is NewCarChannelIndex => index in mallPages;

/** What names no page means the first. */
export function pageIndexOf(given: unknown): NewCarChannelIndex {
  const index = Number.parseInt(givenText(given) ?? "", 10);
  return isPageIndex(index) ? index : 1;
}
