// Who sells new cars: each brand's dealers in each city, and the sellers that offer cars online through them.

import { inTurn } from "../../lists";
import { pictureOf } from "../../pictures";
import { carBrands } from "../carSales/cars";
import { type City, cities, cityById } from "./cities";

export interface Dealer {
  /** The `merchantId` of links and answers. */
  id: number;
  name: string;
  /** A seller has no brand of its own. */
  brandId?: number;
  city: City;
  district: string;
  countyId: number;
  /** From the district on. */
  address: string;
  latitude: number;
  longitude: number;
  /** Empty for a dealer that can't be called. */
  phone: string;
  /** Out of 5. */
  score: number;
  picture: string;
  takesYearCard: boolean;
}

export interface Seller extends Dealer {
  /** Where its cars can be ordered. The last one has no store yet. */
  cities: City[];
}

/** Within a city's thousand ids. Those below are the service stores', which are merchants too. */
const FIRST_ID = 100;
const HOUSES = ["恒远", "骏驰", "宏泰", "瑞丰", "锦程", "华盛", "联诚"];
const ROADS = ["迎宾大道", "环城东路", "科技大道", "建设北路", "机场路", "滨江西路", "新城大道"];
const PICTURES = [
  "goods/shop-dealer",
  "goods/shop-dealer-night",
  "scenes/article-showroom",
  "scenes/article-coffee-dealer",
  "goods/maintenance-bay",
  "scenes/article-first-car",
];

/** What makes one place differ from the next, all from one number. */
function placeIn(city: City, turn: number) {
  const at = turn % city.districts.length;
  const district = inTurn(city.districts, at);
  const bearing = (2 * Math.PI * at) / city.districts.length + (turn % 5) / 10;
  const degrees = 0.025 + ((turn * 7) % 11) / 130;
  return {
    city,
    district,
    countyId: city.id * 100 + at + 1,
    address: `${district}${inTurn(ROADS, turn * 3)}${18 + ((turn * 53) % 380)}号`,
    latitude: Number((city.latitude + degrees * Math.sin(bearing)).toFixed(5)),
    longitude: Number((city.longitude + degrees * Math.cos(bearing)).toFixed(5)),
    phone: `400-8${String(turn % 100).padStart(2, "0")}-${1000 + ((city.id + turn * 37) % 9000)}`,
    score: (50 - ((turn * 5) % 9)) / 10,
    picture: pictureOf(`${inTurn(PICTURES, turn)}.svg`),
    takesYearCard: turn % 2 === 0,
  };
}

const shortName = (place: string): string => place.replace(/(?<=..)(新区|街道|[市区镇])$/, "");

/** A brand's dealers in a city, or those of all brands. The larger cities have more. */
export function dealersIn(city: City | undefined, brandId?: unknown): Dealer[] {
  if (!city?.isNewCar) return [];
  const brands = carBrands.filter(({ id }) => !brandId || id === Number(brandId));
  return brands.flatMap((brand) =>
    Array.from({ length: Math.max(3, city.districts.length - 2) }, (_, place) => {
      const turn = brand.id * 3 + place;
      const where = placeIn(city, turn);
      return {
        ...where,
        id: city.id * 1000 + FIRST_ID + brand.id * 10 + place,
        name: `${shortName(city.name)}${inTurn(HOUSES, turn + brand.id)}${brand.name}${shortName(where.district)}店`,
        brandId: brand.id,
        ...(place === 3 && { phone: "" }),
      };
    }),
  );
}

function sellerOf(id: number, name: string, places: string): Seller {
  const served = places.split(" ").flatMap((place) => cities.filter((city) => city.name === `${place}市`));
  const [home] = served;
  if (!home) throw new Error(`${name} has no city`);
  return { id, name, ...placeIn(home, id), cities: served };
}

/** The platform's own shop, which the app names where a link names no merchant. */
export const ownShop = sellerOf(5430000, "davo自营新车", "广州 深圳 北京 上海 成都 杭州 武汉 梅州");

export const sellers: Seller[] = [
  sellerOf(21, "穗通汽车城", "广州 深圳 佛山 东莞 江门"),
  sellerOf(22, "粤骏名车汇", "广州 深圳 珠海 长沙 湛江"),
  sellerOf(23, "华远汽车集团", "广州 北京 上海 南京 扬州"),
  ownShop,
];

/** Hands over the cars of every brand that are bought on a loan. */
export const deliveryCentresIn = (city: City | undefined): Dealer[] =>
  city?.isNewCar
    ? [{ ...placeIn(city, 0), id: city.id * 1000, name: `davo${shortName(city.name)}交付中心` }]
    : [];

/** A dealer, a seller or a delivery centre. */
export function dealerById(id: unknown): Dealer | undefined {
  const wanted = Number(id);
  const city = cityById(Math.floor(wanted / 1000));
  const near = dealersIn(city, Math.floor(((wanted % 1000) - FIRST_ID) / 10));
  return [...sellers, ...near, ...deliveryCentresIn(city)].find((dealer) => dealer.id === wanted);
}

/** Where a seller's cars of a brand are picked up: in one city, or in all of its cities. */
export const pickUpStores = (seller: Seller, brandId: number, cityId?: unknown): Dealer[] =>
  seller.cities
    .filter(({ id }) => !cityId || id === Number(cityId))
    .flatMap((city) => dealersIn(city, brandId));
