/*
 * Keeps a catalogue of car series with their trims and flattens it into one list of models, each
 * carrying its series' fields beside its own. The nested catalogue stays inside this module; other
 * code reads the flat list or looks up a model by its id.
 */
import { carPicture, pictureOf } from "./pictures";

/** A series of cars. */
interface Series {
  carSerialId: number;
  carSerialName: string;
  brandName: string;
  /** The brand's badge. */
  brandImgUrl: string;
  imageUrl: string;
  level: string;
  /** Length, width and height in millimetres. */
  size: string;
  seats: number;
}

/** One of its trims, in one model year. */
interface Trim {
  /**
   * The series' id followed by the trim's place in it: 30102 is the second trim of 301. It must be
   * unique across all series, since carModelById returns the first match.
   */
  id: number;
  year: string;
  trim: string;
  /** Yuan. */
  price: number;
  engine: string;
  gearbox: string;
  extras: string[];
}

export type CarModel = Series & Trim & { name: string };

const badge = (brand: string): string => pictureOf(`cars/brands/${brand}.svg`);

/**
 * Picture, level, size and seats belong to the series, so its trims can't differ in them.
 */
const catalogue: (Series & { trims: Trim[] })[] = [
  {
    carSerialId: 301,
    carSerialName: "驰岳X5",
    brandName: "驰岳",
    brandImgUrl: badge("chiyue"),
    imageUrl: carPicture("suv", "white"),
    level: "中型SUV",
    size: "4695×1902×1710",
    seats: 5,
    trims: [
      {
        id: 30101,
        year: "2025",
        trim: "舒适型",
        price: 169800,
        engine: "1.5T",
        gearbox: "7挡双离合",
        extras: ["倒车影像", "定速巡航"],
      },
      {
        id: 30102,
        year: "2025",
        trim: "豪华型",
        price: 196800,
        engine: "2.0T",
        gearbox: "8挡手自一体",
        extras: ["倒车影像", "自适应巡航", "全景天窗", "座椅加热"],
      },
    ],
  },
  {
    carSerialId: 302,
    carSerialName: "安澜L7",
    brandName: "安澜",
    brandImgUrl: badge("anlan"),
    imageUrl: carPicture("sedan", "blue"),
    level: "中型车",
    size: "4868×1843×1462",
    seats: 5,
    trims: [
      {
        id: 30201,
        year: "2024",
        trim: "尊享版",
        price: 159800,
        engine: "1.5T",
        gearbox: "CVT无级变速",
        extras: ["倒车影像", "自适应巡航", "座椅加热"],
      },
    ],
  },
  {
    carSerialId: 303,
    carSerialName: "云棹E3",
    brandName: "云棹",
    brandImgUrl: badge("yunzhao"),
    imageUrl: carPicture("electric-sedan", "silver"),
    level: "紧凑型车",
    size: "4520×1820×1505",
    seats: 5,
    trims: [
      {
        id: 30301,
        year: "2025",
        trim: "长续航版",
        price: 142800,
        engine: "纯电动",
        gearbox: "单速变速箱",
        extras: ["倒车影像", "自适应巡航", "座椅加热"],
      },
    ],
  },
];

/**
 * Models keep the catalogue's order and lose the `trims` list. The first is named "驰岳X5 2025款 1.5T
 * 舒适型". A field that both types had would take the trim's value, which is spread last.
 */
export const carModels: CarModel[] = catalogue.flatMap(({ trims, ...series }) =>
  trims.map((trim) => ({
    ...series,
    ...trim,
    name: `${series.carSerialName} ${trim.year}款 ${trim.engine} ${trim.trim}`,
  })),
);

/**
 * Takes the id as a number or as text, such as "30102". What is no number becomes NaN, which
 * equals no id, so the result is undefined.
 */
export const carModelById = (id: unknown): CarModel | undefined =>
  carModels.find((model) => model.id === Number(id));
