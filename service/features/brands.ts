/*
 * Arranges the flat list of car models into the menus from which a car is chosen. Models are
 * grouped by brand and by letter once, at load; makers, series, years and engines are grouped when
 * a request asks for them. The brand ids made here are handed to the app and come back in the
 * request for a brand's makers and series. From there on a series id leads to the models, which
 * may be narrowed to those on offer in one way.
 */
import {
  type CarModel,
  carModels,
  HOT_BRANDS,
  INTERIORS,
  PAINT_NAMES,
  paintsOf,
} from "../data/carSales/cars";
import { offerOfModel, type StandingWay } from "../data/carSales/offers";
import { groupedBy } from "../lists";
import { priceText } from "../money";
import { ok, type Routes } from "../types";

/**
 * The id is the place in this list plus one, and `makersOf` finds a brand again by `id - 1`.
 * Sorting or filtering the list later would make ids point at other brands.
 */
const brands = groupedBy(carModels, ({ brandName }) => brandName).map(([name, models], place) => ({
  id: place + 1,
  name,
  models,
}));
const lettered = groupedBy(carModels, ({ letter }) => letter).map(([letter]) => letter);

const brandOf = ({ id, name, models: [model] }: (typeof brands)[number]) => ({
  id,
  name,
  logoUrl: model?.brandImgUrl,
});

/**
 * A brand stands under the letter of its first model, so it appears once even if its models should
 * differ.
 */
const byLetter = Object.fromEntries(
  lettered.map((letter) => [
    letter,
    brands.filter(({ models }) => models[0]?.letter === letter).map(brandOf),
  ]),
);
/**
 * The popular brands follow the order of `HOT_BRANDS`, and a name there without any models is
 * skipped.
 */
const index = {
  // One list in the list.
  热门品牌: [HOT_BRANDS.flatMap((name) => brands.filter((brand) => brand.name === name)).map(brandOf)],
  ...byLetter,
};

/**
 * Maker ids are built from the brand's: brand 12 gives 120, 121 and so on. They stay unique as
 * long as a brand has at most ten makers. An unknown brand yields an empty list.
 */
const makersOf = (id: number) =>
  groupedBy(brands[id - 1]?.models ?? [], ({ maker }) => maker).map(([name, models], place) => ({
    id: id * 10 + place,
    parentId: id,
    name,
    image: models[0]?.brandImgUrl,
    carSerials: groupedBy(models, ({ carSerialId }) => carSerialId).map(([serialId, trims]) => {
      // A group holds at least one model, so the lowest and highest price always exist; with a
      // single trim they are equal.
      const prices = trims.map(({ price }) => price);
      return {
        id: serialId,
        name: trims[0]?.carSerialName,
        imageUrl: trims[0]?.imageUrl,
        minOfficialPrice: priceText(Math.min(...prices)),
        maxOfficialPrice: priceText(Math.max(...prices)),
      };
    }),
  }));

/**
 * `productId` and `goodsId` tell the app in which ways the model can be bought, and are undefined
 * when there is no such offer. The displacement is the number that the engine text begins with:
 * "1.5T" gives 1.5, and a text without one gives 0.
 */
const modelOf = (model: CarModel) => ({
  id: model.id,
  name: model.name,
  year: model.year,
  version: model.trim,
  carSerialId: model.carSerialId,
  productId: offerOfModel("floor", model.id)?.id,
  goodsId: offerOfModel("fixed", model.id)?.id,
  officialPrice: priceText(model.price),
  officialPriceAmount: model.price,
  engine: model.engine,
  displacement: Number.parseFloat(model.engine) || 0,
  intakeType: model.intake,
  gearbox: model.gearbox,
  seating: model.seats,
  onSale: true,
  imageUrl: model.imageUrl,
  carLevelName: model.level,
  carColor: paintsOf(model)
    .map((paint) => PAINT_NAMES[paint])
    .join(";"),
  carInteriorsColor: INTERIORS.join(";"),
});

/**
 * Empty parts are left out, so an engine without an intake type gets no trailing slash.
 */
const engineOf = ({ engine, intake }: CarModel) => [engine, intake].filter(Boolean).join("/");
const modelsOf = (serialId: unknown) =>
  carModels.filter(({ carSerialId }) => carSerialId === Number(serialId));

/** The models of a series: all, or those that are on offer in one way. */
function byYearAndEngine(serialId: unknown, way?: StandingWay) {
  // Without `way` the whole series is kept; with it, a model needs an offer of that kind.
  const listed = modelsOf(serialId).filter(({ id }) => !way || offerOfModel(way, id));
  const groups = (models: CarModel[]) =>
    Object.fromEntries(groupedBy(models, engineOf).map(([engine, all]) => [engine, all.map(modelOf)]));
  const years = groupedBy(listed, ({ year }) => year);
  // The answer nests year, then engine, then models. Keys that are whole numbers, such as "2023",
  // come out of an object in ascending order, whatever order the groups had.
  return ok(Object.fromEntries(years.map(([year, models]) => [year, groups(models)])));
}

/** What a series can be had with; an empty value of the other field narrows nothing. */
const options =
  (field: "year" | "engine", other: "year" | "engine", name: string): Routes[string] =>
  ({ params, query }) => {
    // `name` is the query field that carries the other choice. The year route, for instance, reads
    // `displacement` and compares it with the model's engine.
    const wanted = query.get(name);
    const fitting = modelsOf(params.id).filter((model) => !wanted || model[other] === wanted);
    const unit = field === "year" ? "款" : "";
    // The key stays raw because the app sends it back as a filter, and the unit goes into the
    // shown text alone: "2023" is shown as "2023款".
    return ok(groupedBy(fitting, (model) => model[field]).map(([key]) => ({ key, value: key + unit })));
  };

export const routes: Routes = {
  "GET /ncar-main-mapp/brand-mapi/brand/all/map/": () => ok(index),
  "GET /ncar-main-mapp/brand-mapi/brand/all/map": ({ query }) =>
    ok(query.get("displayType") === "withCarSerial" ? byLetter : index),
  "GET /ncar-main-mapp/brand-mapi/brand/annual/map": () => ok(index),
  "GET /ncar-main-mapp/brand-mapi/subBrandAndCarSerial/brandId/:id": ({ params }) =>
    ok(makersOf(Number(params.id))),
  "GET /ncar-main-mapp/car-mapi/moreCars/carSerialId/:id": ({ params }) => byYearAndEngine(params.id),
  "GET /ncar-main-mapp/car-mapi/moreCars/carSerialId/:id/mid/:mid": ({ params }) =>
    byYearAndEngine(params.id, "fixed"),
  "GET /ncar-main-mapp/car-mapi//moreCarsWithCheckProduct/carSerialId/:id": ({ params }) =>
    byYearAndEngine(params.id, "floor"),
  "GET /customer-main-mapp/mycar-mapi/findYear/carSerialId/:id": options("year", "engine", "displacement"),
  "GET /customer-main-mapp/mycar-mapi/findDisplacement/carSerialId/:id": options("engine", "year", "year"),
};
