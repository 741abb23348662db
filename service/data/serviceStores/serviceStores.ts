// The stores that wash, paint and maintain cars, in every city with car-life business.
import type { ServiceStore } from "@app/services/city/ServiceStore";
import type { OrderStore } from "@app/services/order/OrderDetail";
import { pictureOf } from "../../pictures";
import type { ServiceRequest } from "../../types";
import { type City, cities, kilometres } from "../places/cities";
import { type Dealer, dealerById } from "../places/dealers";

export interface Store {
  id: number;
  name: string;
  /** Which of the chains it belongs to, from 0. */
  chain: number;
  /** A 4S store; the others are community stores. */
  isDealer: boolean;
  city: City;
  district: string;
  countyId: number;
  street: string;
  latitude: number;
  longitude: number;
  /** Kilometres from the middle of its city. */
  outskirts: number;
  /** Both "" where it has none. */
  phone: string;
  picture: string;
  goodReviews: number;
  /** "08:00-09:00"; the same on every day. */
  slots: string[];
  /** Its labour against the list price. */
  priceLevel: number;
  takesYearCard: boolean;
}

const hourText = (hour: number) => `${String(hour % 24).padStart(2, "0")}:00`;
const slotsOf = (opens: number, closes: number) =>
  Array.from({ length: closes - opens }, (_, hour) =>
    [hour, hour + 1].map((h) => hourText(opens + h)).join("-"),
  );

/** The first two are in every district, the others in a city's first one only. */
const CHAINS = [
  { name: "davo养车", picture: "shop-service", km: 1.2, slots: slotsOf(8, 21), level: 1 },
  { name: "驰安汽车服务中心", picture: "shop-dealer", km: 2.6, slots: slotsOf(9, 18), level: 1.25 },
  { name: "车小匠快修快保", picture: "shop-wash", km: 4.1, slots: slotsOf(10, 24), level: 0.9 },
  { name: "广和轮胎养护", picture: "tyre-fitting", km: 6.3, slots: slotsOf(9, 19), level: 0.85 },
] as const;
export const Chain = { OWN: 0, DEALER: 1, QUICK: 2, TYRES: 3 } as const;

const ROADS = [
  "中山大道",
  "建设路",
  "解放北路",
  "人民路",
  "迎宾路",
  "环城东路",
  "科技大道",
  "滨江路",
  "文化路",
  "新华路",
  "和平路",
  "工业大道",
  "站前路",
];

export const countyIdOf = (city: City, place: number): number => city.id * 100 + place + 1;

const storesOfDistrict = (city: City, district: string, place: number): Store[] =>
  CHAINS.slice(0, place === 0 ? CHAINS.length : 2).map(({ name, picture, km, slots, level }, chain) => {
    const outskirts = km + place * 3.4;
    const road = ROADS[(city.id + place * 4 + chain) % ROADS.length];
    const bearing = place * 2.4 + chain * 0.7;
    return {
      id: countyIdOf(city, place) * 10 + chain,
      name: `${name}（${district.replace(/(新区|街道|[区镇])$/, "")}店）`,
      chain,
      isDealer: chain === Chain.DEALER,
      city,
      district,
      outskirts,
      countyId: countyIdOf(city, place),
      street: `${road}${(place + 1) * 36 + chain * 8}号`,
      latitude: city.latitude + (outskirts * Math.sin(bearing)) / 111,
      longitude: city.longitude + (outskirts * Math.cos(bearing)) / 98,
      phone: chain === Chain.TYRES ? "" : `400-8${chain}${place}-${city.id % 10000}`,
      picture: pictureOf(`goods/${picture}.svg`),
      goodReviews: chain === Chain.TYRES ? 0 : 40 + ((city.id + place * 157 + chain * 311) % 460),
      slots,
      priceLevel: level - (place % 3) * 0.04,
      takesYearCard: chain !== Chain.TYRES,
    };
  });

const storesOf = (city: City): Store[] =>
  city.isCarLife ? city.districts.flatMap((district, place) => storesOfDistrict(city, district, place)) : [];

/** A dealer of new cars maintains them too. His workshop is in no list: it is booked from his pages. */
function workshopOf({ brandId: _, address, score, ...dealer }: Dealer): Store {
  const { slots, level } = CHAINS[Chain.DEALER];
  return {
    ...dealer,
    chain: Chain.DEALER,
    isDealer: true,
    slots,
    priceLevel: level,
    street: address.slice(dealer.district.length),
    outskirts: kilometres(dealer, dealer.city),
    goodReviews: Math.round(score * 60),
  };
}

export const storeById = (id: unknown): Store | undefined => {
  const dealer = dealerById(id);
  if (dealer) return workshopOf(dealer);
  const city = cities.find((one) => one.id === Math.floor(Number(id) / 1000));
  return city && storesOf(city).find((store) => store.id === Number(id));
};

/** The nearest first. */
export function storesIn(cityName: unknown): Store[] {
  const city = cities.find(({ name }) => name === cityName);
  return city ? storesOf(city).sort((one, other) => one.outskirts - other.outskirts) : [];
}

/** In whole yuan. */
export const priceAt = (store: Store, listPrice: number): number => Math.round(listPrice * store.priceLevel);

/** Kilometres from whoever asks, by way of the city's middle. */
export function distanceTo(store: Store, headers: ServiceRequest["headers"] = {}): number {
  const user = { latitude: Number(headers.latitude), longitude: Number(headers.longitude) };
  return Number(((kilometres(user, store.city) || 0) + store.outskirts).toFixed(1));
}

export const streetAddressOf = ({ city, district, street }: Store): string => city.name + district + street;

/** What every list of stores tells. */
export function storeRecordOf(store: Store, headers: ServiceRequest["headers"]) {
  const { id, name, latitude, longitude } = store;
  return {
    id,
    name,
    latitude,
    longitude,
    merchantType: store.isDealer ? "1" : "2",
    positive: store.goodReviews,
    image: [store.picture],
    address: store.district + store.street,
    distance: distanceTo(store, headers),
  } satisfies ServiceStore;
}

/** The store as an order names it. */
export const orderStoreOf = (store: Store, headers?: ServiceRequest["headers"]) =>
  ({
    id: store.id,
    name: store.name,
    phone: store.phone,
    address: { address: streetAddressOf(store), distance: distanceTo(store, headers) },
  }) satisfies OrderStore;
