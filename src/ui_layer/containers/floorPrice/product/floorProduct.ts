/*
 * Loads a product for its page and turns it into what the view statistics, the browsing history,
 * the favourites and sharing take. `getCarData` is the gate: the other functions rely on its
 * checks and read the merchant and the pictures without testing them again.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import type { ShareObject } from "@app/services/ShareService";
import type { NewCarViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import type { Visit } from "@app/services/user/BrowseHistoryStore";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { askForInquiryProduct } from "@components/buyOptions/inquiry";
import type { NewCarProduct } from "@components/buyOptions/NewCarProduct";
import { hasNames, type NamedCar, seriesNameOf, viewedCarOf } from "@components/carDetail/page/namedCar";
import { Cnf, givenId, type Id, isRecord } from "@globals";
import { addressOf } from "@network/address";
import { textsOf } from "@network/read";

export const PAGE_TITLE = "询底价";
/**
 * Goes into both the history and the shared links, so a change here alters both.
 */
const PAGE_ID = "0903";
/** Whatever city the user has chosen. */
const SHARED_CITY = 27833;

/** A product that has all that its page needs. */
export type FloorProduct = NamedCar &
  Required<Pick<NewCarProduct, "productId" | "merchant">> & { pictures: string[] };

/** Null: there is no such product, or it lacks what a page needs. */
export async function getCarData(id: Id): Promise<FloorProduct | null> {
  const product = await askForInquiryProduct(id);
  // `isRecord` also turns away a merchant that was sent as something other than an object, since
  // its fields are read later.
  if (!product?.merchant || !isRecord(product.merchant) || !hasNames(product)) return null;
  // Without a usable id in the answer, the id that was asked for is kept, so that favourites,
  // visits and links still have one.
  const productId = givenId(product.productId) ?? id;
  return { ...product, productId, merchant: product.merchant, pictures: textsOf(product.images) };
}

export const viewMessageOf = (car: FloorProduct): NewCarViewMessage => ({
  url: "FloorPriceDetailPage",
  ...viewedCarOf(car),
  merchantId: car.merchant.merchantId,
  merchantName: car.merchant.merchantName,
});

/**
 * The history takes the price divided by 10,000: 256800 becomes 25.68. `favoriteOf` passes it on
 * undivided.
 */
export const visitOf = (car: FloorProduct): Visit => ({
  img_url: car.pictures[0],
  goodsName: `【询底价】${car.name ?? ""}`,
  guideprice: Number(car.ecPrice) / 10_000,
  pageId: PAGE_ID,
  productId: car.productId,
  saveprice: car.calculateAvgDiscount,
});

export const favoriteOf = ({ productId, name, images, pictures, ecPrice }: FloorProduct): NewFavorite => ({
  itemType: FavoriteItemType.floorPrice,
  itemId: productId,
  itemName: name,
  snapshot: { imgUrl: images ? pictures[0] : placeholderPicture, goodsName: name, guidePrice: ecPrice },
  channel: "NCAR",
});

/**
 * The link names the product and a fixed city. With no pictures, `pictures[0]` is undefined and
 * the placeholder becomes the thumbnail.
 */
export function shareObjectOf(car: FloorProduct): ShareObject {
  const title = seriesNameOf(car, PAGE_TITLE);
  const page = `${Cnf.SHARE_DOMAIN}/floor_price/floor_product_details.html`;
  return {
    title,
    tagName: title,
    description: "我正在davo研究它的最底价，帮个忙！一起来看看吧",
    url: addressOf(page, { productId: car.productId, cityId: SHARED_CITY, pageId: PAGE_ID }),
    thumbImage: car.pictures[0] ?? placeholderPicture,
  };
}
