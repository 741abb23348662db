import { carBrands } from "../data/carSales/cars";
import { jumpToOffer, type Offer, offersOf, savingOf, stockOf } from "../data/carSales/offers";
import { jumpToGroupBuy, salesOf } from "../data/carSales/offersOnSale";
import type { City } from "../data/places/cities";
import { type Jump, turned } from "./floors";

export interface CarOffer {
  name: string;
  carSerialId: number;
  /** The drawing's path. */
  picture: string;
  /** In units of ten thousand yuan. */
  price: number;
  /** How much lower than the guide price, in yuan. */
  saves: number;
  inventory: number;
  /** To the page that sells it at this price. */
  link: Jump;
}

const SERIES = [301, 302, 303, 390, 393, 394, 397, 398, 399, 391, 401, 396];

/** The path of a drawing by its address. */
const drawingOf = (address: string): string => /pictures\/(.+)\.svg$/.exec(address)?.[1] ?? "";

const shown = (offer: Offer, link: Jump): CarOffer => ({
  name: offer.model.carSerialName,
  carSerialId: offer.model.carSerialId,
  picture: drawingOf(offer.model.imageUrl),
  price: offer.price / 10_000,
  saves: savingOf(offer),
  inventory: stockOf(offer),
  link,
});

/** The cheapest fixed price of each series, begun at another one in each city. */
export const carOffers = (city: City): CarOffer[] =>
  turned(SERIES, city).flatMap((series) =>
    offersOf("fixed")
      .filter(({ model }) => model.carSerialId === series)
      .toSorted((one, other) => one.price - other.price)
      .slice(0, 1)
      .map((offer) => shown(offer, jumpToOffer(offer))),
  );

export const groupBuyOffers = (city: City): CarOffer[] =>
  turned(
    salesOf("group").filter(({ state }) => state === "running"),
    city,
  ).map((sale) => shown(sale, jumpToGroupBuy(sale)));

/** A brand as the catalogue numbers it. */
export const brandsNamed = (...names: string[]) =>
  names
    .flatMap((name) => carBrands.filter((brand) => brand.name === name))
    .map(({ id, name, logoUrl }) => ({ name, brandId: id, picture: drawingOf(logoUrl) }));
