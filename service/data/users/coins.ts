// The one book of the app's coins. A balance is nothing but the sum of its trades.
import { HOUR, now, timeText } from "../../clock";
import { ofEachUser, type User } from "../../state";
import { DEMO_PURCHASES } from "../lotteries/demo";

const TradeType = { recharge: 101, refund: 102, bonus: 201, spending: 301 } as const;

interface Trade {
  tradeType: number;
  /** Below 0 the coins went. */
  coins: number;
  at: number;
}

function demoTrades(): Trade[] {
  const past = (hoursAgo: number, tradeType: number, coins: number) => ({
    tradeType,
    coins,
    at: now() - hoursAgo * HOUR,
  });
  return [
    past(70.4, TradeType.recharge, 200),
    past(70.4, TradeType.bonus, 40),
    past(41.7, TradeType.refund, 6),
    past(3.2, TradeType.recharge, 100),
    past(3.2, TradeType.bonus, 20),
    ...DEMO_PURCHASES.map(({ hoursAgo, count }) => past(hoursAgo, TradeType.spending, -count)),
  ].sort((one, other) => one.at - other.at);
}

const trades = ofEachUser<Trade[]>(demoTrades, () => []);

export const balanceOf = (user: User): number => trades.get(user).reduce((sum, { coins }) => sum + coins, 0);

/** Newest first, as the app is told them. */
export const tradesOf = (user: User) =>
  trades
    .get(user)
    .toReversed()
    .map(({ tradeType, coins, at }) => ({
      tradeType,
      amount: Math.abs(coins),
      countType: coins > 0 ? 1 : 0,
      tradeTime: timeText(at),
    }));

/** False, and nothing is taken, when the balance is too small. */
export function spendCoins(user: User, coins: number): boolean {
  if (coins > balanceOf(user)) return false;
  trades.get(user).push({ tradeType: TradeType.spending, coins: -coins, at: now() });
  return true;
}

/** For a recharge that has been paid. */
export function addCoins(user: User, coins: number): void {
  trades.get(user).push({ tradeType: TradeType.recharge, coins, at: now() });
}
