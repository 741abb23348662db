import { carModels } from "../cars";
import type { City } from "../cities";
import { turned } from "./floors";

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
}

const SERIES = [301, 302, 303, 390, 393, 394, 397, 398, 399, 391, 401, 396];

/** The path of a drawing by its address. */
const drawingOf = (address: string): string => /pictures\/(.+)\.svg$/.exec(address)?.[1] ?? "";

/** Each city's dealers have their own prices. */
export const carOffers = (city: City): CarOffer[] =>
  turned(SERIES, city).flatMap((carSerialId, place) => {
    const trims = carModels.filter((model) => model.carSerialId === carSerialId);
    const [plainest] = trims.toSorted((one, other) => one.price - other.price);
    if (!plainest) return [];
    const saves = 4000 + ((city.id + place * 7) % 9) * 1000;
    return {
      name: plainest.carSerialName,
      carSerialId,
      picture: drawingOf(plainest.imageUrl),
      price: (plainest.price - saves) / 10_000,
      saves,
      inventory: 2 + ((city.id + place * 5) % 17),
    };
  });

/** A brand as the catalogue numbers it. */
export const brandsNamed = (...names: string[]) => {
  const all = new Map(carModels.map(({ brandName, brandImgUrl }) => [brandName, drawingOf(brandImgUrl)]));
  return names.map((name) => ({
    name,
    brandId: [...all.keys()].indexOf(name) + 1,
    picture: all.get(name) ?? "",
  }));
};
