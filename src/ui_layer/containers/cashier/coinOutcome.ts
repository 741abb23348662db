// No trade of coins names its recharge. So each tells of one alone: of the likeliest that was begun before it.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { rechargesOf } from "@app/services/order/lastRecharge";
import { amountOf } from "@globals";
import { SessionStore } from "@network/SessionStore";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import { unchanged } from "@platform/unchanged";
import type { OutcomeQuestion } from "./paymentOutcome";

export interface RechargeCashier {
  /** What the payment app has said, if anything. */
  readonly word: PaymentOutcome | undefined;
}

interface Recharge {
  order: CashierOrder;
  cashier: RechargeCashier;
  isSameUser: () => boolean;
  /** The last trade before it, once that is known. */
  earlier?: string | undefined;
  /** The trade that has told of it. */
  trade?: string;
}

/** The last one first. */
const recharges: Recharge[] = [];

/** He is handed over to the payment app. */
export async function beginRecharge(order: CashierOrder, cashier: RechargeCashier): Promise<void> {
  const known = recharges.find((one) => one.order === order);
  if (known) return void Object.assign(known, { cashier });
  const recharge: Recharge = { order, cashier, isSameUser: unchanged(SessionStore.session) };
  recharges.unshift(recharge);
  recharge.earlier = await order.earlierRecharge;
}

const LIKELY: readonly PaymentOutcome[] = ["unpaid", "unknown", "paid"];
const likelihoodOf = ({ cashier: { word = "unknown" } }: Recharge) => LIKELY.indexOf(word);

const count = (times: readonly string[], time: string) => times.filter((one) => one === time).length;

export const fromCoins: OutcomeQuestion = async (order) => {
  const earlier = await order.earlierRecharge;
  if (earlier === undefined) return "unknown";
  const lately = await rechargesOf(order.fee);
  const since = (trade: string) =>
    lately.slice(0, lately.includes(trade) ? lately.indexOf(trade) : undefined);
  const alike = recharges.filter(
    (one) => one.isSameUser() && amountOf(one.order.fee) === amountOf(order.fee),
  );
  if (alike.some((one) => one.order === order && one.trade)) return "paid";

  const told = alike.flatMap(({ trade = [] }) => trade);
  const trade = since(earlier).findLast((time) => count(lately, time) > count(told, time));
  if (!trade) return "unpaid";
  const [likeliest] = alike
    .filter((one) => !one.trade && one.earlier !== undefined && since(one.earlier).includes(trade))
    .sort((one, other) => likelihoodOf(other) - likelihoodOf(one));
  if (likeliest && likeliest.order !== order) return "unknown";
  if (likeliest) likeliest.trade = trade;
  return "paid";
};
