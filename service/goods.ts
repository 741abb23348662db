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
  skuImage: string;
  spec: string;
  /** Yuan. */
  price: number;
  stock: number;
}

export const merchants: Merchant[] = [
  { merchantId: 11, merchantName: "云聚车服自营旗舰店" },
  { merchantId: 12, merchantName: "天河车品生活馆" },
];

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
  ];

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

export const goodsBySku = (skuId: unknown): Goods | undefined =>
  goods.find((one) => one.skuId === Number(skuId));
