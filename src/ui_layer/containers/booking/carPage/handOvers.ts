// What the car's page hands to the options sheet, the booking and the loan plans.
import type { BookOrderParams, NewCarOrderDraft } from "@components/booking/draft";
import { DraftType } from "@components/booking/draft";
import { type BuyOptionsParams, priceStrOf } from "@components/buyOptions/BuyOptions";
import { buyTypeFixPrice, buyTypeFixPriceLoan } from "@components/buyOptions/BuyType";
import {
  type ColorIndexes,
  colorLists,
  colorsAt,
  indexesOfSku,
  picturesOfSku,
  skuAt,
} from "@components/buyOptions/colors";
import type { NewCarSku } from "@components/buyOptions/NewCarProduct";
import { NO_CITY } from "@components/buyOptions/places";
import { reducedBy } from "@globals";
import type { Choices } from "./choices";
import type { FixedGoods } from "./fixedGoods";

/**
 * Every choice still missing gets a definite value here: an empty list for specifications and
 * SKUs, NO_CITY for the city. The satisfies check keeps the exact type of the object, which
 * loanPlansOf spreads and then partly replaces.
 */
export const optionsOf = ({ carData, images, merchantId }: FixedGoods, choices: Choices) =>
  ({
    carInfo: {
      buytype: buyTypeFixPrice,
      isEcPrice: carData.fixedPrice === carData.ecPrice,
      priceStr: priceStrOf(carData.fixedPrice),
      imageUrl: images[0],
      name: carData.name,
      brandId: carData.carBrand.id,
    },
    buytype: buyTypeFixPrice,
    merchantId,
    selectPayIndex: choices.selectPayIndex,
    exteriorColorIndex: choices.exteriorColorIndex,
    interiorsColorIndex: choices.interiorsColorIndex,
    // Left out, they would make the sheet offer its sample.
    specifications: carData.specifications ?? [],
    skus: carData.skus ?? [],
    currentCityId: choices.currentCityId ?? NO_CITY,
    currentShop: choices.shop,
    price: carData.deposit,
  }) satisfies BuyOptionsParams;

/**
 * Shared by bookingOf and loanPlansOf, so both describe the car alike. Colour names and the SKU's
 * own picture are used only once choices.reported is set; until then the names are empty and the
 * image is the first of the goods, or an empty string.
 */
function draftOf({ carData, images, mid }: FixedGoods, choices: Choices, sku: NewCarSku): NewCarOrderDraft {
  // The indexes come from the SKU, not from the choices, so the names belong to the car that is
  // really booked.
  const { exterior, interior } = choices.reported ? colorsAt(carData, indexesOfSku(carData, sku)) : {};
  return {
    name: carData.name ?? "",
    image: (choices.reported && picturesOfSku(sku)[0]) || images[0] || "",
    cityId: choices.currentCityId ?? "",
    addressObj: choices.shop,
    merchantId: mid,
    totalPrice: carData.fixedPrice,
    orderPrice: carData.deposit,
    endPrice: reducedBy(carData.fixedPrice, carData.deposit),
    selectCarColor: exterior?.displayName ?? "",
    selectCarPrColor: interior?.displayName ?? "",
    isGenEContract: carData.isGenEContract,
  };
}

/**
 * The pay index doubles as buyTpye: 1 gives buyTpye 1 with isLoan true, while 0 gives isLoan
 * false.
 */
export const bookingOf = (goods: FixedGoods, choices: Choices, sku: NewCarSku): BookOrderParams => ({
  orderData: {
    ...draftOf(goods, choices, sku),
    city: choices.offerCity,
    buyTpye: choices.selectPayIndex,
    isLoan: choices.selectPayIndex === 1,
  },
  sku,
  goodsId: goods.goodsId,
  mid: goods.mid,
  skuId: sku.goodsSkuId,
  brandId: goods.carData.carBrand.id,
});

/** That of the chosen pair; else of the first pair that is sold. */
export function getSKUDataForLoan({ carData }: FixedGoods, chosen: ColorIndexes): NewCarSku | undefined {
  // With two exteriors and two interiors the order tried is the chosen pair, then 0/0, 0/1, 1/0
  // and 1/1. If none of them has a SKU, the result is undefined, so callers must handle a car
  // without one.
  const { exterior, interior } = colorLists(carData);
  const pairs = exterior.flatMap((_, exteriorColorIndex) =>
    interior.map((_, interiorsColorIndex) => ({ exteriorColorIndex, interiorsColorIndex })),
  );
  return [chosen, ...pairs].map((pair) => skuAt(carData, pair)).find(Boolean);
}

/**
 * The SKU is passed in apart from the choices because it may be another than the chosen pair's, as
 * when getSKUDataForLoan falls back to the first one sold.
 */
export function loanPlansOf(goods: FixedGoods, choices: Choices, sku: NewCarSku) {
  const { carData, goodsId } = goods;
  const draft = draftOf(goods, choices, sku);
  // Order matters in both spreads: the SKU's indexes must follow the choices to replace them, and
  // buytype must follow optionsOf to turn the fixed-price type into the loan one. In orderData,
  // prices that are not known become 0.
  return {
    ...optionsOf(goods, { ...choices, ...indexesOfSku(carData, sku) }),
    buytype: buyTypeFixPriceLoan,
    applyType: 1,
    carModelId: carData.carModel.id,
    carSerialId: carData.carSerial.id,
    carBrandId: carData.carBrand.id,
    brandId: carData.carBrand.id,
    productId: carData.productId,
    orderData: {
      ...draft,
      type: DraftType.LOAN,
      buyTpye: 1,
      isLoan: true,
      goodsId,
      goodsSkuId: sku.goodsSkuId,
      totalPrice: draft.totalPrice ?? 0,
      orderPrice: draft.orderPrice ?? 0,
    } satisfies NewCarOrderDraft,
  } as const;
}
