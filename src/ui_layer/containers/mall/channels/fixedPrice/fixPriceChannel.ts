/*
 * Asks for the fixed-price channel and describes its answer. windowCarOf turns one car of that
 * answer into the WindowCar the cards draw, with its link wrapped in an open action.
 */
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { askChannel } from "@components/newCar/channel/askChannel";
import type { ChannelBanner } from "@components/newCar/channel/banners";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { SentList } from "@network/read";
import type { WindowCar } from "./FixPriceCards";

export interface FixPriceGoods {
  /** Words between blanks, the brand and the series first. */
  name?: string;
  /** Year, engine, trim. */
  exta?: string;
  image?: string;
  /** The fixed price and the guide price, in units of ten thousand yuan. */
  fixedPriceStr?: string;
  suggestPriceStr?: string;
  saleStockRemainNum?: number;
  linkObj?: JumpRecord;
}

export interface FixPriceChannelData {
  topBanners?: SentList<ChannelBanner>;
  hotGoods?: SentList<FixPriceGoods>;
  secondBanners?: SentList<ChannelBanner>;
  selectedGoods?: SentList<FixPriceGoods>;
}

/**
 * Takes no arguments, so a page can hand it over as its ask function.
 */
export const askForFixedPrices = () => askChannel<FixPriceChannelData>(ApiEndpoints.CHANNEL_FIXBUY_NEW);

/**
 * Call this from an arrow function, as displayOf does: handed straight to map, it would get the
 * index as withGuide, which the types refuse. The caller decides on the guide price because hot
 * cars and picks follow different rules.
 */
export const windowCarOf = (goods: FixPriceGoods, withGuide = true): WindowCar => ({
  name: goods.name,
  note: goods.exta,
  image: goods.image,
  price: goods.fixedPriceStr,
  guide: withGuide ? goods.suggestPriceStr : undefined,
  left: goods.saleStockRemainNum,
  open: () => jumpTo(goods.linkObj),
});
