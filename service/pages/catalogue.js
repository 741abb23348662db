// What a shared series, model, brand or dealer shows to whoever gets the link.
import { askService, fields, wan } from "/parts.js";

const FLAGSHIP = "/ncar-flagship-mapp";
const MAIN = "/ncar-main-mapp/flagship-mapi";
const HOME_CITY = 27846;

/**
 * Turns an answer without data into a throw, so the pages below can read their fields directly.
 * The message travels to the `catch` at the end and becomes the heading.
 */
async function ask(path, query) {
  const { data, msg } = await askService(path, query);
  if (!data) throw new Error(msg);
  return data;
}

/**
 * Keyed by the page's file name without `.html`, so a new page needs an entry of exactly that
 * name. An entry takes the address fields and resolves to the same four parts: picture, name,
 * words and jump.
 */
const pages = {
  async car_serial_details({ carSerialId }) {
    const series = await ask(`${FLAGSHIP}/carSerialApi/getCarSerialDetail`, { carSerialId });
    // `map` also passes the index and the array, so `wan` must go on ignoring further arguments.
    const prices = [series.minOfficialPriceAmount, series.maxOfficialPriceAmount].map(wan).join("-");
    return {
      picture: series.carSerialImageUrl,
      name: series.carSerialName,
      words: `${series.carSerialLevelName}，参考价 ${prices}万。`,
      jump: { pageId: "6002", carSerialId },
    };
  },
  // A model id wins over a product id: `carModelId` 12 asks for `carModel/12/all`, and without one
  // the path is `product/` and the `productid`. Both go into the jump, where `JSON.stringify`
  // leaves out an undefined one.
  async car_model_details({ carModelId, productid: spuId }) {
    const path = carModelId ? ["carModel", carModelId] : ["product", spuId];
    const car = await ask(`${MAIN}/${path.map(encodeURIComponent).join("/")}/all`, { cityId: HOME_CITY });
    return {
      picture: car.images[0],
      name: car.carModel.name,
      words: `指导价 ${wan(car.carModel.officialPriceAmount)}万。`,
      jump: { pageId: "5002", carModelId, spuId },
    };
  },
  async brand_details({ brandId }) {
    // The answer is a list and its first area is used. An empty list is truthy and passes `ask`,
    // hence the check of its own below.
    const [area] = await ask(`${FLAGSHIP}/brandAreaApi/getBrandAreaByBrandId`, { brandId });
    if (!area) throw new Error("没有该品牌的车系");
    return {
      picture: area.logoApp,
      name: area.name,
      words: area.describe,
      jump: { pageId: "5003", brandId },
    };
  },
  async brand_list() {
    const areas = await ask(`${FLAGSHIP}/brandAreaApi/getAllBrandArea`);
    return {
      picture: "/pictures/scenes/article-showroom.svg",
      name: "davo品牌旗舰店",
      words: areas.map(({ brandName }) => brandName).join("、"),
      jump: { pageId: "5004" },
    };
  },
  async "shop-home"({ mid: id, bid: brandId }) {
    const { name, describe, extraInfo } = await ask(`${FLAGSHIP}/merchantApi/details`, { merchantId: id });
    // `extraInfo` arrives as JSON text inside the answer and has to be parsed separately.
    return {
      picture: JSON.parse(extraInfo).basic.merchImages[0],
      name,
      words: describe,
      jump: { actionName: "AgencyDetailContainer", agencyInfo: { id, brandId, name } },
    };
  },
};

/**
 * Taken by position, so the order of the elements in `main` must stay picture, heading, line,
 * button.
 */
const [cover, heading, line, button] = document.querySelector("main").children;
try {
  // `/x/brand_list.html` picks `brand_list`. It stands inside the `try`, so whatever goes wrong in
  // choosing or loading a page ends as the heading.
  const { picture, name, words, jump } = await pages[/([\w-]+)\.html$/.exec(location.pathname)[1]](fields);
  Object.assign(cover, { src: picture, hidden: false });
  document.title = heading.textContent = name;
  line.textContent = words;
  button.dataset.ask = JSON.stringify({ actionName: "pageJump", jump });
  // Unhidden last, once its `data-ask` is in place.
  button.hidden = false;
} catch ({ message }) {
  heading.textContent = message;
}
