// What the forms for a price and for a test drive choose from, and where they are sent.

import { byEngine, byYear, modelsOfSeries, seriesOfBrand } from "../content/carSeries";
import { type CarModel, carModelById } from "../data/carSales/cars";
import { dealerRecordOf, takeLead } from "../data/carSales/leads";
import { offerOfModel, quoteOf } from "../data/carSales/offers";
import { type City, cities, cityById, kilometres } from "../data/places/cities";
import { type Dealer, dealersIn } from "../data/places/dealers";
import { groupedBy } from "../lists";
import { priceText } from "../money";
import { type Handler, ok, type Routes, refuse } from "../types";

/** A province's id comes just before those of its cities. */
const provinces = groupedBy(cities, ({ province }) => province).map(([name, towns]) => ({
  id: Math.min(...towns.map(({ id }) => id)) - 1,
  name,
  towns,
}));

/**
 * The level tells the kinds of region apart: provinces are sent with 1, cities with 2.
 */
const cityRecordOf = ({ id, name }: City) => ({ id, name, level: 2 });

/**
 * The dealers of the city and brand in the query, shared by the handler for prices and the one for
 * test drives.
 */
const dealersAsked = (query: URLSearchParams): Dealer[] =>
  dealersIn(cityById(query.get("cityId")), query.get("brandId"));

/**
 * Without an offer for the model the quote is left out and `hasQuotedPrice` is false, while the
 * official price is still shown. With one, the quote depends on the dealer.
 */
function priceAt(dealer: Dealer, model: CarModel) {
  const offer = offerOfModel("floor", model.id);
  return {
    hasQuotedPrice: offer !== undefined,
    quotedPriceVo: offer && { barePriceStr: priceText(quoteOf(offer, dealer)) },
    officialPriceAmountStr: priceText(model.price),
  };
}

/** A model is also quoted by the seller that offers it online in the city. */
const dealers: Handler = ({ query }) => {
  const model = carModelById(query.get("carModelId"));
  // Without a known model there is nothing to quote, so the dealers go out without prices.
  if (!model) return ok(dealersAsked(query).map(dealerRecordOf));
  const seller = offerOfModel("floor", model.id)?.seller;
  // The online seller joins only if it serves the city asked for; with no offer or another city
  // the list stays empty. It is placed after the local dealers.
  const online = seller?.cities.some(({ id }) => id === Number(query.get("cityId"))) ? [seller] : [];
  return ok(
    [...dealersAsked(query), ...online].map((one) => ({ ...dealerRecordOf(one), ...priceAt(one, model) })),
  );
};

const nearestDealers: Handler = ({ query }) => {
  // The position comes as text, and the distances need numbers.
  const here = { longitude: Number(query.get("longitude")), latitude: Number(query.get("latitude")) };
  // Measures from the visitor to each dealer; a negative difference puts the nearer one first.
  const nearestFirst = dealersAsked(query).sort(
    (one, other) => kilometres(here, one) - kilometres(here, other),
  );
  return ok(nearestFirst.map(dealerRecordOf));
};

/** Only what is still sold can be driven. */
const modelsToDrive: Handler = ({ query }) => {
  // A model counts as still sold if it has an offer of the floor kind.
  const models = modelsOfSeries(query.get("serialId")).filter(({ id }) => offerOfModel("floor", id));
  const rowOf = ({ id, name, gearbox, price }: CarModel) => ({
    id,
    name,
    gearbox,
    officialPrice: priceText(price),
  });
  // The inner level of the answer: engines, each with the rows of its trims.
  const groupsOf = (ofYear: CarModel[]) =>
    Object.fromEntries(byEngine(ofYear).map(([engine, trims]) => [engine, trims.map(rowOf)]));
  // Nests year, engine and trims, as in 2024款, then 1.5T, then the rows. The suffix also keeps the
  // years in the order of `byYear`: JavaScript would sort plain numeric keys upwards.
  return ok(Object.fromEntries(byYear(models).map(([year, ofYear]) => [`${year}款`, groupsOf(ofYear)])));
};

/**
 * `takeLead` reports a problem as text, so undefined is the good case here.
 */
const answerTo = (refusal: string | undefined) =>
  refusal ? refuse("NO_LEAD", refusal) : ok(true, "操作成功");

/**
 * A request for a price may name one dealer or several: wrapping and flattening turns both into a
 * plain list, while a test drive names one. The cities for test drives are narrowed to those
 * marked for new cars, and a province left without any is dropped. `towns` is taken out of each
 * province there, so that only the chosen children are sent.
 */
export const routes: Routes = {
  "GET /ncar-flagship-mapp/regionApi/getProvince": () =>
    ok(provinces.map(({ id, name }) => ({ id, name, level: 1 }))),
  "GET /ncar-flagship-mapp/regionApi/getCity": ({ query }) =>
    ok(provinces.find(({ id }) => id === Number(query.get("provinceId")))?.towns.map(cityRecordOf) ?? []),
  "GET /ncar-flagship-mapp/regionApi/getMerchant": dealers,
  "POST /ncar-flagship-mapp/merchantApi/save": ({ body, user }) =>
    answerTo(takeLead("price", body, [body.merchantIds].flat(), user)),

  "GET /ncar-flagship-mapp/driveApi/getCityList": () =>
    ok({
      cityVos: provinces
        .map(({ towns, ...province }) => ({
          ...province,
          children: towns.filter(({ isNewCar }) => isNewCar).map(cityRecordOf),
        }))
        .filter(({ children }) => children.length > 0),
    }),
  "GET /ncar-flagship-mapp/driveApi/getMerchant": nearestDealers,
  "GET /ncar-flagship-mapp/driveApi/getCarSerial": ({ query }) =>
    ok(
      seriesOfBrand(query.get("id")).map(({ carSerialId, carSerialName, brandName }) => ({
        id: carSerialId,
        name: carSerialName,
        brandName,
      })),
    ),
  "GET /ncar-flagship-mapp/driveApi/getCarModel": modelsToDrive,
  "POST /ncar-flagship-mapp/driveApi/addSubscribeDrive": ({ body, user }) =>
    answerTo(takeLead("testDrive", body, [body.merchantId], user)),
};
