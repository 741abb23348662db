// What a car costs in the end: taxes and insurance on top of its price, and the interest of a loan.
import type { PriceCalcResult } from "@containers/booking/calculator/CostTabs";
import { sumOf, toCent } from "../../money";

const RATES = [20, 30, 40, 50];
const YEARS = [1, 2, 3, 5];
const YEARLY_INTEREST = 0.0475;
/** Yuan a year, up to so many litres. */
const VEHICLE_TAX = [
  [0, 0],
  [1, 180],
  [1.6, 360],
  [2, 420],
  [2.5, 720],
  [3, 1800],
] as const;

/** Equal monthly payments, after a down payment of `rate` per cent. */
export function instalmentsOf(price: number, rate: number, years: number, yearlyInterest = YEARLY_INTEREST) {
  const downPayment = toCent((price * rate) / 100);
  const lent = price - downPayment;
  const months = years * 12;
  const monthly = yearlyInterest / 12;
  const monthlyPay = toCent(monthly ? (lent * monthly) / (1 - (1 + monthly) ** -months) : lent / months);
  return { downPayment, monthlyPay, interest: Math.max(0, toCent(monthlyPay * months - lent)) };
}

/** An electric car has no displacement, and pays neither tax. */
export function costsOf(price: number, litres: number, seats: number): PriceCalcResult {
  const fees = {
    购置税: litres > 0 ? Math.round(price / 11.3) : 0,
    上牌费用: 500,
    车船使用税: VEHICLE_TAX.find(([most]) => litres <= most)?.[1] ?? 3000,
    交强险: seats < 6 ? 950 : 1100,
    商业保险: Math.round(1800 + price * 0.014),
  };
  const onTop = sumOf(Object.values(fees));
  const detail = { 裸车价: price, ...fees };
  const planOf = (rate: number, years: number) => {
    const { downPayment, monthlyPay, interest } = instalmentsOf(price, rate, years);
    return {
      totalPrice: sumOf([price, onTop, interest]),
      firstPay: sumOf([downPayment, onTop]),
      monthlyPay,
      interest,
      detail: { ...detail, 贷款利息: interest },
    };
  };
  return {
    full: { totalPrice: sumOf([price, onTop]), detail },
    loan: RATES.flatMap((rate) => YEARS.map((years) => planOf(rate, years))),
  };
}
