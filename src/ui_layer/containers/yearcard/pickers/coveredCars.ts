/*
 * Loads the brands and series that a card can be bought for. The year card asks for them step by
 * step, the sub card all at once.
 */
import type { Named, SubCardSeries, SubCardSupportedBrand } from "@components/yearcard/records";
import { type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { listOf } from "@network/read";

export const askForBrands = () => getList<Named>(ApiEndpoints.YEARCARDCARDBRANDS);

export const askForSeries = (carBrandId: Id) =>
  getList<Named>(addressOf(ApiEndpoints.YEARCARDSERIALSLIST, { carBrandId }));

export interface SubCardBrand extends Named {
  seriesVos: SubCardSeries[];
}

/** Both answers together, so that no brand is shown before its series are known. */
export async function askForSubCardBrands(): Promise<SubCardBrand[]> {
  // The requests run side by side, and if one fails the whole load fails.
  const [brands, supported] = await Promise.all([
    askForBrands(),
    getList<SubCardSupportedBrand>(ApiEndpoints.GETSUPPORTCARINFO),
  ]);
  // The first answer sets the brands and their order. A supported brand missing there is dropped,
  // and one without a match gets no series.
  return brands.map((brand) => ({
    ...brand,
    seriesVos: listOf(supported.find(({ brandId }) => sameId(brandId, brand.id))?.carSeriesModels),
  }));
}
