// What the options show where their opener gives nothing.
import type { BuyOptionsCarInfo } from "./BuyOptions";
import { buyTypeFixPrice } from "./BuyType";
import type { ColorGroup, NewCarSku } from "./NewCarProduct";
import type { PickupProvince } from "./places";

/**
 * Sold at a fixed price, so the options open in that mode.
 */
export const sampleCar: BuyOptionsCarInfo = {
  buytype: buyTypeFixPrice,
  name: "安澜L7 2025款 1.5T 舒适型",
  priceStr: "14.68",
  brandId: 1,
};

export const sampleColors: ColorGroup[] = [
  {
    attribute: { displayName: "内饰颜色" },
    values: [{ id: 21, attributeId: 2, value: "#000000", displayName: "黑色" }],
  },
  {
    attribute: { displayName: "车型颜色" },
    values: [{ id: 11, attributeId: 1, value: "#2C190B", displayName: "瞪羚棕" }],
  },
];

/**
 * The map runs from `attributeId` to value id: 1 takes 11 (瞪羚棕) and 2 takes 21 (黑色), so these ids
 * must match `sampleColors`.
 */
export const sampleSkus: NewCarSku[] = [{ id: 1, specificationMap: { 1: 11, 2: 21 }, stock: 192 }];

/**
 * `firstPlace` of this list gives 广东省 with 广州市, id 27846.
 */
export const sampleProvinces: PickupProvince[] = [
  { id: 1, name: "广东省", children: [{ id: 27846, name: "广州市" }] },
  { id: 2, name: "湖南省", children: [{ id: 25246, name: "长沙市" }] },
];
