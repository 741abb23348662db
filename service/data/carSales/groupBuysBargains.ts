// What friends have bargained off a group's car. The shared link names no buyer, so each cut is for the whole group.

import { OrderType } from "@app/services/order/OrderModel";
import { remembered } from "../../state";
import type { Sale } from "./offersOnSale";
import type { CarSale } from "./orders";

export interface Cut {
  /** A user's id, or what a guest's browser calls itself. */
  visitor?: string;
  name: string;
  yuan: number;
}

const FRIENDS = ["阿杰", "小鹿", "老周", "Lily", "大鹏", "晴天", "木子", "果果", "阿May"];
/** The part of the group price that can be bargained off. */
const MOST = 0.03;

const cutsByActivity = remembered((): Record<number, Cut[]> => ({}));

const yuanOfCut = ({ place }: Sale, turn: number): number => 66 + ((place * 37 + turn * 53) % 123);

/** Oldest first. The friends of those who joined first have been there already. */
export function cutsOf(sale: Sale): Cut[] {
  if (sale.state === "coming") return [];
  cutsByActivity[sale.activityId] ??= FRIENDS.slice(0, 2 + ((sale.place * 5) % 8)).map((name, turn) => ({
    name,
    yuan: yuanOfCut(sale, turn),
  }));
  return cutsByActivity[sale.activityId] ?? [];
}

export const bargainedOff = (sale: Sale): number => cutsOf(sale).reduce((sum, { yuan }) => sum + yuan, 0);

export const mostOff = ({ price }: Sale): number => Math.round((price * MOST) / 100) * 100;

/** Nothing once the price is at its lowest. */
export function makeCut(sale: Sale, visitor: string, name: string): Cut | undefined {
  const cuts = cutsOf(sale);
  const yuan = Math.min(yuanOfCut(sale, cuts.length), mostOff(sale) - bargainedOff(sale));
  if (yuan <= 0) return undefined;
  cuts.push({ visitor, name, yuan });
  return cuts.at(-1);
}

/** The group's car as it is ordered now. A loan is reckoned on the price before bargaining. */
export const groupCarOf = (sale: Sale, onLoan = false): CarSale => ({
  type: OrderType.NEW_CAR_GROUP_BUY,
  offer: { ...sale, price: onLoan ? sale.price : sale.price - bargainedOff(sale) },
  sku: sale.sku,
  activityModel: { id: sale.activityId, applyId: sale.activityId },
});
