import { type Amount, type Id, settings } from "@globals";
import type { OrderDetail } from "./OrderDetail";
import { OrderType } from "./OrderModel";

/** What every paid road hands to the cashier, as its parameter `order`. */
export interface CashierOrder {
  /** An order, a sub-inquiry, an auction's lot or a pay request. */
  targetId: Id;
  /** Yuan, as the service has sent it. 0 needs no payment; a missing amount is an error, never 0. */
  fee: Amount;
  /** An `OrderType`, or a `CashierType`. Compare by value: "3" is 3. */
  type: Id;
  returnUrl?: string;
  /** Of goods: 9 leads to the coupon's detail afterwards, 10 to that of virtual goods. */
  shoppingType?: Id;
  /** The contact of an auction's deposit. */
  linkman?: string;
  mobile?: string;
  /** The address of a list of methods that is ready: no payment request is made. */
  payJsonUrl?: string;
  /** The scene that an auction's deposit returns to, and its auction. */
  from?: string;
  activityId?: Id;
  validTime?: string;
  /** Of coins: the `lastRecharge` before this one, if it could be had. */
  earlierRecharge?: Promise<string | undefined>;
  /** The number that an order shares with those that were placed together with it. */
  tradeCode?: string | undefined;
}

/** What the cashier takes money for under another code than an order's type. */
export const CashierType = { INQUIRY_DEPOSIT: 1, COIN_RECHARGE: 15, FLOOR_PRICE_ORDER: 101 } as const;

/** At the cashier 1 is an inquiry's deposit, so the order that follows from it goes by another code. */
export const cashierTypeOf = ({ type = 0 }: OrderDetail): number =>
  type === OrderType.NEW_CAR_FLOOR_PRICE ? CashierType.FLOOR_PRICE_ORDER : type;

/** Where a payment app sends the user back to: a host without scheme. */
export const returnUrl: string = settings.company.site;

export interface PayCompleteEvent {
  /** As the caller has handed it over. */
  order: CashierOrder;
  payStatus: PayStatus;
}

/** Whether it is paid, as far as anybody knows yet. */
export type PayStatus = boolean | "unknown";

declare module "@platform/events" {
  interface EventPayloads {
    /** A payment has ended, or nobody knows yet whether it has. */
    YJ_ORDER_CONFIRM_CONPLETE: PayCompleteEvent;
    /** An order was placed, cancelled, received, reviewed or deleted. */
    OrderDeviceEventKey: undefined;
  }
}
