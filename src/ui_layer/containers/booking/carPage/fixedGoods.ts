/*
 * Turns the page's parameters and the service's answer into one FixedGoods record, and derives
 * from it what other parts need: title, view message, history entry, favourite and shared link.
 * Defaults are settled once, in getCarData, so the derived values agree on goods and images. The
 * merchant is kept in two forms, as passed and with a default, and each function below takes the
 * one that fits its use.
 */
import { placeholderPicture } from "@app/services/goods/pictures";
import type { ShareObject } from "@app/services/ShareService";
import type { NewCarViewMessage } from "@app/services/statistics/NewCarDetailViewMessage";
import type { Visit } from "@app/services/user/BrowseHistoryStore";
import type { NewFavorite } from "@app/services/user/favoriteRequests";
import { FavoriteItemType } from "@app/services/user/favorites";
import { askForGoods } from "@components/booking/fixedPrice";
import { type ColorIndexes, colorsAt, skuAt } from "@components/buyOptions/colors";
import { hasNames, type NamedCar, seriesNameOf, viewedCarOf } from "@components/carDetail/page/namedCar";
import { Cnf, givenId, givenList, givenText, type Id } from "@globals";
import { addressOf } from "@network/address";
import { textsOf } from "@network/read";

/**
 * All of it is optional. Without a goodsId the request goes out with an empty one.
 */
export interface BuyItNowPageParams {
  goodsId?: Id | undefined;
  merchantId?: Id | undefined;
  skuId?: Id;
  /** Shown in place of the goods' own. */
  merchantName?: string | undefined;
  /** The search results pass it; the goods name their own. */
  brandId?: Id | undefined;
}

/** Goods that have loaded, with what their page was opened with. */
export interface FixedGoods {
  carData: NamedCar;
  images: string[];
  goodsId: Id;
  /** What the favourite and the shared link name. */
  skuId: Id;
  /** As the caller has passed it. */
  mid: Id | undefined;
  /** The merchant that the caller has passed, or the platform's own shop. */
  merchantId: Id;
  /**
   * A name passed by the caller wins over the product's own.
   */
  merchantName: string | undefined;
}

/**
 * Stands in when the caller names no merchant, both in the request and in the shared link.
 */
const OWN_SHOP = "5430000";
export const FIRST_COLORS: ColorIndexes = { exteriorColorIndex: 0, interiorsColorIndex: 0 };

/** Null: the goods lack what a page needs. */
export async function getCarData(params: BuyItNowPageParams): Promise<FixedGoods | null> {
  const goodsId = givenId(params.goodsId) ?? "";
  const skuId = givenId(params.skuId);
  const mid = givenId(params.merchantId);
  // The default goes into merchantId alone. The passed value stays in mid, undefined when there
  // was none, so the favourite and the view message don't claim a merchant that nobody named.
  const merchantId = mid || OWN_SHOP;
  const product = await askForGoods(goodsId, merchantId, skuId);
  // This check also narrows the type: from here on the product counts as a NamedCar.
  if (!hasNames(product)) return null;
  // The SKU is the one passed in, else the first of the product, else an empty string. Later
  // choices of colour don't change it.
  return {
    carData: product,
    images: textsOf(product.images),
    goodsId,
    skuId: skuId || (givenList(product.skus)[0]?.goodsSkuId ?? ""),
    mid,
    merchantId,
    merchantName: givenText(params.merchantName) || product.merchantName,
  };
}

export const titleOf = ({ carData }: FixedGoods): string => seriesNameOf(carData, "一口价新车");

export const viewMessageOf = ({ carData, goodsId, mid }: FixedGoods): NewCarViewMessage => ({
  url: "BuyItNowPage",
  goodsId,
  merchantId: mid,
  ...viewedCarOf(carData),
});

/**
 * Prices are turned from yuan into units of ten thousand: 146800 becomes 14.68. The SKU noted is
 * that of the first pair of colours, and the record's own serves when that pair isn't sold.
 */
export const visitOf = ({ carData, images, goodsId, merchantId, skuId }: FixedGoods): Visit => ({
  pageId: "0803",
  img_url: images[0],
  goodsName: `【一口价】${carData.name ?? ""}`,
  fixedprice: Number(carData.fixedPrice) / 10_000,
  guideprice: Number(carData.ecPrice) / 10_000,
  goodsId,
  merchantId,
  skuId: skuAt(carData, FIRST_COLORS)?.goodsSkuId ?? skuId,
  productId: carData.productId,
});

/**
 * The chosen colours go into the snapshot, but itemId stays the SKU that the page was opened with.
 * A change of colour therefore doesn't make it another favourite.
 */
export function favoriteOf(goods: FixedGoods, chosen: ColorIndexes): NewFavorite {
  const { carData, images, goodsId, skuId, mid } = goods;
  // An index that finds no colour leaves an empty name in the snapshot.
  const { exterior, interior } = colorsAt(carData, chosen);
  return {
    itemType: FavoriteItemType.fixedPrice,
    itemId: skuId,
    itemName: carData.name,
    channel: "NCAR",
    snapshot: {
      imgUrl: images[0] ?? placeholderPicture,
      goodsName: carData.name,
      fixedPrice: carData.fixedPrice,
      merchantId: mid,
      goodsId,
      style: { exterior_color: exterior?.displayName ?? "", interior_color: interior?.displayName ?? "" },
      guidePrice: carData.ecPrice,
    },
  };
}

export function getShareObj(goods: FixedGoods): ShareObject {
  // The link's mid is filled from merchantId, not from the record's own mid, so a page opened
  // without a merchant still shares a link that names one.
  const { images, goodsId, merchantId: mid, skuId } = goods;
  const page = `${Cnf.SHARE_DOMAIN}/fixed_price/fixed_product_detailsnormal.html`;
  return {
    title: titleOf(goods),
    tagName: titleOf(goods),
    description: "我在davo发现了一款不错的车，快来看看吧~",
    url: addressOf(page, { goodsId, mid, skuId }),
    thumbImage: images[0] ?? placeholderPicture,
  };
}
