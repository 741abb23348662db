import type { Named, SubCardSeries, SubCardSupportedBrand } from "@components/yearcard/records";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";

const askForList = <T extends object>(address: string): Promise<T[]> =>
  HttpClient.get<SentList<T>>(address).then(dataOf).then(listOf);

export const askForBrands = () => askForList<Named>(ApiEndpoints.YEARCARDCARDBRANDS);

export const askForSeries = (carBrandId: Id) =>
  askForList<Named>(addressOf(ApiEndpoints.YEARCARDSERIALSLIST, { carBrandId }));

export interface SubCardBrand extends Named {
  seriesVos: SubCardSeries[];
}

/** Both answers together, so that no brand is shown before its series are known. */
export async function askForSubCardBrands(): Promise<SubCardBrand[]> {
  const [brands, supported] = await Promise.all([
    askForBrands(),
    askForList<SubCardSupportedBrand>(ApiEndpoints.GETSUPPORTCARINFO),
  ]);
  return brands.map((brand) => ({
    ...brand,
    seriesVos: listOf(supported.find(({ brandId }) => String(brandId) === String(brand.id))?.carSeriesModels),
  }));
}
