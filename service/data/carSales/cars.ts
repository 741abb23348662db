/*
 * Builds the catalogue of car models from a text table when the module loads. Each line of the
 * table is one series, which is multiplied by the model years and by a set of trims chosen from
 * its body and price. Ids, names and prices are worked out on the way, so they depend on the order
 * of the table, the years and the trims. The brand list and the lookup by id are then derived from
 * the finished models.
 */
import { keysOf, oneOf } from "../../lists";
import { carPicture, type PaintName, pictureOf } from "../../pictures";

/**
 * The keys are the words that the table uses for a body, and the values are spread into each
 * series of that body. A key that starts with "electric" also gets the electric trims.
 */
const BODIES = {
  "city-car": { level: "微型车", size: "3020×1493×1621", seats: 4 },
  hatchback: { level: "小型车", size: "4100×1760×1490", seats: 5 },
  sedan: { level: "中型车", size: "4868×1843×1462", seats: 5 },
  "electric-sedan": { level: "紧凑型车", size: "4520×1820×1505", seats: 5 },
  coupe: { level: "跑车", size: "4640×1940×1290", seats: 4 },
  "compact-suv": { level: "小型SUV", size: "4330×1810×1610", seats: 5 },
  suv: { level: "中型SUV", size: "4695×1902×1710", seats: 5 },
  "electric-suv": { level: "中型SUV", size: "4750×1921×1650", seats: 5 },
  mpv: { level: "MPV", size: "5120×1932×1780", seats: 7 },
  pickup: { level: "皮卡", size: "5365×1940×1880", seats: 5 },
} as const;
export type Body = keyof typeof BODIES;

/**
 * The record type demands a name for each PaintName, and its keys are what the table's colours are
 * matched against.
 */
export const PAINT_NAMES: Record<PaintName, string> = {
  white: "珍珠白",
  black: "曜石黑",
  silver: "星河银",
  red: "赤霞红",
  blue: "远山蓝",
  green: "松林绿",
  orange: "晨光橙",
};

/** Brand, letter, mark, maker, id, series, body, paint, and the plainest trim's price in 10,000 yuan. */
const TABLE = `
安澜 A anlan 安澜汽车 302 安澜L7 sedan blue 15.98
安澜 A anlan 安澜汽车 392 安澜L5 sedan silver 10.98
安澜 A anlan 安澜汽车 393 安澜S1 coupe red 22.98
北冕 B beimian 北冕汽车 304 北冕B5 sedan white 12.98
北冕 B beimian 北冕汽车 305 北冕T6 compact-suv blue 11.58
驰岳 C chiyue 驰岳汽车 301 驰岳X5 suv white 16.98
驰岳 C chiyue 驰岳汽车 390 驰岳X3 compact-suv orange 10.98
驰岳 C chiyue 驰岳皮卡 391 驰岳T9 pickup black 14.58
鼎岚 D dinglan 鼎岚汽车 306 鼎岚M8 mpv black 22.98
鼎岚 D dinglan 鼎岚汽车 307 鼎岚M6 mpv white 13.98
德朗克 D delangke 华晖德朗克 308 德朗克E50 sedan black 31.98
德朗克 D delangke 华晖德朗克 309 德朗克U30 compact-suv silver 27.98
德朗克 D delangke 进口德朗克 310 德朗克K80 coupe blue 88.98
弗兰诺 F fulannuo 进口弗兰诺 311 弗兰诺Vento coupe red 128.8
格瑞森 G geruisen 进口格瑞森 312 格瑞森Heath suv green 68.98
鹤鸣 H heming 鹤鸣汽车 313 鹤鸣H9 sedan black 30.98
鹤鸣 H heming 鹤鸣汽车 396 鹤鸣G6 sedan white 13.38
嘉屿 J jiayu 嘉屿汽车 314 嘉屿小满 city-car orange 4.98
嘉屿 J jiayu 嘉屿汽车 315 嘉屿青柠 hatchback green 7.98
科维敦 K keweidun 东海科维敦 316 科维敦Tarn suv silver 23.98
科维敦 K keweidun 进口科维敦 317 科维敦Mesa pickup blue 45.98
洛维亚 L luoweiya 江汉洛维亚 318 洛维亚Lune hatchback red 11.98
洛维亚 L luoweiya 江汉洛维亚 319 洛维亚Aube compact-suv white 14.58
墨隼 M mosun 墨隼汽车 320 墨隼01 electric-sedan black 25.98
诺瑞克 N nuoruike 诺瑞克亚太 321 诺瑞克N60 suv blue 33.98
诺瑞克 N nuoruike 诺瑞克亚太 322 诺瑞克N40 compact-suv white 26.58
磐岳 P panyue 磐岳汽车 397 磐岳H8 suv black 21.98
磐岳 P panyue 磐岳汽车 323 磐岳P7 pickup silver 13.68
青屿 Q qingyu 青屿汽车 398 青屿M5 mpv silver 19.48
青屿 Q qingyu 青屿汽车 324 青屿豆 city-car white 5.98
秋津 Q qiujin 广汇秋津 325 秋津枫 sedan red 17.98
秋津 Q qiujin 广汇秋津 326 秋津岚 compact-suv silver 15.98
秋津 Q qiujin 进口秋津 327 秋津和 mpv black 48.98
瑞川 R ruichuan 瑞川汽车 328 瑞川R5 sedan silver 8.98
森陆 S senlu 森陆汽车 329 森陆林海 suv green 15.58
森陆 S senlu 森陆汽车 330 森陆晨曦 compact-suv orange 10.58
拓原 T tuoyuan 拓原汽车 331 拓原T9 pickup green 16.88
维洛尼 W weiluoni 进口维洛尼 332 维洛尼Riva coupe silver 76.8
玄鹿 X xuanlu 玄鹿汽车 333 玄鹿ES electric-suv blue 29.98
玄鹿 X xuanlu 玄鹿汽车 401 玄鹿Q3 city-car green 5.98
云棹 Y yunzhao 云棹汽车 303 云棹E3 electric-sedan silver 14.28
云棹 Y yunzhao 云棹汽车 394 云棹E5 electric-suv green 17.98
云棹 Y yunzhao 云棹汽车 395 云棹E7旅行版 electric-sedan blue 24.98
逸鲲 Y yikun 逸鲲汽车 399 逸鲲A4 hatchback blue 9.58
舟行 Z zhouxing 舟行汽车 400 舟行V7 sedan white 9.98
`;

interface Series {
  carSerialId: number;
  carSerialName: string;
  /**
   * Not in the table: it is the brand's position by first appearance, counted from 1.
   */
  brandId: number;
  brandName: string;
  letter: string;
  /** Who builds it: a brand may have several makers. */
  maker: string;
  /** The brand's badge. */
  brandImgUrl: string;
  /**
   * Depends on body and paint alone, so series that agree in both share a picture.
   */
  imageUrl: string;
  body: Body;
  /** The paint that the series is pictured in. */
  paint: PaintName;
  level: string;
  /** Length, width and height in millimetres. */
  size: string;
  seats: number;
}

interface Trim {
  trim: string;
  /**
   * Also what isElectric goes by, so the electric trims must keep the exact same text.
   */
  engine: string;
  /**
   * Empty for an electric car.
   */
  intake: string;
  gearbox: string;
  extras: string[];
}

/** One trim of a series, in one model year. */
export interface CarModel extends Series, Trim {
  id: number;
  name: string;
  year: string;
  /** Yuan. */
  price: number;
}

const COMFORT = ["倒车影像", "定速巡航"];
/**
 * The order matters: the long-range electric trim leaves out the item at index 2, the panoramic
 * roof. It does so with toSpliced, which copies, so this shared list stays whole.
 */
const LUXURY = ["倒车影像", "自适应巡航", "全景天窗", "座椅加热"];
const TURBO = "涡轮增压";

/** Each with how much dearer it is than the plainest. */
const TRIMS: Record<"electric" | "small" | "usual" | "large", readonly (readonly [number, Trim])[]> = {
  electric: [
    [
      1,
      {
        trim: "长续航版",
        engine: "纯电动",
        intake: "",
        gearbox: "单速变速箱",
        extras: LUXURY.toSpliced(2, 1),
      },
    ],
    [1.22, { trim: "四驱性能版", engine: "纯电动", intake: "", gearbox: "单速变速箱", extras: LUXURY }],
  ],
  small: [
    [1, { trim: "舒适型", engine: "1.5L", intake: "自然吸气", gearbox: "5挡手动", extras: [] }],
    [1.1, { trim: "精英型", engine: "1.5L", intake: "自然吸气", gearbox: "CVT无级变速", extras: COMFORT }],
    [1.24, { trim: "豪华型", engine: "1.5T", intake: TURBO, gearbox: "CVT无级变速", extras: LUXURY }],
  ],
  usual: [
    [1, { trim: "舒适型", engine: "1.5T", intake: TURBO, gearbox: "7挡双离合", extras: COMFORT }],
    [1.16, { trim: "豪华型", engine: "2.0T", intake: TURBO, gearbox: "8挡手自一体", extras: LUXURY }],
    [1.3, { trim: "尊享型", engine: "2.0T", intake: TURBO, gearbox: "8挡手自一体", extras: LUXURY }],
  ],
  large: [
    [1, { trim: "豪华型", engine: "2.0T", intake: TURBO, gearbox: "8挡手自一体", extras: LUXURY }],
    [1.38, { trim: "旗舰型", engine: "3.0T", intake: TURBO, gearbox: "8挡手自一体", extras: LUXURY }],
  ],
};
/**
 * Newest first, as the index is the number of years back, and each year back takes 3% off the
 * price.
 */
const YEARS = ["2025", "2024", "2023"];

/**
 * The price is in units of 10,000 yuan, as in the table. The body is tested first, so a city car
 * gets the electric trims however cheap it is. A price of exactly 12 falls under usual, and
 * exactly 25 under large.
 */
function trimsOf(body: Body, price: number) {
  if (body.startsWith("electric") || body === "city-car") return TRIMS.electric;
  if (price < 12) return TRIMS.small;
  return price < 25 ? TRIMS.usual : TRIMS.large;
}

/** Price lists end in 800 yuan. */
const rounded = (yuan: number): number => Math.round(yuan / 1000) * 1000 - 200;

/**
 * Without the trim, the line breaks at both ends of the table would yield empty lines, and so
 * nameless series.
 */
const LINES = TABLE.trim().split("\n");
/**
 * A set keeps the order of first appearance, which makes the brand ids. A new brand put in the
 * middle of the table shifts the ids of those after it.
 */
const BRAND_NAMES = [...new Set(LINES.map((line) => line.split(" ")[0]))];

/**
 * The fields are split at single spaces, so none may contain one, and a doubled space would shift
 * all that follow.
 */
function modelsIn(line: string): CarModel[] {
  const [brandName = "", letter = "", mark, maker = "", id, carSerialName = "", shape, colour, price] =
    line.split(" ");
  const body = oneOf(keysOf(BODIES), shape);
  const paint = oneOf(keysOf(PAINT_NAMES), colour);
  const series: Series = {
    carSerialId: Number(id),
    brandId: BRAND_NAMES.indexOf(brandName) + 1,
    carSerialName,
    brandName,
    letter,
    maker,
    body,
    paint,
    brandImgUrl: pictureOf(`cars/brands/${mark}.svg`),
    imageUrl: carPicture(body, paint),
    ...BODIES[body],
  };
  // Series 302 at 15.98 has three trims, so 2025 gets ids 30201 to 30203 and 2024 starts at 30204.
  // Its plainest trim costs 159,800 in 2025; a year back, 155,006 is rounded to 154,800. With at
  // most nine models a series, the ids stay within its hundred.
  return YEARS.flatMap((year, back) =>
    trimsOf(body, Number(price)).map(([dearer, trim], place, all) => ({
      ...series,
      ...trim,
      id: series.carSerialId * 100 + back * all.length + place + 1,
      year,
      price: rounded(Number(price) * 10_000 * dearer * (1 - back * 0.03)),
      name: `${carSerialName} ${year}款 ${trim.engine} ${trim.trim}`,
    })),
  );
}

export const carModels: CarModel[] = LINES.flatMap(modelsIn);

/**
 * The map keeps one model per brand, in the order of the table. It is the last one, but a brand's
 * name and badge are the same in all its lines.
 */
export const carBrands = [...new Map(carModels.map((model) => [model.brandId, model])).values()].map(
  ({ brandId, brandName, brandImgUrl }) => ({ id: brandId, name: brandName, logoUrl: brandImgUrl }),
);

/**
 * These must be spelled as in the table to match a brand's name.
 */
export const HOT_BRANDS = "安澜 驰岳 云棹 鹤鸣 玄鹿 德朗克 秋津 青屿 森陆 诺瑞克".split(" ");

export const INTERIORS = ["深空黑", "米驼色"];

/** The paints that a model can be had in, its pictured one first. */
export const paintsOf = ({ paint }: CarModel): PaintName[] => [
  ...new Set<PaintName>([paint, "white", "black", "silver", "red"]),
];

/**
 * True of city cars as well, since they share the electric trims.
 */
export const isElectric = ({ engine }: CarModel): boolean => engine === "纯电动";

const DRAWN_ALL_ROUND: readonly Body[] = ["sedan", "suv", "electric-suv", "hatchback", "mpv", "pickup"];

/** The drawings of a body from the front and from behind, where it has them. */
export const otherViewsOf = (body: Body): string[] =>
  DRAWN_ALL_ROUND.includes(body) ? [`${body}-front`, `${body}-rear`] : [];

const modelsById = new Map(carModels.map((model) => [model.id, model]));
/**
 * Takes an id as text or number; anything that is not a known number finds nothing.
 */
export const carModelById = (id: unknown): CarModel | undefined => modelsById.get(Number(id));
