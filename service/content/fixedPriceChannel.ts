/*
 * Builds the fixed-price channel in two shapes from the same cars: one with named sections, and
 * one as a list of floors for the older mall. Model ids pass through inWindow, which finds an
 * offer and a colour in stock, then get a picture, and goodsOf turns them into records. itemOf
 * reshapes those records for the floors, so a change in goodsOf reaches both shapes. Models
 * without an offer or stock drop out silently.
 */
import { jumpToOffer, type Offer, offerOfModel, savingOf } from "../data/carSales/offers";
import { posterOf } from "../drawing/posters";
import { inWan } from "../money";
import { pictureOf, serviceIcon } from "../pictures";
import { staged } from "./channelPictures";

/**
 * The order counts twice: the first car that is left leads in fixedPriceFloors, and a model's
 * place decides which colour inWindow prefers.
 */
const HOT = [30201, 32501, 39001, 39401, 30101, 39901, 39801];
const PICKS = [31801, 39701, 33301];

/** Each in one of its colours that is still to be had. */
const inWindow = (modelIds: number[]): Offer[] =>
  modelIds.flatMap((modelId, place) => {
    const offer = offerOfModel("fixed", modelId);
    const inStock = offer?.skus.filter(({ stock }) => stock > 0) ?? [];
    // Even places take the first colour in stock and odd places the second, so that neighbours can
    // differ. 32501, at place 1, takes its second colour, or the first if only one is in stock.
    const sku = inStock[place % 2] ?? inStock[0];
    // The copy carries the chosen sku, so the picture, name and stock read later all belong to the
    // same colour.
    return offer && sku ? { ...offer, sku } : [];
  });

const hotCars = () => inWindow(HOT).map((offer) => ({ offer, image: offer.sku.image }));
const brandPicks = () =>
  inWindow(PICKS).map((offer) => ({ offer, image: staged(offer, [1242, 662], { foot: 130 }) }));
type Shown = ReturnType<typeof hotCars>[number];

const banner = () => pictureOf("scenes/banner-new-car.svg");

/**
 * The 0 keeps Math.max from returning -Infinity when no car is left, and from advertising a
 * negative saving.
 */
const strip = () =>
  posterOf({
    size: [1242, 297],
    tone: "night",
    picture: "cars/white/electric-sedan",
    title: "明码实价 现车直发",
    note: `本期最高直降${inWan(Math.max(0, ...inWindow([...HOT, ...PICKS]).map(savingOf)))}万`,
  });

function goodsOf({ offer, image }: Shown) {
  const { id, model, seller, sku, price, deposit } = offer;
  return {
    goodsId: id,
    goodsSkuId: sku.id,
    merchantId: seller.id,
    image,
    deposit,
    name: sku.name,
    exta: `${model.engine} ${model.gearbox} ${model.trim}`,
    suggestPrice: model.price,
    suggestPriceStr: inWan(model.price),
    fixedPrice: price,
    fixedPriceStr: inWan(price),
    saleStockRemainNum: sku.stock,
    linkObj: jumpToOffer(offer),
  };
}

export const fixedPriceChannel = () => ({
  topBanners: [{ image: banner(), linkObj: { pageId: "0802", selecrSeverItemIndex: 1 } }],
  hotGoods: hotCars().map(goodsOf),
  secondBanners: [{ image: strip() }],
  selectedGoods: brandPicks().map(goodsOf),
});

const CHANNELS = [
  ["一口价", "tag", "red"],
  ["限时抢购", "bolt", "orange"],
  ["询底价", "message-dollar", "blue"],
  ["新车拍卖", "gavel", "night"],
  ["一元夺宝", "gift", "green"],
] as const;

function itemOf(shown: Shown) {
  const goods = goodsOf(shown);
  // The ids go out twice, on the item itself and as its jump.
  const ids = { goodsId: goods.goodsId, skuId: goods.goodsSkuId, mid: goods.merchantId };
  return {
    ...ids,
    imgUrl: goods.image,
    text: goods.name,
    subText: goods.exta,
    price: goods.fixedPriceStr,
    ecPrice: goods.suggestPriceStr,
    inventory: goods.saleStockRemainNum,
    jump: ids,
  };
}

/** The same cars for the older mall, which knows its floors by their places. */
export function fixedPriceFloors() {
  const hot = hotCars().map(itemOf);
  // Places carry the meaning here, so a floor has to stay in the list even when it has no cars.
  // The first hot car goes into indexItems, the rest into items, with the strip after them.
  return [
    { items: CHANNELS.map(([text, icon, ground]) => ({ text, imgUrl: serviceIcon(icon, ground) })) },
    { items: [{ imgUrl: banner() }] },
    { indexItems: hot.slice(0, 1), items: [...hot.slice(1), { imgUrl: strip() }] },
    { items: brandPicks().map(itemOf) },
  ];
}
