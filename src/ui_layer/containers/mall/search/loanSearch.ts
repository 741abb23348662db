import type { NewCarSearchRow } from "@components/newCar/salesModels";
import { BRAND_SECTION } from "@components/newCar/searchConditions";
import type { Amount, Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, recordOf, type SentList } from "@network/read";
import { type CarQuery, PAGE_SIZE, type SearchMenus } from "./carQuery";

interface LoanIds {
  /** The model that the calculator opens with. */
  carSetId?: Id;
  carSerialId?: Id;
  carBrandId?: Id;
  productId?: Id;
}

export type LoanRow = NewCarSearchRow & LoanIds;

interface LoanEntry extends LoanIds {
  carSerialName?: string;
  imgUrl?: string;
  carSetModels?: SentList<{ name?: string; officialPrice?: Amount }>;
}

interface LoanOptions {
  carPrice?: SentList<{ name: string; priceStart?: Amount; priceEnd?: Amount }>;
  carBrands?: SentList<{ id: Id; name: string; logoAddress?: string }>;
}

const ORDERS = [
  { id: "", value: "默认排序" },
  { id: 0, value: "从低到高" },
  { id: 1, value: "从高到低" },
];

export async function askForLoanMenus(): Promise<SearchMenus> {
  const options = recordOf(dataOf(await HttpClient.post<LoanOptions>(ApiEndpoints.LOAN_SEARCH_OPTIONS, {})));
  const brands = listOf(options.carBrands).map((brand) => ({ ...brand, logoUrl: brand.logoAddress }));
  return {
    orderBy: ORDERS,
    price: listOf(options.carPrice).map((band) => ({ ...band, id: band.name, value: band.name })),
    searchFiltrate: [{ id: BRAND_SECTION, name: "品牌", data: brands }],
  };
}

const rowOf = ({ carSetModels, imgUrl, carSerialName, ...ids }: LoanEntry): LoanRow => ({
  ...ids,
  image: imgUrl,
  name: carSerialName,
  carModels: listOf(carSetModels).map(({ name, officialPrice }) => ({
    officialPrice,
    goods: { saleName: name },
  })),
});

export async function searchLoans(query: CarQuery, pageNumber: number): Promise<LoanRow[]> {
  const { price, brandName, text, sortPlace } = query;
  const answer = await HttpClient.post<{ result?: SentList<LoanEntry> } | null>(ApiEndpoints.LOAN_SEARCH, {
    ...{ carPriceName: "", carPriceStart: price.priceStart ?? "", carPriceEnd: price.priceEnd ?? "" },
    ...{ firstPayName: "", firstPayStart: "", firstPayEnd: "" },
    ...{ monthPayName: "", monthPayStart: "", monthPayEnd: "" },
    ...{ periodName: "", periodInt: "", level: "" },
    ...{ brand: brandName, searchCode: text, sortOrder: ORDERS[sortPlace]?.id ?? "" },
    ...{ pageNumber, pageSize: PAGE_SIZE },
  });
  return listOf(dataOf(answer)?.result).map(rowOf);
}
