/*
 * Fits the loan service to the shapes of the car search. Its budgets and brands become the menus
 * of the search screen, and its car series become rows of the result list. The menus and the
 * request share `ORDERS`, so a place in the menu is also a place in the request's lookup.
 */
import {
  askForLoanCars,
  askForLoanOptions,
  type LoanCarIds,
  type LoanCarSeries,
} from "@components/loan/loanCars";
import type { NewCarSearchRow } from "@components/newCar/salesModels";
import { BRAND_SECTION } from "@components/newCar/searchConditions";
import { listOf } from "@network/read";
import { type CarQuery, PAGE_SIZE, type SearchMenus } from "./carQuery";

export type LoanRow = NewCarSearchRow & LoanCarIds;

const ORDERS = [
  { id: "", value: "默认排序" },
  { id: 0, value: "从低到高" },
  { id: 1, value: "从高到低" },
];

export async function askForLoanMenus(): Promise<SearchMenus> {
  const { budgets, brands } = await askForLoanOptions();
  // A band's name serves as both id and label, while its other fields stay with it for the
  // request.
  return {
    orderBy: ORDERS,
    price: budgets.carPrice.map((band) => ({ ...band, id: band.name, value: band.name })),
    searchFiltrate: [{ id: BRAND_SECTION, name: "品牌", data: brands }],
  };
}

const rowOf = ({ carSetModels, imgUrl, carSerialName, ...ids }: LoanCarSeries): LoanRow => ({
  ...ids,
  image: imgUrl,
  name: carSerialName,
  carModels: listOf(carSetModels).map(({ name, officialPrice }) => ({
    officialPrice,
    goods: { saleName: name },
  })),
});

export async function searchLoans({ price, brandName, text, sortPlace }: CarQuery, page: number) {
  // Place 1 sends 0, place 0 sends "", and a place outside `ORDERS` sends undefined.
  const filter = { carPrice: price, brand: brandName, searchCode: text, sortOrder: ORDERS[sortPlace]?.id };
  const { rows } = await askForLoanCars(filter, page, PAGE_SIZE);
  return rows.map(rowOf);
}
