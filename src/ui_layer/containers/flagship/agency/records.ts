import type { Amount, Id } from "@globals";
import type { SentList } from "@network/read";

export interface Named {
  id?: Id | undefined;
  name?: string | undefined;
}

export interface AgencyFans {
  followersCount?: number;
  /** Whether the customer who asks follows the dealer. */
  attention?: boolean;
}

export interface AgencyCoupon {
  name?: string;
  code?: string;
  couponRuleModel?: { offerValue?: Amount };
  /** 2: valid for `days` from the claim; else between two dates. */
  dateType?: number;
  days?: number;
  startTime?: string;
  endTime?: string;
}

export interface AgencyCouponItem {
  /** This customer can still claim it. */
  available?: boolean;
  couponModel?: AgencyCoupon;
}

export interface AgencyAdvert {
  title?: string;
  /** JSON text of a record whose `imgsfirst1` is the picture's address. */
  imgsfirst?: string;
  /** The advert's web page. */
  extLink?: string;
}

export interface AgencyArticle extends AgencyAdvert {
  id?: Id;
  catName?: string;
  publishTime?: string;
  visits?: number;
  isadv?: boolean;
  isDeleted?: boolean;
}

/** Prices are yuan, here and below. */
export interface AgencyCarModelItem extends Named {
  officialPrice?: Amount;
  quotedPrice?: { barePrice?: Amount; promotionInfo?: string };
  /** Never sent: the picture of its series, which goes with it to the enquiry. */
  imageUrl?: string | undefined;
}

export interface AgencyCarSerialItem extends Named {
  image?: string;
  modelCount?: number;
  floorBarePrice?: Amount;
  /** Who builds it. An enquiry names it as the brand. */
  secondCarBrand?: Named;
  /** By the titles of their sections. */
  carModelMap?: Record<string, SentList<AgencyCarModelItem>>;
}

export interface AgencyOnlineBuyItem {
  /** Of the SKU. */
  id?: Id;
  name?: string;
  /** The word of its way to buy. */
  salesModel?: string;
  /** What it is sold for. */
  officialPrice?: Amount;
  goodsId?: Id;
  activityId?: Id;
  activityApplyId?: Id;
}
