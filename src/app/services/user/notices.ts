import type { NoDetails } from "@network/events";

declare module "@platform/events" {
  interface EventPayloads {
    /** The user's record, favourites or cars have changed. */
    YJ_UPDATE_USER_INFO_NOTIFY: NoDetails | 1;
    /** The service counts fewer unread messages now. */
    messagesRead: NoDetails;
    /** The user has added a car: open lists of cars load again. */
    UPDATE_MY_FAVORITE_CAR_LIST_NOTIFY: NoDetails;
    /** The user has made another card the default one. */
    UPDATE_YEARCARD: NoDetails;
    /** A coupon was asked for, or an unpaid order has run out of time and gives its coupons back. */
    couponsChanged: undefined;
    /** Coins were bought. */
    YJ_YJB: NoDetails;
  }
}
