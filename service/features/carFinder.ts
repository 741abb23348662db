/*
 * Serves the car finder: a search for car series, and the advert positions around it. The search
 * tests single models, reduces the hits to distinct series ids and turns one page of these into
 * records. The adverts are built once when the module loads, from the same car data, and mostly
 * carry a jump into a search with preset conditions. seriesRecordOf is shared by both, so a series
 * looks the same in either place.
 */
import { carLevels, fitsLevel, fitsText, isBetween, priceBands } from "../content/carConditions";
import type { Entry } from "../content/parts";
import { linkTo } from "../content/parts";
import { type CarModel, carBrands, carModels } from "../data/carSales/cars";
import { type Poster, posterOf } from "../drawing/posters";
import { priceText } from "../money";
import { pageOf } from "../paging";
import { serviceIcon } from "../pictures";
import { type AdPositions, type Advert, ok, type Routes } from "../types";

/**
 * The id must belong to at least one model: without any, the name and image are undefined and
 * Math.min and Math.max yield infinities as prices.
 */
function seriesRecordOf(id: number) {
  const models = carModels.filter(({ carSerialId }) => carSerialId === id);
  const prices = models.map(({ price }) => price);
  return {
    id,
    name: models[0]?.carSerialName,
    image: models[0]?.imageUrl,
    minOfficialPrice: priceText(Math.min(...prices)),
    maxOfficialPrice: priceText(Math.max(...prices)),
  };
}

export const routes: Routes = {
  "GET /ncar-flagship-mapp/searchApi/carSerial/search": ({ query }) => {
    // A parameter that is absent reads as null and becomes 0. A level of 0 switches the level
    // filter off below.
    const [level, from = 0, to = 0] = ["carLevelId", "minPrice", "maxPrice"].map((name) =>
      Number(query.get(name)),
    );
    // One model has to meet all conditions by itself; two models of a series can't share them. The
    // record still spans the whole series: if only a 90,000 model fits and its sister costs
    // 130,000, the highest price shown is 130,000.
    const fits = (model: CarModel) =>
      fitsText(model, model.price, query.get("keyword") ?? "") &&
      isBetween(model.price, from, to) &&
      (!level || fitsLevel(model, String(level)));
    // The Set keeps the first occurrence, so series stay in the order of carModels. Paging works
    // on the ids, and records are built only for the page asked for.
    const found = [...new Set(carModels.filter(fits).map(({ carSerialId }) => carSerialId))];
    return ok(pageOf(found, query.get("pageNumber")).map(seriesRecordOf));
  },
};

const results = (search: object) => ({ actionName: "SearchCarBrandResult", ...search });
/**
 * Looks the level up by its displayed name, so the name must be spelled as in carLevels; otherwise
 * levelIds is undefined and the jump carries no level.
 */
const ofLevel = (name: string) =>
  results({ unShowSearchInput: true, levelIds: carLevels.find(({ value }) => value === name)?.id });

/**
 * The last part is what linkTo turns into the jump: either a short code or a ready-made action.
 */
const ENTRIES: readonly Entry[] = [
  ["车型对比", "scale", "red", "0805"],
  ["选车中心", "car", "orange", "11"],
  ["搜车系", "search", "blue", { actionName: "SelectCarSearchPage" }],
  ["新能源", "bolt", "green", results({ defaultValue: "新能源" })],
  ["家用MPV", "users-group", "night", ofLevel("MPV")],
];

/**
 * The title is required here because it serves twice, as the advert's text and on the poster.
 */
const slide = (jump: Advert["jump"], poster: Omit<Poster, "size"> & { title: string }): Advert => ({
  jump,
  text: poster.title,
  imgUrl: posterOf({ size: [1242, 500], ...poster }),
});

/**
 * Some positions depend on the order of other data: the price entries are the third to fifth of
 * priceBands, and the brands appear in the order of carBrands, not in that of the names listed
 * here.
 */
export const adverts: AdPositions = {
  "MA-SSY-03": {
    name: "选车入口",
    items: ENTRIES.map(([text, icon, ground, target]) => ({
      text,
      imgUrl: serviceIcon(icon, ground),
      jump: { ...linkTo(target) },
    })),
  },
  "MA-SSY-04": {
    name: "选车价格",
    items: priceBands.slice(2, 5).map(({ value, from, to }) => ({
      text: value,
      imgUrl: "",
      jump: results({ unShowSearchInput: true, minPrice: from, maxPrice: to }),
    })),
  },
  "MA-SSY-05": {
    name: "热门品牌",
    items: carBrands
      .filter(({ name }) => ["安澜", "驰岳", "德朗克", "秋津", "云棹"].includes(name))
      .map(({ id, name, logoUrl }) => ({ text: name, imgUrl: logoUrl, jump: { brandId: id } })),
  },
  "MA-SSY-06": {
    name: "热门车系",
    items: [302, 390, 394]
      .map(seriesRecordOf)
      .map(({ id, name = "", image = "" }) => ({ text: name, imgUrl: image, jump: { serailId: id } })),
  },
  "MA-SSY-07": {
    name: "选车轮播",
    items: [
      slide(
        { pageId: "0805" },
        {
          tone: "night",
          title: "选车不纠结",
          note: "十款车型同屏对比",
          tag: "去对比",
          picture: "cars/red/coupe",
        },
      ),
      slide(ofLevel("中型SUV"), {
        tone: "ocean",
        title: "中型SUV精选",
        note: "带上全家去远方",
        tag: "去看看",
        picture: "cars/white/suv",
      }),
      slide(results({ defaultValue: "新能源" }), {
        tone: "mint",
        title: "新能源车榜",
        note: "通勤代步更省钱",
        tag: "去看看",
        picture: "cars/green/electric-suv",
      }),
    ],
  },
};
