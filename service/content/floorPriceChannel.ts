/*
 * Builds the numbered floors of the channel where buyers ask dealers for their lowest price. Lists
 * of model ids become floor offers through offersOfModels, and then adverts or series cards. The
 * brands come from the catalogue and the search chips from the shared car conditions, so those
 * floors do not depend on offers.
 */
import { carBrands } from "../data/carSales/cars";
import { jumpToOffer, type Offer, offerOfModel } from "../data/carSales/offers";
import { inquirersOf } from "../data/inquiries/answer";
import { posterOf } from "../drawing/posters";
import { inWan } from "../money";
import { carLevels, priceBands } from "./carConditions";
import { carBanner } from "./channelPictures";

const HOT = [30201, 30101, 39401, 32501, 39001];
const SERIES = [39701, 31301, 32101, 30601, 31501];
const BRANDS = ["驰岳", "安澜", "云棹", "磐岳", "青屿", "鹤鸣", "诺瑞克", "格瑞森", "秋津", "德朗克"];

/**
 * A model without a floor offer adds nothing, so a floor may have fewer cards than its list has
 * ids; the order is kept.
 */
const offersOfModels = (modelIds: number[]) => modelIds.flatMap((id) => offerOfModel("floor", id) ?? []);

function seriesOf(offer: Offer) {
  // The price is taken from the model, not from the offer.
  const { carSerialName, brandImgUrl, year, engine, trim, price } = offer.model;
  return {
    carSerialName,
    brandImgUrl,
    imgUrl: offer.sku.image,
    joinNumber: inquirersOf(offer),
    priceStr: inWan(price),
    version: `${year}款 ${engine} ${trim}`,
    linkObj: jumpToOffer(offer),
  };
}

const topAdvert = (offer: Offer) => ({
  imgUrl: carBanner(offer, 530, {
    tone: "ocean",
    title: "一键询底价",
    note: `${offer.model.carSerialName} 多家门店同时报价`,
    tag: "免费询价",
  }),
  linkObj: jumpToOffer(offer),
});

const middleAdvert = () => ({
  imgUrl: posterOf({
    size: [1242, 297],
    tone: "night",
    picture: "cars/orange/suv",
    title: "SUV询价专场",
    note: "比一比，再到店",
  }),
  linkObj: { pageId: "0802", searchTitleStr: "SUV", selecrSeverItemIndex: 0 },
});

/**
 * Copies just these two fields, so anything else that a condition holds stays out of the answer.
 */
const chip = ({ id, value }: { id: number; value: string }) => ({ id, value });

/**
 * The brands are filtered out of the catalogue, so they appear in its order and not in that of
 * BRANDS. The entries placed before and after them have a name and nothing else.
 */
export const floorPriceFloors = () => [
  { index: 1, items: offersOfModels([30101]).map(topAdvert) },
  { index: 2, items: offersOfModels(HOT).map(seriesOf) },
  { index: 3, items: [middleAdvert()] },
  {
    index: 4,
    items: [{ name: "热门品牌" }, ...carBrands.filter(({ name }) => BRANDS.includes(name)), { name: "更多" }],
  },
  { index: 5, searchPrice: priceBands.map(chip), searchLevel: carLevels.map(chip) },
  { index: 6, items: offersOfModels(SERIES).map(seriesOf) },
];
