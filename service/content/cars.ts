import type { City } from "../cities";
import type { PaintName } from "../pictures";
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

const TABLE: [name: string, carSerialId: number, shape: string, paint: PaintName, price: number][] = [
  ["驰岳X5", 301, "suv", "white", 15.78],
  ["安澜L7", 302, "sedan", "blue", 14.68],
  ["云棹E3", 303, "electric-sedan", "silver", 13.28],
  ["驰岳X3", 390, "compact-suv", "orange", 9.98],
  ["安澜S1", 393, "coupe", "red", 21.58],
  ["云棹E5", 394, "electric-suv", "green", 16.88],
  ["磐岳H8", 397, "suv", "black", 20.98],
  ["青屿M5", 398, "mpv", "silver", 18.48],
  ["逸鲲A4", 399, "hatchback", "blue", 8.79],
  ["驰岳T9", 391, "pickup", "black", 13.58],
  ["玄鹿Q3", 401, "city-car", "green", 5.98],
  ["鹤鸣G6", 396, "sedan", "white", 12.39],
];

/** Each city's dealers have their own prices. */
export const carOffers = (city: City): CarOffer[] =>
  turned(TABLE, city).map(([name, carSerialId, shape, paint, price], place) => {
    const lower = ((city.id + place * 7) % 9) * 0.1;
    return {
      name,
      carSerialId,
      picture: `cars/${paint}/${shape}`,
      price: Number((price - lower).toFixed(2)),
      saves: 6000 + Math.round(lower * 10) * 1000 + place * 500,
      inventory: 2 + ((city.id + place * 5) % 17),
    };
  });
