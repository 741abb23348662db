/*
 * Holds the shop's fixed catalogue and the ways to search it. Each row of TABLE becomes one Goods
 * at load, with ids counted from its place and a picture address made from its drawing's name.
 * goodsBySku finds goods by id and goodsDrawnAs by the end of that picture address.
 */
import { pictureOf } from "./pictures";

export interface Merchant {
  merchantId: number;
  merchantName: string;
}

/** Goods of the car-life shop, each with one variant. */
export interface Goods {
  skuId: number;
  productId: number;
  merchantId: number;
  skuName: string;
  /**
   * Has to end in the drawing's file name, such as "/wax.svg", since goodsDrawnAs compares that
   * ending.
   */
  skuImage: string;
  spec: string;
  /** Yuan. */
  price: number;
  /**
   * Pieces left; 0 occurs in the table, so goods can be listed and yet be sold out.
   */
  stock: number;
}

export const merchants: Merchant[] = [
  { merchantId: 11, merchantName: "davo自营旗舰店" },
  { merchantId: 12, merchantName: "天河车品生活馆" },
];

/**
 * The order of rows sets the ids, so a new row belongs at the end: one put in between would shift
 * the ids of all rows after it. The merchant must be a merchantId from the list above.
 */
const TABLE: [merchant: number, picture: string, name: string, spec: string, price: number, stock: number][] =
  [
    [11, "engine-oil", "全合成机油 5W-30 4L", "4L装", 268, 86],
    [11, "dashcam", "高清夜视行车记录仪 前后双录", "带64G卡", 399, 35],
    [11, "wiper", "无骨静音雨刮器 一对装", "24+18英寸", 79, 120],
    [11, "tyre", "静音舒适轮胎 225/60R18", "225/60R18", 629, 4],
    [12, "seat-cover", "四季通用透气座垫 五座全套", "米棕色", 458, 27],
    [12, "perfume", "车载香薰 木质淡香", "雪松", 59, 200],
    [12, "phone-mount", "磁吸车载手机支架", "出风口款", 49, 3],
    [12, "vacuum", "无线车载吸尘器", "珍珠白", 189, 0],
    [11, "air-purifier", "车载空气净化器 除甲醛除异味", "石墨灰", 299, 60],
    [11, "battery", "免维护蓄电池 启停专用", "12V 60Ah", 428, 40],
    [11, "brake-pads", "陶瓷刹车片 前轮一套", "前轮", 219, 52],
    [11, "coolant", "长效防冻冷却液 4L", "-35℃", 69, 150],
    [11, "tool-kit", "随车工具箱 46件套", "铬钒钢", 149, 36],
    [11, "spark-plugs", "铱金火花塞 四支装", "四支", 188, 64],
    [11, "air-filter", "高效空气滤芯", "通用款", 49, 130],
    [12, "child-seat", "儿童安全座椅 0至12岁", "活力红", 1099, 18],
    [12, "floor-mat", "全包围皮革脚垫 五座", "黑色米线", 268, 33],
    [12, "inflator", "数显车载充气泵 预设胎压", "无线款", 159, 75],
    [12, "jump-starter", "汽车应急启动电源", "12000毫安时", 329, 28],
    [12, "neck-pillow", "记忆棉颈枕 一对装", "雾霾蓝", 89, 90],
    [12, "sponge-set", "洗车海绵毛巾七件套", "七件套", 39, 240],
    [12, "sunshade", "前挡遮阳伞 隔热降温", "大号", 45, 180],
    [12, "wash-gun", "家用高压洗车水枪", "含泡沫壶", 199, 48],
    [12, "wax", "棕榈养护车蜡 送海绵", "200克", 79, 110],
    [12, "car-charger", "双口车载快充 66W", "银黑", 69, 160],
  ];

/**
 * The second row, the dashcam, has place 1 and so gets skuId 90002 and productId 80002.
 */
export const goods: Goods[] = TABLE.map(([merchantId, picture, skuName, spec, price, stock], place) => ({
  skuId: 90001 + place,
  productId: 80001 + place,
  merchantId,
  skuName,
  skuImage: pictureOf(`goods/${picture}.svg`),
  spec,
  price,
  stock,
}));

/**
 * Number lets an id from a query or path match, so "90002" finds the dashcam; an unknown id or one
 * that is no number gives undefined.
 */
export const goodsBySku = (skuId: unknown): Goods | undefined =>
  goods.find((one) => one.skuId === Number(skuId));

/** Goods by the names of their drawings, in this order. */
export const goodsDrawnAs = (...names: string[]): Goods[] =>
  names.flatMap((name) => goods.filter(({ skuImage }) => skuImage.endsWith(`/${name}.svg`)));
