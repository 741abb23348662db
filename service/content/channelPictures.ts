import type { CarModel } from "../data/carSales/cars";
import { type Poster, posterOf, type Tone } from "../drawing/posters";
import type { PaintName } from "../pictures";

interface Pictured {
  model: CarModel;
  sku: { paint: PaintName };
}

/** The ground on which each paint stands out. */
const GROUNDS: Record<PaintName, Tone> = {
  red: "night",
  white: "ocean",
  black: "peach",
  silver: "night",
  blue: "sky",
  green: "mint",
  orange: "ocean",
};

const drawingOf = ({ model, sku }: Pictured) => `cars/${sku.paint}/${model.body}`;

/** A car under a showroom's light. */
export const staged = (
  car: Pictured,
  size: Poster["size"],
  more: Pick<Poster, "foot" | "title"> = {},
): string =>
  posterOf({ size, ...more, look: "stage", tone: GROUNDS[car.sku.paint], picture: drawingOf(car) });

/** A banner that advertises one car. */
export const carBanner = (car: Pictured, height: number, words: Omit<Poster, "size">): string =>
  posterOf({ size: [1242, height], picture: drawingOf(car), ...words });
