import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import { type ColorIndexes, skuAt } from "@components/buyOptions/colors";
import type { NewCarProduct, NewCarSku } from "@components/buyOptions/NewCarProduct";
import { currentCityName, givenList } from "@globals";
import { FIRST_COLORS } from "./fixedGoods";

type Reported = Pick<BuyOptionsSelection, "selectPayIndex" | "shop" | "currentCity" | "currentCityId">;

/** What the buyer has chosen, under the names that the options sheet gives it. */
export interface Choices extends Reported, ColorIndexes {
  /** False until the sheet has been open. */
  reported: boolean;
  /** The offer's own name for the city. */
  offerCity: string;
  /** Whose pictures show: a pair that isn't sold leaves those of the last one. */
  shownSku: NewCarSku | undefined;
}

export function firstChoices(carData: NewCarProduct): Choices {
  const cities = givenList(carData.cities);
  return {
    ...FIRST_COLORS,
    selectPayIndex: 0,
    reported: false,
    offerCity: (cities.find(({ name }) => name === currentCityName) ?? cities[0])?.name ?? "",
    shownSku: givenList(carData.skus)[0],
  };
}

/** What a report leaves out stays as it was: the sheet's first one names no store and no city. */
export function afterReport(carData: NewCarProduct, before: Choices, report: BuyOptionsSelection): Choices {
  const {
    exteriorColorIndex = before.exteriorColorIndex,
    interiorsColorIndex = before.interiorsColorIndex,
    currentCity = before.currentCity,
    currentCityId = before.currentCityId,
    shop = before.shop,
    selectPayIndex,
  } = report;
  const colors = { exteriorColorIndex, interiorsColorIndex };
  return {
    ...colors,
    currentCity,
    currentCityId,
    shop,
    selectPayIndex,
    reported: true,
    offerCity: givenList(carData.cities).find(({ id }) => id === currentCityId)?.name ?? before.offerCity,
    shownSku: skuAt(carData, colors) ?? before.shownSku,
  };
}
