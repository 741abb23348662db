import { readKept } from "@app/services/keptValues";
import { givenText } from "@globals";
import { later } from "@platform/view/later";
import type { ComponentType } from "react";
import FixPriceChannelPage from "./fixedPrice/FixPriceChannelPage";

export type NewCarChannelIndex = 1 | 2 | 3 | 4 | 5 | 6;

interface MallPage {
  Page: ComponentType;
  /** Brings the page's code, and into memory the copy that it keeps on the device: then it is there when chosen. */
  bring: () => Promise<unknown>;
  /** Counted whenever the page is chosen. */
  statistic?: number | undefined;
}

/** `storedAs` is the key of the copy. */
type StoredPage = ComponentType & { storedAs: string };

const further = (load: () => Promise<{ default: StoredPage }>, statistic?: number): MallPage => ({
  Page: later(load),
  bring: async () => readKept((await load()).default.storedAs),
  statistic,
});

export const mallPages: Readonly<Record<NewCarChannelIndex, MallPage>> = {
  1: { Page: FixPriceChannelPage, bring: () => readKept(FixPriceChannelPage.storedAs), statistic: 2 },
  2: further(() => import("@components/seckill/SecKillNewCarChannel"), 52),
  3: further(() => import("./floorPrice/InquiryBasePriceChannel"), 19),
  4: further(() => import("./auction/AuctionNewCarChannel")),
  5: further(() => import("./lottery/DuobaoChannelPage")),
  6: further(() => import("./groupBuy/GroupChannelPage"), 72),
};

const isPageIndex = (index: number): index is NewCarChannelIndex => index in mallPages;

/** What names no page means the first. */
export function pageIndexOf(given: unknown): NewCarChannelIndex {
  const index = Number.parseInt(givenText(given) ?? "", 10);
  return isPageIndex(index) ? index : 1;
}
