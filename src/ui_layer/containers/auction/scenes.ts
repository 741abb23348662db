import { inner, linked, ofUser, type ParamsOf } from "@globals";

/** Auctions. The deposit's and the winner's screens show their record as it stands, so no link may bring one. */
export const auctionScenes = {
  AuctionNewCarDetail: linked(() => import("./page/AuctionNewCarDetail")),
  BidDetailPage: linked(() => import("./bids/BidDetailPage")),
  AuctionServicePage: ofUser(inner(() => import("./deposit/AuctionServicePage"))),
  DepositSubmit: ofUser(inner(() => import("./deposit/DepositSubmit"))),
  MyAuction: linked(() => import("./mine/MyAuction")),
  SubmitOrder: ofUser(inner(() => import("./pickUp/SubmitOrder"))),
  AuctionResult: ofUser(inner(() => import("./pickUp/AuctionResult"))),
};

declare module "@app/globals/navigation" {
  interface SceneParams extends ParamsOf<typeof auctionScenes> {}
}
