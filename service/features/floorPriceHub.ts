import { carLevels, priceBands } from "../content/carConditions";
import { trimOf } from "../content/carResults";
import { carBrands } from "../data/carSales/cars";
import { jumpToOffer, offerOfModel } from "../data/carSales/offers";
import { inquirersOf } from "../data/inquiries/answer";
import { posterOf } from "../drawing/posters";
import { priceText } from "../money";
import { ok, type Routes } from "../types";

const HOT_BRANDS = ["安澜", "驰岳", "云棹", "鹤鸣", "玄鹿", "德朗克", "秋津", "青屿", "森陆", "诺瑞克"];

const cars = (...modelIds: number[]) =>
  modelIds
    .flatMap((id) => offerOfModel("floor", id) ?? [])
    .map((offer) => ({
      type: null,
      imgUrl: offer.model.imageUrl,
      brandImgUrl: offer.model.brandImgUrl,
      text: offer.model.carSerialName,
      subText: trimOf(offer.model),
      stext: `指导价 ${priceText(offer.model.price)}`,
      joinNumber: inquirersOf(offer),
      productId: offer.id,
      jump: jumpToOffer(offer),
    }));

/** Such a list begins with an item that names it, and ends with one that isn't shown. */
const marked = (subText: string, items: object[]) => [{ subText }, ...items, { text: "更多" }];

const brands = carBrands
  .filter(({ name }) => HOT_BRANDS.includes(name))
  .map(({ id, name, logoUrl }) => ({ brandId: id, carSerialName: name, imgUrl: logoUrl }));

const conditions = [{ value: "不限" }, ...priceBands, ...carLevels].map(({ value }) => ({ text: value }));

const banner = posterOf({
  size: [1242, 534],
  picture: "cars/red/suv",
  title: "好车问底价",
  note: "一次询价，多家比价",
  tone: "rose",
});
const strip = posterOf({
  size: [1242, 300],
  picture: "cars/blue/electric-suv",
  title: "首次询价免费",
  note: "三家门店同时报价",
  tone: "sky",
  square: true,
});

const floors = () => [
  { index: 1, items: [{ imgUrl: banner }] },
  {
    index: 2,
    indexItems: cars(30102),
    items: [...cars(30201, 39401, 39001, 32501), { type: 1, imgUrl: strip }],
  },
  { index: 3, items: marked("热门品牌ID", brands) },
  { index: 4, items: marked("条件选车ID", conditions) },
  { index: 5, items: cars(39701, 39801, 33301, 39601, 32901) },
];

export const routes: Routes = {
  "GET /common-main-mapp/ncar-channel-mapi/channel/C2BBuyCar": () => ok({ floors: floors() }),
};
