// A series as the catalogue tells it: its models, colours and pictures.
import type { CarSerialDetail, SerialModel } from "@app/services/newCar/carSerialDetail";
import { type CarModel, carModels, otherViewsOf, PAINT_NAMES, paintsOf } from "../data/carSales/cars";
import { offerOfModel } from "../data/carSales/offers";
import { posterOf } from "../drawing/posters";
import { groupedBy } from "../lists";
import { priceText } from "../money";
import { carPicture, paintOf } from "../pictures";

/** What screens ask for when their caller names no series. */
const SAMPLE_SERIES = [1, 463];

/** The latest year first, and in it the plainest trim. */
export function modelsOfSeries(id: unknown): CarModel[] {
  // Both 1 and 463 lead to series 301. Text ids work too, and what is no number matches nothing
  // and gives an empty list. The filter doesn't sort, so the promised order is that of carModels.
  const wanted = SAMPLE_SERIES.includes(Number(id)) ? 301 : Number(id);
  return carModels.filter(({ carSerialId }) => carSerialId === wanted);
}

/** The plainest new model of each series of a brand. */
export const seriesOfBrand = (id: unknown): CarModel[] =>
  carModels.filter((model) => model.brandId === Number(id) && model.id % 100 === 1);

export const byYear = (models: CarModel[]) => groupedBy(models, ({ year }) => year);

/**
 * Keyed by the engine's text. An engine that has an intake needs an entry here, or engineOf would
 * write "undefined马力".
 */
const HORSEPOWER: Record<string, number> = { "1.5L": 116, "1.5T": 169, "2.0T": 252, "3.0T": 367 };
/**
 * Engines without an entry are left out of the consumption range in serialDetailOf.
 */
const LITRES: Record<string, number> = { "1.5L": 5.8, "1.5T": 6.4, "2.0T": 7.2, "3.0T": 9.6 };

/**
 * A 1.5T with an intake reads as "1.5T", the intake and "169马力"; without an intake the engine's
 * text stands alone. Models with equal text share a group in byEngine.
 */
const engineOf = ({ engine, intake }: CarModel): string =>
  intake ? `${engine} ${intake} ${HORSEPOWER[engine]}马力` : engine;
export const byEngine = (models: CarModel[]) => groupedBy(models, engineOf);

export const colourListOf = (model: CarModel) =>
  paintsOf(model).map((paint) => ({ name: PAINT_NAMES[paint], value: paintOf(paint) }));

/**
 * Shows the outside in each paint from each side, but the inside and details in the model's own
 * paint only. With three paints and two other views that makes 3 * 3 = 9 pictures outside and 1 +
 * 2 + 3 = 6 more, so `size` is 15.
 */
export function pictureSetOf(model: CarModel) {
  const { body, paint } = model;
  const sides = [body, ...otherViewsOf(body)];
  const outside = paintsOf(model).flatMap((each) =>
    sides.map((side) => posterOf({ size: [1200, 900], look: "stage", picture: `cars/${each}/${side}` })),
  );
  const group = (urls: string[]) => ({ list: urls.map((url) => ({ url })) });
  const views = (...names: string[]) => group(names.map((name) => carPicture(name, paint)));
  const groups = {
    imgGuiseVo: group(outside),
    imgControlVo: views("interior-dashboard"),
    imgSeatVo: views("interior-seats", "detail-boot"),
    imgDetailVo: views("detail-lamp", "detail-wheel", "detail-engine"),
  };
  // Counted from the groups themselves, so a group added above is included without further change.
  return { size: Object.values(groups).flatMap(({ list }) => list).length, ...groups };
}

function serialModelOf(model: CarModel): SerialModel {
  // Only an offer of the "floor" kind gives a reference price; without one the field is empty
  // text.
  const offer = offerOfModel("floor", model.id);
  return {
    carModelId: model.id,
    carModelName: model.name,
    carModelGearbox: model.gearbox,
    officialPriceAmount: model.price,
    officialPrice: priceText(model.price),
    reference: offer ? priceText(offer.price) : "",
  };
}

/** The picture at the head of a series' or a model's page. */
const portraitOf = ({ body, paint }: CarModel, side: string = body): string =>
  posterOf({
    size: [1242, 1120],
    look: "stage",
    tone: paint === "white" || paint === "silver" ? "sky" : "mist",
    picture: `cars/${paint}/${side}`,
  });

/**
 * The model's own body comes first, then its other views, then two interiors, which are plain
 * pictures without the stage.
 */
export const portraitsOf = (model: CarModel): string[] => [
  portraitOf(model),
  ...otherViewsOf(model.body).map((view) => portraitOf(model, view)),
  ...["interior-dashboard", "interior-seats"].map((view) => carPicture(view, model.paint)),
];

/**
 * With onlyLatestYear the list of models shrinks to the first year, while the price and
 * consumption ranges still span all years of the series.
 */
export function serialDetailOf(id: unknown, onlyLatestYear: boolean): CarSerialDetail | undefined {
  const models = modelsOfSeries(id);
  const [first] = models;
  // Besides answering an unknown series, this keeps Math.min and Math.max from an empty list,
  // where they give Infinity and -Infinity. From here on the first model lends the series its
  // brand, portrait, level and colours.
  if (!first) return undefined;
  const prices = models.map(({ price }) => price);
  // Sorted as numbers, so the ends are the least and the greatest: a series with 1.5T and 2.0T
  // runs from 6.4 to 7.2. If no engine has a figure, both ends are undefined.
  const litres = models.flatMap(({ engine }) => LITRES[engine] ?? []).sort((one, other) => one - other);
  return {
    carBrandId: first.brandId,
    carBrandName: first.brandName,
    carBrandLogoUrl: first.brandImgUrl,
    carSerialName: first.carSerialName,
    carSerialImageUrl: portraitOf(first),
    carSerialGoupPictrueCount: pictureSetOf(first).size,
    minOfficialPriceAmount: Math.min(...prices),
    maxOfficialPriceAmount: Math.max(...prices),
    minOilWear: litres[0],
    maxOilWear: litres.at(-1),
    carSerialLevelName: first.level,
    colorHtmlList: colourListOf(first),
    carModelYearList: byYear(models)
      .slice(0, onlyLatestYear ? 1 : undefined)
      .map(([year, ofYear]) => ({
        year,
        lowestPrice: ofYear.map(serialModelOf)[0],
        carModelList: byEngine(ofYear).map(([engineAndPower, trims]) => ({
          engineAndPower,
          carModelDetailList: trims.map(serialModelOf),
        })),
      })),
  };
}
