/*
 * Holds the rules by which the finder turns its parameters into choices and its choices into a
 * query. listsOf must run first, since firstChoices picks entries out of its result. filterOf
 * replaces the term by a number: "36期" becomes 36, while no term gives NaN and so undefined. The
 * other choices go into the query as they are.
 */
import type { LoanBudgetLists, LoanBudgetOption, LoanCarFilter } from "@components/loan/loanCars";
import { givenList, givenText } from "@globals";

export interface LoanFinderParams extends Partial<LoanBudgetLists> {
  /** Places in the lists above: the choices to start with. */
  clickItemCarPrice?: number;
  clickItemFirstPay?: number;
  clickItemMonthPay?: number;
  clickItemBrand?: string;
}

export const SORT_ORDERS = [
  { id: "", value: "默认排序" },
  { id: "0", value: "从低到高" },
  { id: "1", value: "从高到低" },
];

/** The cells of the filter bar. */
export type Cell = "sort" | "price" | "brand" | "more";

/** An entry of each list, or none for "不限". */
export type Choices = { [List in keyof LoanBudgetLists]?: LoanBudgetOption | undefined } & {
  brand?: string | undefined;
  sortOrder?: string;
};

/**
 * An entry without a name could not be told from the others on the screen.
 */
const named = (list: LoanBudgetOption[] | undefined) => givenList(list).filter(({ name }) => givenText(name));

export const listsOf = ({ carPrice, firstPay, monthPay, periods }: LoanFinderParams): LoanBudgetLists => ({
  carPrice: named(carPrice),
  firstPay: named(firstPay),
  monthPay: named(monthPay),
  periods: named(periods),
});

/**
 * A place past the end, such as 99, finds no entry and so sets no limit. The term and the sort
 * order are never preset.
 */
export function firstChoices(params: LoanFinderParams, lists: LoanBudgetLists): Choices {
  const at = (list: LoanBudgetOption[], place: unknown) => list[Number(givenText(place))];
  return {
    carPrice: at(lists.carPrice, params.clickItemCarPrice),
    firstPay: at(lists.firstPay, params.clickItemFirstPay),
    monthPay: at(lists.monthPay, params.clickItemMonthPay),
    brand: givenText(params.clickItemBrand),
  };
}

/**
 * The first match wins: with a brand and a car price, the brand is lit.
 */
export function firstLitCell({ brand, firstPay, monthPay, carPrice }: Choices): Cell {
  if (brand) return "brand";
  if (firstPay || monthPay) return "more";
  return carPrice ? "price" : "sort";
}

/** A term is told by its name only, such as "36期". */
export const filterOf = ({ periods, ...choices }: Choices): LoanCarFilter => ({
  ...choices,
  periodInt: Number.parseInt(String(periods?.name).replace("期", ""), 10) || undefined,
});

const BRAND_LENGTH = 4;
/**
 * "一个很长的品牌" has seven characters and becomes "一个很长..."; "全部品牌" has four and stays whole.
 */
export const brandText = (name: string): string =>
  name.length > BRAND_LENGTH ? `${name.slice(0, BRAND_LENGTH)}...` : name;
