// The finance companies, and what each asks for a car at a down payment and a term.

import { sumOf } from "../../money";
import { serviceIcon } from "../../pictures";
import { instalmentsOf } from "../carSales/costs";
import { type Offer, offerById } from "../carSales/offers";

/** Down payments in per cent. */
export const RATES = [20, 30, 40, 50, 60];
export const YEARS = [1, 2, 3, 4, 5];
/** What a page opens on, and what adverts quote. */
export const USUAL = { rate: 30, years: 3 } as const;

export interface FinanceCompany {
  id: number;
  name: string;
  logo: string;
  /** Each has one product, with an id of its own. */
  planId: number;
  planName: string;
  slogan: string;
  phone: string;
  applicants: number;
  yearlyInterest: number;
  leastRate: number;
  mostYears: number;
}

/** Cheapest first. Nobody lends for five years at the lowest down payment. */
const TABLE = [
  [7, "明川汽车金融", "厂商贴息贷", "rosette-discount-check", "red", 0.03, 50, 2, "厂商贴息，利息最低"],
  [9, "云岭银行", "轻松车贷", "building-bank", "blue", 0.045, 30, 3, "银行直贷，无手续费"],
  [8, "惠泽银行", "安心长贷", "shield-check", "green", 0.048, 30, 5, "最长可分60期"],
  [10, "恒舟金融", "低首付贷", "sailboat", "night", 0.054, 20, 4, "首付低至两成"],
  [11, "快禾消费金融", "极速贷", "bolt", "orange", 0.066, 20, 3, ""],
] as const;

export const companies: FinanceCompany[] = TABLE.map(
  ([planId, name, planName, icon, ground, yearlyInterest, leastRate, mostYears, slogan]) => ({
    planId,
    name,
    planName,
    yearlyInterest,
    leastRate,
    mostYears,
    slogan,
    id: 500 + planId,
    logo: serviceIcon(icon, ground),
    phone: `400-800-${5500 + planId}`,
    applicants: 12_000 - planId * 917,
  }),
);

/** By its own id or its product's: the app names it by either. */
export const companyById = (id: unknown): FinanceCompany | undefined =>
  companies.find((company) => [company.id, company.planId].includes(Number(id)));

/** Amounts are yuan: `downPayment` and `repayment` make `price` and `interest`. */
export interface LoanPlan {
  company: FinanceCompany;
  price: number;
  /** The down payment in per cent. */
  rate: number;
  years: number;
  yearlyInterest: number;
  downPayment: number;
  lent: number;
  monthlyPay: number;
  /** All monthly payments together. */
  repayment: number;
  interest: number;
}

/** What the companies offer for these terms, cheapest first. */
export function plansFor(price: number, rate: number, years: number): LoanPlan[] {
  if (!(price > 0 && RATES.includes(rate) && YEARS.includes(years))) return [];
  return companies
    .filter(({ leastRate, mostYears }) => rate >= leastRate && years <= mostYears)
    .map((company) => {
      const { yearlyInterest } = company;
      const figures = instalmentsOf(price, rate, years, yearlyInterest);
      const lent = sumOf([price, -figures.downPayment]);
      const repayment = sumOf([lent, figures.interest]);
      return { company, price, rate, years, yearlyInterest, lent, repayment, ...figures };
    });
}

export function usualPlanOf(price: number): LoanPlan {
  const [plan] = plansFor(price, USUAL.rate, USUAL.years);
  if (!plan) throw new Error(`No loan for a price of ${price}`);
  return plan;
}

/** What the plan pages ask for when their caller names no car. */
const SAMPLE_PRODUCTS: Record<number, number> = { 7294: 60201, 3231: 60101 };

export const loanProductById = (id: unknown): Offer | undefined =>
  offerById("loan", SAMPLE_PRODUCTS[Number(id)] ?? id);
