/*
 * Answers questions of place from the service's own tables: the cities by letter, the tree of
 * provinces, cities and counties, the stores of a city, and the geocoder in both directions. The
 * region routes hang together by ids, as a province's id is worked out from its place in plates
 * and turned back into a name when its cities are asked for. The geocoder uses no map: a point
 * becomes the nearest city, and an address becomes a point close to the city it names.
 */
import { type City, cities, cityById, nearestCity } from "../data/places/cities";
import { plates } from "../data/places/plates";
import { countyIdOf, distanceTo, type Store, storesIn } from "../data/serviceStores/serviceStores";
import { type Call, ok, type Routes } from "../types";

/**
 * The answer keeps this order, and a name missing from the cities asked about is skipped.
 */
const HOT = ["广州市", "深圳市", "北京市", "上海市", "佛山市", "成都市", "杭州市", "武汉市", "长沙市"];

/**
 * The hyphens mark the syllables: "guang-zhou" gives pinYin "guangzhou" and firstLetter "gz".
 */
const supported = ({ id, name, pinYin, isNewCar, isCarLife }: City) => {
  const syllables = pinYin.split("-");
  const firstLetter = syllables.map((syllable) => syllable[0]).join("");
  return { id, name, isNewCar, isCarLife, pinYin: syllables.join(""), firstLetter };
};

function supportedCities(open = cities) {
  const sections: Record<string, ReturnType<typeof supported>[]> = {};
  for (const city of open) {
    // A section is opened when its first city turns up, so letters without cities are absent from
    // the answer.
    const letter = city.pinYin.slice(0, 1);
    sections[letter] = [...(sections[letter] ?? []), supported(city)];
  }
  const hotCity = HOT.flatMap((name) => open.filter((city) => city.name === name)).map(supported);
  return { cities: sections, hotCity };
}

/**
 * The order of the keys in plates decides the province ids, so moving a key changes them.
 */
const provinces = Object.keys(plates);
const FIRST_PROVINCE = 901;

/**
 * Ids go out as text. A name that plates does not have gets an empty alias.
 */
const region = (id: number, parentId: number, name: string, level: number, sort: number) => ({
  id: String(id),
  parentId: String(parentId),
  name,
  level,
  alias: plates[name] ?? "",
  pinYin: "",
  firstLetter: "",
  sort,
});

/**
 * Undoes the numbering of getAllProvinces: 902 less 901 is place 1, the second province. An
 * unknown id finds no name and so gives no cities.
 */
const citiesOf = (province: string | undefined) =>
  cities.filter((city) => city.province === provinces[Number(province) - FIRST_PROVINCE]);

const shopRecordOf = (store: Store, headers: Call["headers"]) => ({
  countyId: String(store.countyId),
  merchantId: String(store.id),
  merchantName: store.name,
  merchantImage: store.picture,
  mobile: store.phone,
  distance: distanceTo(store, headers),
  address: store.street,
  provinceValue: store.city.province,
  cityValue: store.city.name,
  countyValue: store.district,
});

/**
 * Status and result are laid beside the envelope's own fields, not inside its data, because
 * geocoder callers read them at the top level.
 */
const located = (result: object) => Object.assign(ok(), { status: 0, result });

export const routes: Routes = {
  "GET /ncar-flagship-mapp/merchantApi/supportCity": () => ok({ citiesGroups: [supportedCities()] }),

  // The cities with dealers of a brand: every brand has them wherever new cars are sold.
  "GET /ncar-flagship-mapp/merchantApi/getCityList": () =>
    ok(supportedCities(cities.filter(({ isNewCar }) => isNewCar))),

  "GET /customer-main-mapp/region-mapi/getAllProvinces": () =>
    ok(provinces.map((name, place) => region(FIRST_PROVINCE + place, 0, name, 1, place))),
  "GET /customer-main-mapp/region-mapi/province/:id/getCities": ({ params }) =>
    ok(citiesOf(params.id).map((city, place) => region(city.id, Number(params.id), city.name, 2, place))),
  "GET /customer-main-mapp/region-mapi/city/:id/getCounties": ({ params }) => {
    const city = cityById(params.id ?? null);
    return ok(city?.districts.map((name, place) => region(countyIdOf(city, place), city.id, name, 3, place)));
  },

  "GET /life-main-mapp/entityGoods-mapi/findComplianceMerchants": ({ query, headers }) => {
    // Without a countyId the stores of the whole city are given. The comparison is between texts,
    // as shopRecordOf turns the id into one.
    const county = query.get("countyId");
    const shops = storesIn(cityById(query.get("cityId"))?.name).map((store) => shopRecordOf(store, headers));
    return ok(shops.filter(({ countyId }) => !county || countyId === county));
  },

  // The geocoder: it knows every point by the nearest city, and every address by the city it names.
  "GET /geocoder-mapp/reverse_geocoding/v3/": ({ query }) => {
    // A missing location becomes 0 and 0, and is then treated like a phone without a position.
    const [latitude = 0, longitude = 0] = (query.get("location") ?? "").split(",").map(Number);
    const location = { lat: latitude, lng: longitude };
    // A phone without a position asks for this point, which lies in the sea.
    if (!latitude && !longitude) return located({ location });
    const { name, province, districts } = nearestCity({ latitude, longitude });
    // A city's first district stands for all its points.
    const [district = ""] = districts;
    return located({
      location,
      formatted_address: `${province === name ? "" : province}${name}${district}中山大道18号`,
      addressComponent: { province, city: name, district, street: "中山大道", street_number: "18号" },
    });
  },
  "GET /geocoder-mapp/geocoding/v3/": ({ query }) => {
    const address = `${query.get("city")}${query.get("address")}`;
    // The name is matched without 市, so an address that says just 广州 is found too. The first city
    // that fits wins; if none does, the one nearest to HOME is taken.
    const city = cities.find(({ name }) => address.includes(name.replace("市", ""))) ?? nearestCity(HOME);
    // Sums the character codes to a number from 0 to 99, so the same address gets the same point
    // each time. A spread of 40 moves the point 0.01 degrees north and 0.015 east of the city.
    const spread = [...address].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 100;
    const location = { lat: city.latitude + spread / 4000, lng: city.longitude + (100 - spread) / 4000 };
    return located({ location });
  },
};

/**
 * May stand below the routes because it is read when a request comes in, after the module has
 * loaded.
 */
const HOME = { latitude: 23.13, longitude: 113.26 };
