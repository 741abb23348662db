/*
 * Answers requests for a car's parameter table and for its highlights. An id from the path or
 * query goes through modelOf to a CarModel, from which both answers are worked out at request
 * time. The table comes from SECTIONS, where a cell is either fixed text or a function of the
 * model; paramsOf runs those functions. The comparison feature also calls paramsOf and reads its
 * sections by position, so their order matters beyond this page.
 */
import type { CarHighlights, CarParamTable } from "@app/services/carDetail/carParams";
import { type CarModel, carModelById, carModels, isElectric } from "../data/carSales/cars";
import { modelOfProduct } from "../data/carSales/offers";
import { inTurn } from "../lists";
import { priceText } from "../money";
import { serviceIcon } from "../pictures";
import { ok, type Routes } from "../types";

/** Every new car on sale is one of the models. */
const modelOf = (id: string | undefined): CarModel =>
  carModelById(id) ?? modelOfProduct(id) ?? inTurn(carModels, Number(id) || 0);

type Value = string | ((model: CarModel) => string);
/**
 * The comparison translates these exact signs into words, so a sign changed here alone would show
 * up there untranslated.
 */
const FITTED = "●";
const OPTIONAL = "○";
const NONE = "-";
/**
 * The name must match an entry of the model's extras exactly. Otherwise the cell shows `without`,
 * which lets a row tell "can be ordered" from "not available".
 */
const extra =
  (name: string, without = NONE): Value =>
  ({ extras }) =>
    extras.includes(name) ? FITTED : without;
/**
 * Picks one measure out of a size text: for "4680×1850×1460", place 1 gives "1850". A place that
 * the text lacks gives "-".
 */
const sizeAt =
  (place: number): Value =>
  ({ size }) =>
    size.split("×")[place] ?? NONE;

/**
 * All models get the same sections and rows in the same order, which lets the comparison line cars
 * up by index. Its detail request counts sections from 1, so 2 means 车身; put a new section at the
 * end to keep the existing numbers.
 */
const SECTIONS: [title: string, icon: string, values: Record<string, Value>][] = [
  [
    "基本参数",
    "car",
    {
      厂商指导价: ({ price }) => `${priceText(price)}元`,
      厂商: ({ maker }) => maker,
      级别: ({ level }) => level,
      能源类型: (model) => (isElectric(model) ? "纯电动" : "汽油"),
      // trim removes the space left over when one of the two parts is empty.
      发动机: ({ engine, intake }) => `${engine} ${intake}`.trim(),
      变速箱: ({ gearbox }) => gearbox,
    },
  ],
  [
    "车身",
    "ruler-measure",
    {
      "长度(mm)": sizeAt(0),
      "宽度(mm)": sizeAt(1),
      "高度(mm)": sizeAt(2),
      "座位数(个)": ({ seats }) => String(seats),
      // More than four seats counts as five doors, so a five-seater of level SUV reads "5门5座SUV"
      // and a four-seater starts with "3门4座".
      车身结构: ({ level, seats }) => `${seats > 4 ? 5 : 3}门${seats}座${level}`,
    },
  ],
  [
    "底盘转向",
    "car-suspension",
    {
      // The price limits in this table are exclusive: a car at exactly 250,000 still has
      // front-wheel drive. At 160,000 a car has the multi-link rear axle and both kinds of extra
      // airbags, but not four-wheel drive or leather seats.
      驱动方式: ({ price }) => (price > 250_000 ? "前置四驱" : "前置前驱"),
      前悬架类型: "麦弗逊式独立悬架",
      后悬架类型: ({ price }) => (price > 120_000 ? "多连杆式独立悬架" : "扭力梁式非独立悬架"),
      助力类型: "电动助力",
      驻车制动类型: "电子驻车",
    },
  ],
  [
    "安全装备",
    "shield-check",
    {
      "主/副驾驶座安全气囊": FITTED,
      前排侧气囊: ({ price }) => (price > 100_000 ? FITTED : OPTIONAL),
      "前/后排头部气囊(气帘)": ({ price }) => (price > 150_000 ? FITTED : OPTIONAL),
      胎压监测: FITTED,
      儿童座椅接口: FITTED,
      ABS防抱死: FITTED,
      车身稳定控制: FITTED,
    },
  ],
  [
    "辅助操控",
    "device-gamepad-2",
    {
      倒车影像: extra("倒车影像", OPTIONAL),
      定速巡航: extra("定速巡航"),
      自适应巡航: extra("自适应巡航"),
      自动驻车: FITTED,
      上坡辅助: FITTED,
    },
  ],
  ["方向盘", "steering-wheel", { 材质: "真皮", 多功能按键: FITTED, 加热: NONE }],
  [
    "座椅",
    "armchair",
    {
      材质: ({ price }) => (price > 200_000 ? "真皮" : "仿皮"),
      加热: extra("座椅加热", OPTIONAL),
      副驾驶座电动调节: ({ price }) => (price > 200_000 ? FITTED : NONE),
      后排座椅放倒方式: "比例放倒",
    },
  ],
  [
    "外部与空调",
    "air-conditioning",
    { 全景天窗: extra("全景天窗"), 铝合金轮圈: FITTED, 自动空调: FITTED, 车内空气净化: OPTIONAL },
  ],
];

export const paramsOf = (model: CarModel): CarParamTable => ({
  params: Object.fromEntries(
    SECTIONS.map(([title, icon, values]) => [
      title,
      {
        iconUrl: serviceIcon(icon, "blue"),
        data: Object.fromEntries(
          Object.entries(values).map(([name, value]) => [
            name,
            typeof value === "string" ? value : value(model),
          ]),
        ),
      },
    ]),
  ),
});

/**
 * Ordered by how soon a car gets them: cheaper models show only the first four, so moving a row
 * can change what they claim to have.
 */
const SAFETY = [
  ["胎压监测", "gauge"],
  ["车身稳定", "car-suspension"],
  ["并线辅助", "arrow-merge"],
  ["车道预警", "road"],
  ["主动刹车", "hand-stop"],
  ["疲劳提醒", "eye-check"],
] as const;

const highlightsOf = (model: CarModel): CarHighlights => {
  // Exactly 200,000 still counts as the slower group. This one flag picks the figures for safety,
  // power and cabin together, while the energy figure depends on isElectric alone.
  const isQuick = model.price > 200_000;
  return {
    anquanqinang: { weight: isQuick ? "8" : "6", unit: "个" },
    zhudonganquan: {
      carParamsConfigSubModels: SAFETY.slice(0, isQuick ? 6 : 4).map(([paramsChiName, icon]) => ({
        paramsChiName,
        paramsLogo: serviceIcon(icon, "blue"),
      })),
    },
    zongheyouhao: isElectric(model) ? { weight: "13.6", unit: "kWh" } : { weight: "7.2", unit: "L" },
    donglixingneng: {
      weight: isQuick ? "6.8" : "9.6",
      unit: "秒",
      carParamsConfigSubModels: [
        { paramsChiName: "最大功率", parentId: isQuick ? 185 : 124, unit: "kW" },
        { paramsChiName: "最大扭矩", parentId: isQuick ? 380 : 265, unit: "N·m" },
        { paramsChiName: "最高车速", parentId: isQuick ? 220 : 195, unit: "km/h" },
      ],
    },
    cheneitiyan: {
      weight: isQuick ? "4.8" : "4.3",
      unit: "分",
      carParamsConfigSubModels: [...model.extras, "蓝牙", "自动空调", "多功能方向盘"].map(
        (paramsChiName) => ({ paramsChiName }),
      ),
    },
  };
};

const CAR_PARAMS = "GET /ncar-main-mapp/car-mapi/goods/carparams";
export const routes: Routes = {
  [`${CAR_PARAMS}/carmodel/:id`]: ({ params }) => ok(paramsOf(modelOf(params.id))),
  [`${CAR_PARAMS}/productId/:id`]: ({ params }) => ok(paramsOf(modelOf(params.id))),
  // The merchant in the path has no influence on the answer.
  [`${CAR_PARAMS}/goodsId/:id/mid/:merchant`]: ({ params }) => ok(paramsOf(modelOf(params.id))),
  "GET /ncar-flagship-mapp/carCompApi/getCarModel": ({ query }) => {
    // Results are keyed by the id as it was asked for, not by the id of the model found, so the
    // caller can look up its own ids. Repeated ids fall together into one entry.
    const ids = (query.get("carModelIds") ?? "").split(",");
    return ok({ carParamDetails: Object.fromEntries(ids.map((id) => [id, highlightsOf(modelOf(id))])) });
  },
};
