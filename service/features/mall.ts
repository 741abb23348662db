/*
 * Answers the requests for the car sale channels, building the content anew on each call and
 * needing no sign-in. Some builders return the whole channel, while others return only its floors,
 * which are wrapped here in an object.
 */
import { fixedPriceChannel, fixedPriceFloors } from "../content/fixedPriceChannel";
import { floorPriceFloors } from "../content/floorPriceChannel";
import { auctionChannel, groupBuyChannel, lotteryChannel } from "../content/saleChannels";
import { ok, type Routes } from "../types";

export const routes: Routes = {
  "GET /ncar-main-mapp/fixedbuycar-mapi/fixedbuy/channel": () => ok(fixedPriceChannel()),
  "GET /common-main-mapp/ncar-channel-mapi/channel/fixbuy": () => ok({ floors: fixedPriceFloors() }),
  "GET /ncar-main-mapp/c2bchannel-mapi/channel": () => ok({ floors: floorPriceFloors() }),
  "GET /ncar-bid-mapp/bid-mapi/channel": () => ok(auctionChannel()),
  "GET /ncar-main-mapp/groupbuy-mapi/channel": () => ok(groupBuyChannel()),
  "GET /ncar-main-mapp/oneyuanbuy-mapi/channel": () => ok(lotteryChannel()),
};
