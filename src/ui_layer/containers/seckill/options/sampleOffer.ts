import { CHANNEL_CITY_ID } from "@components/newCar/channel/askChannel";
import type { FlashSale } from "@components/seckill/flashSale";

const sku = {
  name: "安澜L7 2025款",
  seckillPrice: 128_800,
  saleStockNum: 3,
  activityDeposit: 999,
  finalPayment: 127_801,
};

/** Shown where a link names no offer. It has no `goodsSkuId`, so it can't be ordered. */
export const sampleOffer: FlashSale = {
  goodFullName: "安澜L7 2025款 1.5T 舒适型",
  goodImages: [],
  cities: [{ id: CHANNEL_CITY_ID, name: "广州市" }],
  specifications: [
    { attribute: { displayName: "内饰颜色" }, values: [{ value: "#DEB887", displayName: "米驼色" }] },
  ],
  merchant: { merchantId: 21, merchantName: "穗通汽车城" },
  activity: { status: 0, goodsSku: sku },
  sku,
};
