// Series and models, and what is on offer of them.

import { now } from "../clock";
import {
  colourListOf,
  modelsOfSeries,
  pictureSetOf,
  portraitsOf,
  serialDetailOf,
  seriesOfBrand,
} from "../content/carSeries";
import { type CarModel, carModelById } from "../data/carSales/cars";
import { groupBuyOf } from "../data/carSales/groupBuys";
import { type Offer, offerById, offerOfModel } from "../data/carSales/offers";
import { type Sale, salesOf } from "../data/carSales/offersOnSale";
import { descriptionOf } from "../data/carSales/products";
import { usualPlanOf } from "../data/loans/plans";
import { cityById } from "../data/places/cities";
import { type Handler, ok, type Routes, refuse } from "../types";

/** What the model page asks for when its caller names no car. */
const SAMPLE_PRODUCT = 6842;
/**
 * The sample id 6842 is swapped for offer 60102, whether it comes as text or as a number; other
 * ids are looked up as they are.
 */
const productById = (id: unknown) => offerById("floor", Number(id) === SAMPLE_PRODUCT ? 60102 : id);

/**
 * One code serves for cars, offers, loans and series alike, and the text tells which was missing.
 */
const noSuchCar = (why: string) => refuse("NO_CAR", why);

function sizesOf({ size, level }: CarModel) {
  // A size such as "4650×1820×1645" splits into three numbers in millimetres. The separator is the
  // multiplication sign, not the letter x. Missing parts count as 0.
  const [length = 0, width = 0, height = 0] = size.split("×").map(Number);
  // The measures go out as text with their unit beside them.
  const measure = (millimetres: number) => ({ attr: String(millimetres), unit: "mm" });
  return {
    chezhang: measure(length),
    chekuan: measure(width),
    chegao: measure(height),
    zhouju: measure(Math.round(length * 0.12) * 5),
    zuixiaolidijianxi: measure(/SUV|皮卡/.test(level) ? 195 : 135),
  };
}

/**
 * The part that the model and product answers share; each handler spreads it first and adds its
 * own fields.
 */
const recordOf = (model: CarModel) => ({
  carBrand: { id: model.brandId, parentId: model.brandId, name: model.brandName, logo: model.brandImgUrl },
  carModel: {
    id: model.id,
    name: model.name,
    officialPriceAmount: model.price,
    carSerialId: model.carSerialId,
  },
  images: portraitsOf(model),
  exteriorColor: colourListOf(model),
  appearanceSize: sizesOf(model),
});

const model: Handler = ({ params }) => {
  const found = carModelById(params.id);
  if (!found) return noSuchCar("车型不存在");
  // A model without a floor offer is still answered, with hasProduct false and no productId.
  const productId = offerOfModel("floor", found.id)?.id;
  const carSerialGoupPictrueCount = pictureSetOf(found).size;
  return ok({
    ...recordOf(found),
    hasProduct: productId !== undefined,
    productId,
    carSerialGoupPictrueCount,
  });
};

const product: Handler = ({ params, query }) => {
  const offer = productById(params.id);
  if (!offer) return noSuchCar("该车型已下架");
  // An unknown city is refused just like one where new cars are not sold. The offer is checked
  // first, so a missing offer is reported before the city.
  if (!cityById(query.get("cityId"))?.isNewCar) return noSuchCar("该城市暂未开售此车型");
  const { model, seller } = offer;
  return ok({
    ...recordOf(model),
    name: model.name,
    carSerial: { id: model.carSerialId, name: model.carSerialName },
    guidePrice: model.price,
    merchantId: seller.id,
    productDescription: descriptionOf(model),
  });
};

/**
 * Answers with three lists, which may be empty, and never with a refusal: an unknown car or city
 * simply matches nothing.
 */
const activities: Handler = ({ params, query }) => {
  // Goes through productById so that the sample id works here as well. The flash, fixed and group
  // offers are then matched by this same id, so a car must carry one id across these kinds.
  const id = productById(params.id)?.id;
  // Cities are compared as objects, so a seller's list must hold the very records that cityById
  // returns. An unknown city is undefined and matches none.
  const isHere = (offer: Offer) =>
    offer.id === id && offer.seller.cities.some((city) => city === cityById(query.get("cityId")));
  // A sale in a state other than over is kept; the flash list therefore sends the start, the end
  // and the service's own time along with it.
  const isOpen = (sale: Sale) => isHere(sale) && sale.state !== "over";
  const termsOf = ({ price, activityId, sku }: Sale) => ({
    price,
    activityApplyId: activityId,
    skuId: sku.id,
  });
  // There is at most one fixed-price offer of a car, and it is wrapped as a list below because the
  // answer has lists throughout.
  const fixed = offerById("fixed", id);
  return ok({
    FLASH_SALE: salesOf("flash")
      .filter(isOpen)
      .map((sale) => ({
        ...termsOf(sale),
        activityId: sale.activityId,
        startTime: sale.beginsAt,
        endTime: sale.endsAt,
        now: now(),
      })),
    FIX_PRICE: (fixed && isHere(fixed) ? [fixed] : []).map(({ id, price, seller }) => ({
      goodsId: id,
      price,
      merchantId: seller.id,
      merchantName: seller.name,
    })),
    GROUP_BUY: salesOf("group")
      .filter(isOpen)
      .map((sale) => ({ ...termsOf(sale), ...groupSizeOf(sale) })),
  });
};

function groupSizeOf(sale: Sale) {
  const { size, joined } = groupBuyOf(sale);
  return { groupNumber: size, quantity: joined };
}

/**
 * The car is found among the floor offers first, then its id is looked up among the loan offers.
 * Missing in either place gives the same refusal. The plan counts in years and the answer in
 * months, so 3 years become a period of 36.
 */
const loan: Handler = ({ query }) => {
  const offer = offerById("loan", productById(query.get("productId"))?.id);
  if (!offer) return noSuchCar("暂无分期方案");
  const { price, years, rate, downPayment, lent, monthlyPay } = usualPlanOf(offer.price);
  return ok({
    price,
    period: years * 12,
    percent: rate,
    downPayment,
    loanLimitAmount: lent,
    oncePayment: monthlyPay,
  });
};

function seriesWithModels({ carSerialId, carSerialName, brandId, imageUrl }: CarModel) {
  // Models without a floor offer drop out here, because flatMap flattens the empty list away.
  const sold = modelsOfSeries(carSerialId).flatMap(({ id }) => offerOfModel("floor", id) ?? []);
  // The range is taken from the models' official prices, not from what the offers charge.
  const prices = sold.map(({ model }) => model.price);
  return {
    brandId,
    name: carSerialName,
    image: imageUrl,
    floorPrice: Math.min(...prices),
    cellingPrice: Math.max(...prices),
    carModels: sold.map(({ id, model }) => ({
      name: model.name,
      officialPrice: model.price,
      goods: { productId: id },
    })),
  };
}

export const routes: Routes = {
  "GET /ncar-flagship-mapp/carSerialApi/getCarSerialDetail": ({ query }) => {
    // Only the exact text "true" limits the detail to the latest year.
    const detail = serialDetailOf(query.get("carSerialId"), query.get("onlyGetLatestYear") === "true");
    return detail ? ok(detail) : noSuchCar("车系不存在");
  },
  "GET /ncar-flagship-mapp/imageApi/getImages": ({ query }) => {
    // The first model's pictures stand for the whole series. A series without models gives a size
    // of 0 instead of a refusal.
    const [first] = modelsOfSeries(query.get("carSerialId"));
    return ok(first ? pictureSetOf(first) : { size: 0 });
  },
  "GET /ncar-main-mapp/flagship-mapi/carModel/:id/all": model,
  "GET /ncar-main-mapp/flagship-mapi/product/:id/all": product,
  "GET /ncar-main-mapp/flagship-mapi/ncar/search/:id": activities,
  "GET /ncar-flagship-mapp/searchApi/getProductLoan": loan,
  "GET /ncar-flagship-mapp/searchApi/getCarSerials": ({ query }) =>
    ok(
      seriesOfBrand(query.get("brandId")).map(({ carSerialId, carSerialName, imageUrl }) => ({
        id: carSerialId,
        name: carSerialName,
        image: imageUrl,
      })),
    ),
  "GET /ncar-flagship-mapp/searchApi/getCarModels": ({ query }) => {
    // Without serialIds this is 0, and the filter below then lets the brand's whole list through.
    const wanted = Number(query.get("serialIds"));
    const series = seriesOfBrand(query.get("brandId"));
    return ok(series.filter(({ carSerialId }) => !wanted || carSerialId === wanted).map(seriesWithModels));
  },
};
