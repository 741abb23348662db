/*
 * Lets users compare car models: it keeps each signed-in user's chosen ids and sets the chosen
 * models' parameters side by side. The values come from paramsOf, with its signs turned into words
 * by categoriesOf. From these, compare builds the full table and detailOf a single category, while
 * cardOf reads the model directly. Only the stored list needs a signed-in user; the comparisons
 * take their ids from the query.
 */
import type { CarPkResult } from "@store/slices/carpkres";
import { trimOf } from "../content/carResults";
import { type CarModel, carModelById } from "../data/carSales/cars";
import { ofEachUser } from "../state";
import { ok, type Routes, signedIn } from "../types";
import { paramsOf } from "./carDetail";

/** The model ids that each user compares. */
const compared = ofEachUser<string[]>(
  () => ["30102", "30201"],
  () => [],
);

/**
 * Ids without a model are dropped silently, since flatMap flattens the empty array away. Order and
 * repeats are kept.
 */
const modelsOf = (ids: string[]): CarModel[] => ids.flatMap((id) => carModelById(id) ?? []);

/**
 * Text that is no sign isn't found here and stays as it is. The dash becomes an empty string, so
 * the lookup needs ??; with || the dash would come back.
 */
const MARKS: Readonly<Record<string, string>> = { "●": "标配", "○": "选配", "-": "" };

/** A model's parameters by category, as its own page has them, in words. */
const categoriesOf = (model: CarModel) =>
  Object.entries(paramsOf(model).params ?? {}).map(([name, { iconUrl = "", data = {} }]) => ({
    name,
    iconUrl,
    values: Object.entries(data).map(([title, value]) => ({
      title,
      value: MARKS[String(value)] ?? String(value),
    })),
  }));

/**
 * The first car supplies the categories and titles, and the others are read at the same indexes.
 * That works because paramsOf gives all models the same rows in the same order. Without cars the
 * table is empty.
 */
function compare(models: CarModel[]): CarPkResult {
  const columns = models.map(categoriesOf);
  const items = (columns[0] ?? []).map(({ name, iconUrl, values }, category) => {
    const data = values.map((_, line) => {
      const data = columns.map((column) => column[category]?.values[line]?.value ?? "");
      // 标配 against 选配 makes a set of two, so the row is marked as different; a single car never
      // has such rows.
      return { isDifferent: new Set(data).size > 1, data };
    });
    return [name, { rows: { iconUrl, titles: values.map(({ title }) => title), data } }];
  });
  return { cars: models.map(({ id, name }) => ({ id, name })), items: Object.fromEntries(items) };
}

/** One category, counted from 1. Where it holds only equipment, that comes as a list of options. */
function detailOf(model: CarModel, parentConfigId: number) {
  // A number outside the categories gives an empty name and no rows instead of an error.
  const { name: paramsChiName = "", values = [] } = categoriesOf(model)[parentConfigId - 1] ?? {};
  // One value that isn't a sign makes the category a plain table: 安全装备 comes as options, but 方向盘
  // doesn't, because its material is 真皮.
  const isEquipment = values.every(({ value }) => Object.values(MARKS).includes(value));
  // Among options only standard equipment gets its title as attr; optional and absent items stay
  // blank. In a plain table an empty value turns back into "-".
  const carParamsConfigSubModels = values.map(({ title, value }) => ({
    paramsChiName: title,
    attr: isEquipment ? (value === "标配" ? title : "") : value || "-",
    unit: "",
  }));
  const group = { paramsChiName, listType: isEquipment ? 2 : 1, carParamsConfigSubModels };
  return { paramsChiName, configMap: { [parentConfigId]: group } };
}

/** What the comparison's web page shows of a car. */
function cardOf(model: CarModel) {
  // "4680×1850×1460" becomes three numbers.
  const [length, width, height] = model.size.split("×").map(Number);
  const { id, carSerialName, price, level, engine, gearbox, seats, extras } = model;
  return {
    id,
    carSerialName,
    price,
    level,
    engine,
    gearbox,
    seats,
    extras,
    length,
    width,
    height,
    trim: trimOf(model),
    carModelImageUrl: model.imageUrl,
  };
}

export const routes: Routes = {
  "GET /ncar-flagship-mapp/verify/carCompApi/getCarModelInfo": signedIn(({ user }) =>
    ok(modelsOf(compared.get(user)).map(({ id, name }) => ({ carModelId: id, carModelName: name }))),
  ),
  "POST /ncar-flagship-mapp/verify/carCompApi/storeCarModelInfo": signedIn(({ user, body }) => {
    // Replaces the whole list. The filter removes the empty string that splitting an empty text
    // leaves, so sending no ids clears the comparison.
    compared.set(
      user,
      String(body.carModelIds ?? "")
        .split(",")
        .filter(Boolean),
    );
    return ok();
  }),
  "GET /ncar-main-mapp/car-mapi/goods/carmodels": ({ query }) => ok(compare(modelsOf(query.getAll("id")))),
  "GET /ncar-flagship-mapp/carCompApi/getParamsConfigDetail": ({ query }) => {
    // Ids are separated by commas here, but by hyphens in getComparedCars.
    const models = modelsOf((query.get("carModelIds") ?? "").split(","));
    return ok(
      Object.fromEntries(
        models.map((model) => [model.id, detailOf(model, Number(query.get("parentConfigId")))]),
      ),
    );
  },
  "GET /ncar-flagship-mapp/carCompApi/getComparedCars": ({ query }) =>
    ok(modelsOf((query.get("carModelIds") ?? "").split("-")).map(cardOf)),
};
