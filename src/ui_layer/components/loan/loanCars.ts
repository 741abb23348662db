// The finance service's search for cars: the loan finder and the new-car search in loan mode ask it.
import { type Amount, type Id, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";

/** A range to choose. Its bounds go back as they came; a term has a name only. */
export interface LoanBudgetOption {
  name: string;
  priceStart?: Amount;
  priceEnd?: Amount;
}

export type LoanBudgetLists = Record<"carPrice" | "firstPay" | "monthPay" | "periods", LoanBudgetOption[]>;

export interface LoanBrand {
  id: number;
  name?: string;
  logoAddress?: string;
}

type SentOptions = { [List in keyof LoanBudgetLists]?: SentList<LoanBudgetOption> } & {
  carBrands?: SentList<LoanBrand>;
};

/** With the logo under the name that lists of brands show. */
export const shownBrands = (brands: SentList<LoanBrand>) =>
  listOf(brands).map((brand) => ({ ...brand, logoUrl: brand.logoAddress }));

export async function askForLoanOptions() {
  const sent = recordOf(dataOf(await HttpClient.ask<SentOptions>(ApiEndpoints.LOAN_SEARCH_OPTIONS, {})));
  const budgets: LoanBudgetLists = {
    carPrice: listOf(sent.carPrice),
    firstPay: listOf(sent.firstPay),
    monthPay: listOf(sent.monthPay),
    periods: listOf(sent.periods),
  };
  return { budgets, brands: shownBrands(sent.carBrands) };
}

type Range = Omit<LoanBudgetOption, "name">;

export interface LoanCarFilter {
  brand?: string | undefined;
  carPrice?: Range | undefined;
  firstPay?: Range | undefined;
  monthPay?: Range | undefined;
  /** The number of instalments. */
  periodInt?: number | undefined;
  searchCode?: string | undefined;
  sortOrder?: Id | undefined;
}

/** Every field is sent every time. */
function queryOf({ carPrice, firstPay, monthPay, ...filter }: LoanCarFilter) {
  const { brand = "", periodInt = "", searchCode = "", sortOrder = "" } = filter;
  return {
    carPriceName: "",
    carPriceStart: carPrice?.priceStart ?? "",
    carPriceEnd: carPrice?.priceEnd ?? "",
    firstPayName: "",
    firstPayStart: firstPay?.priceStart ?? "",
    firstPayEnd: firstPay?.priceEnd ?? "",
    monthPayName: "",
    monthPayStart: monthPay?.priceStart ?? "",
    monthPayEnd: monthPay?.priceEnd ?? "",
    periodName: "",
    periodInt,
    level: "",
    brand,
    searchCode,
    sortOrder,
  };
}

export interface LoanCarIds {
  /** The model that the calculator opens with. */
  carSetId?: Id | undefined;
  carSerialId?: Id | undefined;
  carBrandId?: Id | undefined;
  productId?: Id | undefined;
}

export interface LoanCarSeries extends LoanCarIds {
  carSerialName?: string;
  imgUrl?: string;
  displacement?: string[];
  refePrice?: string;
  carSetModels?: SentList<{ name?: string; officialPrice?: Amount }>;
}

interface FoundCars {
  result?: SentList<LoanCarSeries>;
  total?: number;
}

export async function askForLoanCars(filter: LoanCarFilter, pageNumber: number, pageSize: number) {
  const query = { ...queryOf(filter), pageNumber, pageSize };
  const found = dataOf(await HttpClient.ask<FoundCars | undefined>(ApiEndpoints.LOAN_SEARCH, query));
  return { rows: listOf(found?.result), total: Number(found?.total) || 0 };
}

export const openLoanCar = ({ carSetId, carSerialId, carBrandId, productId }: LoanCarIds) =>
  openScene("CommonLoanPage", { carModelId: carSetId, carSerialId, carBrandId, productId });
