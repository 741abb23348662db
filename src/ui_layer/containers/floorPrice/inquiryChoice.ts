import type { NewCarOrderDraft } from "@components/booking/draft";
import { type BuyOptionsParams, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeFloorPrice } from "@components/buyOptions/BuyType";
import { type ColorIndexes, colorsAt, pictureAt } from "@components/buyOptions/colors";
import { inquiryTermsOf } from "@components/buyOptions/inquiry";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { NO_CITY, type Place } from "@components/buyOptions/places";
import { givenList } from "@globals";
import { textsOf } from "@network/read";

/** Colours are kept by their places, so that their names are always those of the car shown. */
export interface InquiryChoice extends ColorIndexes, Partial<Place> {
  selectPayIndex: number;
}

export const FIRST_CHOICE: InquiryChoice = {
  exteriorColorIndex: 0,
  interiorsColorIndex: 0,
  selectPayIndex: 0,
};

/** How the options sheet is opened. A list that was left out would be its sample. */
export function optionsOf(car: NewCarProduct, choice: InquiryChoice): BuyOptionsParams {
  const buytype = buyTypeFloorPrice;
  const [imageUrl] = textsOf(car.images);
  return {
    buytype,
    carInfo: {
      buytype,
      priceStr: priceStrOf(car.ecPrice),
      imageUrl,
      name: car.name,
      brandId: car.carBrand?.id,
    },
    ...choice,
    currentCityId: choice.currentCityId ?? NO_CITY,
    specifications: givenList(car.specifications),
    skus: givenList(car.skus),
    province: givenList(car.province),
    merchantId: car.merchant?.merchantId,
    // Unknown is not free.
    price: car.firstInquiryPrice ?? "--",
    myFreeInquiryChance: car.myFreeInquiryChance,
  };
}

/** What the inquiry form is handed. */
export function draftOf(car: NewCarProduct, choice: InquiryChoice): NewCarOrderDraft {
  const { exterior, interior } = colorsAt(car, choice);
  return {
    name: car.name,
    image: pictureAt(car, choice),
    city: choice.currentCity,
    cityId: choice.currentCityId,
    selectCarColor: exterior?.displayName,
    selectCarPrColor: interior?.displayName,
    buyTpye: choice.selectPayIndex,
    productId: car.productId,
    ...inquiryTermsOf(car),
  };
}
