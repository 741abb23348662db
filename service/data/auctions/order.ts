// The order of a won car.
import { OrderType } from "@app/services/order/OrderModel";
import { roundBefore, type Sale, saleAt } from "../carSales/offersOnSale";
import type { CarSale } from "../carSales/orders";
import { limitOf, stepOf } from "./auctions";

export const wonCarOf = (sale: Sale, price: number): CarSale => ({
  type: OrderType.NEW_CAR_AUCTION,
  offer: { ...sale, price },
  sku: sale.sku,
  activityModel: { id: sale.activityId },
});

/** The least that no other bidder answers. */
export const winningPriceOf = (sale: Sale): number => limitOf(sale) + stepOf(sale);

export function auctionAt(place: number, roundsAgo = 0): Sale {
  const present = saleAt("auction", place);
  const sale = present && roundBefore(present, roundsAgo);
  if (!sale) throw new Error(`no auction at place ${place}`);
  return sale;
}

/** The demo user has won it, and named his store. */
export const orderedAuction = (): Sale => auctionAt(3, 1);
