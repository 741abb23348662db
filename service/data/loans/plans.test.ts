/*
 * Tries one price at every down payment and term, and pays each offered loan off month by month,
 * so that payment, interest and totals have to agree with each other.
 */
import { expect, it } from "vitest";
import { plansFor, RATES, YEARS } from "./plans";

it("every plan's payments clear its debt with its interest, and the cheapest stands first", () => {
  for (const [rate, years] of RATES.flatMap((rate) => YEARS.map((years) => [rate, years] as const))) {
    const plans = plansFor(159_800, rate, years);
    expect(plans.length === 0).toBe(rate === 20 && years === 5);
    expect(plans).toEqual(plans.toSorted((one, other) => one.monthlyPay - other.monthlyPay));
    for (const { downPayment, lent, monthlyPay, repayment, interest, yearlyInterest } of plans) {
      let debt = lent;
      for (let month = 0; month < years * 12; month += 1)
        debt = debt * (1 + yearlyInterest / 12) - monthlyPay;
      // Zero digits let the rest differ from nothing by less than half a yuan.
      expect(debt).toBeCloseTo(0, 0);
      expect(monthlyPay * years * 12).toBeCloseTo(repayment);
      expect(downPayment + repayment).toBeCloseTo(159_800 + interest);
    }
  }
});
