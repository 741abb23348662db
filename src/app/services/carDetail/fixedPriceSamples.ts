/*
 * Builds fixed data for one car model: the car with its two colours, its price, its parameter
 * table, a dealer and an empty comparison. The exports are plain constants made when the module
 * loads, so nothing is requested or calculated later. One `params` record feeds both
 * `priceCalculation` and `carParams`, each in the shape its type wants. The objects are shared
 * rather than copied, so a change made through one export shows in the others that hold the same
 * object.
 */
import type { CarPkResult } from "@store/slices/carpkres";
import type { CarParamTable } from "./carParams";

/** A brand or a level of cars. */
interface Category {
  id: number;
  name: string;
  desc: string;
  parentId: number;
  displayOrder: number;
}

/** A car in one of its colours. */
interface CarSku {
  id: number;
  goodsSkuId: number;
  skucode: string;
  barcode: string;
  name: string;
  productName: string;
  displayName: string;
  desc: string;
  onsale: boolean;
  deleted: boolean;
  ecPrice: number;
  salePriceMin: number;
  salePriceMax: number;
  /** Specification values by their specifications. */
  specificationMap: Record<string, number>;
}

export interface FixedPriceCar {
  productId: number;
  goodsId: number;
  name: string;
  /**
   * Text here, whereas `CarSku.ecPrice` is a number: "169800" for the car and 169800 for its SKUs.
   * Convert before comparing or adding.
   */
  ecPrice: string;
  fixedPrice: number | null;
  images: string[];
  cities: { id: number; cityName: string }[];
  skus: CarSku[];
  carBrand: Category;
  carLevel: Category;
  carModel: {
    id: number;
    year: string;
    carSerialId: number;
    version: string;
    name: string;
    onSale: boolean;
    officialPrice: number;
    standardWarranty: string;
    overallRating: number;
    engine: string;
    gearbox: string;
    fuelType: string;
  };
  carSerial: {
    id: number;
    name: string;
    desc: string;
    carBrandId: number;
    carLevelId: number;
    isDeleted: boolean;
  };
}

/** What a car costs in the end. Amounts are yuan. */
interface PriceEstimate {
  totalPrice: number;
  /** Amounts by their names. */
  detail: Record<string, number>;
}

interface InstalmentEstimate extends PriceEstimate {
  firstPay: number;
  monthlyPay: number;
  interest: number;
}

/**
 * Every part is optional, so a reader has to cope with a calculation that has no `full` or `loan`,
 * as in `priceCalculation` below.
 */
export interface PriceCalculation {
  full?: PriceEstimate;
  /** One for each pair of first payment and term. */
  loan?: InstalmentEstimate[];
  ecPrice?: number;
  /** Values by section and name. */
  params?: Record<string, Record<string, string>>;
}

export interface Dealer {
  id: number;
  name: string;
  logoUrl: string;
}

/**
 * Only the id, the colour and the colour's specification value differ between SKUs. `skuOf(1,
 * "珍珠白", 11)` gives `goodsSkuId` 1001, `skucode` "CY-X5-1" and `specificationMap` { "1": 11, "2":
 * 21 }.
 */
const skuOf = (id: number, colour: string, colourId: number): CarSku => ({
  id,
  goodsSkuId: id + 1000,
  skucode: `CY-X5-${id}`,
  barcode: "",
  name: `驰岳X5 ${colour}`,
  productName: "驰岳X5 1.5T 舒适型",
  displayName: colour,
  desc: "",
  onsale: true,
  deleted: false,
  ecPrice: 169800,
  salePriceMin: 169800,
  salePriceMax: 169800,
  specificationMap: { "1": colourId, "2": 21 },
});

/**
 * The ids have to agree across the nested records: `carModel.carSerialId` and `carSerial.id` are
 * both 301, `carSerial.carBrandId` matches `carBrand.id` (3), and `carSerial.carLevelId` matches
 * `carLevel.id` (5). Change them in pairs.
 */
export const hotCar: FixedPriceCar = {
  productId: 30101,
  goodsId: 40101,
  name: "驰岳X5 1.5T 舒适型",
  ecPrice: "169800",
  fixedPrice: null,
  images: ["/cars/white/suv.svg"],
  cities: [{ id: 27846, cityName: "广州市" }],
  skus: [skuOf(1, "珍珠白", 11), skuOf(2, "石墨黑", 12)],
  carBrand: { id: 3, name: "驰岳", desc: "", parentId: 0, displayOrder: 1 },
  carLevel: { id: 5, name: "中型SUV", desc: "", parentId: 0, displayOrder: 5 },
  carModel: {
    id: 30101,
    year: "2025",
    carSerialId: 301,
    version: "舒适型",
    name: "驰岳X5 2025款 1.5T 舒适型",
    onSale: true,
    officialPrice: 169800,
    standardWarranty: "三年或10万公里",
    overallRating: 4,
    engine: "1.5T",
    gearbox: "7挡双离合",
    fuelType: "汽油",
  },
  carSerial: { id: 301, name: "驰岳X5", desc: "", carBrandId: 3, carLevelId: 5, isDeleted: false },
};

/**
 * The same object as `hotCar`, not a copy.
 */
export const carInfo: FixedPriceCar = hotCar;

/**
 * Section title, then parameter name, then value. The keys keep the order in which they are
 * written, and `carParams` below takes over that order.
 */
const params: Record<string, Record<string, string>> = {
  基本信息: { 级别: "中型SUV", 能源类型: "汽油" },
  车体: { "长×宽×高(mm)": "4695×1902×1710", 座位数: "5" },
  发动机: { 排量: "1.5L", 进气形式: "涡轮增压" },
  电池电动机: { 电动机总功率: "-" },
  变速箱: { 挡位个数: "7", 变速箱类型: "双离合" },
  底盘制动: { 驱动方式: "前置前驱", 驻车制动类型: "电子驻车" },
  安全配置: { 主驾驶安全气囊: "●", 副驾驶安全气囊: "●" },
  车轮: { qianluntaiguige: "235/55 R18", houluntaiguige: "235/55 R18" },
  新车辅助: { dingsuxunhang: "●", daocheyingxiang: "●" },
  门窗后视镜: { quanjingtianchuang: "○" },
  灯光: { rijianxingchedeng: "●" },
  内部配置: { duogongnengfangxiangpan: "●" },
  座椅: { zuoyijiare: "○" },
  娱乐通讯: { lanya: "●" },
  空调冰箱: { zidongkongtiao: "●" },
};

export const priceCalculation: PriceCalculation = { ecPrice: 169800, params };

/**
 * Wraps each section without copying its values: the entry for 车体 becomes 车体: { iconUrl, data },
 * where `data` is the very record inside `params`.
 */
export const carParams: CarParamTable = {
  params: Object.fromEntries(Object.entries(params).map(([title, data]) => [title, { iconUrl: "", data }])),
};

export const nearDealers: Dealer[] = [{ id: 123, name: "驰岳汽车天河4S店", logoUrl: "" }];

export const comparedCars: CarPkResult = { cars: [], items: {} };
