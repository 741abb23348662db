/*
 * Reduces an auction's extra information to a picture, a name and two colours, with an empty text
 * for whatever is missing.
 */
import { addressesIn } from "@app/services/goods/pictures";
import { givenText } from "@globals";
import type { AuctionCarInfo, AuctionExtraInfo } from "./auction";

export const picturesOf = (info: AuctionExtraInfo | undefined): string[] => addressesIn(info?.imgUrl);

/**
 * Pictures passed in replace the information's own.
 */
export const carInfoOf = (
  info: AuctionExtraInfo | undefined,
  pictures = picturesOf(info),
): AuctionCarInfo => ({
  carImg: pictures[0] ?? "",
  carName: givenText(info?.carName) ?? "",
  extcol: givenText(info?.attrs?.exterior_color) ?? "",
  intcol: givenText(info?.attrs?.interior_color) ?? "",
});
