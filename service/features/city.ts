import { type City, cities, cityById, kilometres, nearestCity } from "../cities";
import { pictureOf } from "../pictures";
import { plates } from "../plates";
import { ok, type Routes } from "../types";

const HOT = ["广州市", "深圳市", "北京市", "上海市", "佛山市", "成都市", "杭州市", "武汉市", "长沙市"];

const supported = ({ id, name, pinYin, isNewCar, isCarLife }: City) => {
  const syllables = pinYin.split("-");
  const firstLetter = syllables.map((syllable) => syllable[0]).join("");
  return { id, name, isNewCar, isCarLife, pinYin: syllables.join(""), firstLetter };
};

function supportedCities() {
  const sections: Record<string, ReturnType<typeof supported>[]> = {};
  for (const city of cities) {
    const letter = city.pinYin.slice(0, 1);
    sections[letter] = [...(sections[letter] ?? []), supported(city)];
  }
  const hotCity = HOT.flatMap((name) => cities.filter((city) => city.name === name)).map(supported);
  return { cities: sections, hotCity };
}

const provinces = Object.keys(plates);
const FIRST_PROVINCE = 901;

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

const citiesOf = (province: string | undefined) =>
  cities.filter((city) => city.province === provinces[Number(province) - FIRST_PROVINCE]);
const countyId = (city: City, place: number) => city.id * 100 + place + 1;

const SHOPS = [
  { name: "davo养车", road: "中山大道", picture: "shop-service", rank: 1.2 },
  { name: "驰安汽车服务中心", road: "建设路", picture: "shop-dealer", rank: 2.6 },
  { name: "车小匠快修快保", road: "解放北路", picture: "shop-wash", rank: 4.1 },
  { name: "广和轮胎养护", road: "人民路", picture: "", rank: 6.3 },
];

function shopsOf(city: City, county: string | null, user: { latitude: number; longitude: number }) {
  const shops = city.districts.flatMap((district, place) =>
    SHOPS.slice(0, place === 0 ? SHOPS.length : 2).map(({ name, road, picture, rank }, row) => ({
      countyId: String(countyId(city, place)),
      merchantId: `${countyId(city, place)}${row}`,
      merchantName: `${name}（${district.replace(/(新区|街道|[区镇])$/, "")}店）`,
      merchantImage: picture && pictureOf(`goods/${picture}.svg`),
      mobile: row === 3 ? "" : `400-8${row}${place}-${city.id % 10000}`,
      distance: Number((kilometres(user, city) + rank + place * 3.4).toFixed(1)),
      address: `${road}${(place + 1) * 36 + row * 8}号`,
      provinceValue: city.province,
      cityValue: city.name,
      countyValue: district,
    })),
  );
  return shops.filter((shop) => !county || shop.countyId === county).sort((a, b) => a.distance - b.distance);
}

const located = (result: object) => Object.assign(ok(), { status: 0, result });

export const routes: Routes = {
  "GET /ncar-flagship-mapp/merchantApi/supportCity": () => ok({ citiesGroups: [supportedCities()] }),

  // The cities with dealers of a brand: every brand has them everywhere.
  "GET /ncar-flagship-mapp/merchantApi/getCityList": () => ok({ cities: supportedCities().cities }),

  "GET /customer-main-mapp/region-mapi/getAllProvinces": () =>
    ok(provinces.map((name, place) => region(FIRST_PROVINCE + place, 0, name, 1, place))),
  "GET /customer-main-mapp/region-mapi/province/:id/getCities": ({ params }) =>
    ok(citiesOf(params.id).map((city, place) => region(city.id, Number(params.id), city.name, 2, place))),
  "GET /customer-main-mapp/region-mapi/city/:id/getCounties": ({ params }) => {
    const city = cityById(params.id ?? null);
    return ok(city?.districts.map((name, place) => region(countyId(city, place), city.id, name, 3, place)));
  },

  "GET /life-main-mapp/entityGoods-mapi/findComplianceMerchants": ({ query, headers }) => {
    const city = cityById(query.get("cityId"));
    const user = { latitude: Number(headers.latitude), longitude: Number(headers.longitude) };
    return ok(city?.isCarLife ? shopsOf(city, query.get("countyId"), user) : []);
  },

  // The geocoder: it knows every point by the nearest city, and every address by the city it names.
  "GET /geocoder-mapp/reverse_geocoding/v3/": ({ query }) => {
    const [latitude = 0, longitude = 0] = (query.get("location") ?? "").split(",").map(Number);
    const { name, province, districts } = nearestCity({ latitude, longitude });
    const [district = ""] = districts;
    return located({
      location: { lat: latitude, lng: longitude },
      formatted_address: `${province === name ? "" : province}${name}${district}中山大道18号`,
      addressComponent: { province, city: name, district, street: "中山大道", street_number: "18号" },
    });
  },
  "GET /geocoder-mapp/geocoding/v3/": ({ query }) => {
    const address = `${query.get("city")}${query.get("address")}`;
    const city = cities.find(({ name }) => address.includes(name.replace("市", ""))) ?? nearestCity(HOME);
    const spread = [...address].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 100;
    const location = { lat: city.latitude + spread / 4000, lng: city.longitude + (100 - spread) / 4000 };
    return located({ location });
  },
};

const HOME = { latitude: 23.13, longitude: 113.26 };
