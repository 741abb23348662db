import type { Id } from "@globals";
/** What a favourite points at. */
export const FavoriteItemType = {
  /** With category 2 a new-car product of the car-model page. */
  floorPrice: 101,
  fixedPrice: 102,
  carSerial: 103,
  carModel: 104,
  newCarGoods: 106,
  carLifeGoods: 201,
  article: 301,
} as const;

/** What was worth showing when the favourite was added. Which fields there are depends on the type. */
export interface FavoriteSnapshot {
  imgUrl?: string;
  goodsName?: string | null;
  guidePrice?: number | string | null;
  fixedPrice?: number | string;
  fixPrice?: number | string;
  goodsId?: Id;
  merchantId?: Id;
  skuId?: Id;
  isGroupPurchase?: boolean;
  activityApplyId?: Id;
  activityId?: Id;
  goodsSkuId?: Id;
  goodsSpuId?: Id;
  articleId?: Id;
  articleTitle?: string;
  author?: string;
  authorImg?: string;
  /** Milliseconds since the epoch; only articles tell when they were added. */
  collectTime?: number;
}

/** One favourite, as its service keeps it. */
export interface FavoriteItem {
  id: number;
  /** A number or its text. */
  itemType: Id;
  itemId: Id;
  itemName?: string;
  /** A `FavoriteSnapshot` as JSON. */
  itemSnapshot?: string | null;
  channel?: string;
  categoryId?: number | null;
  categoryName?: null;
  /** Can still be bought or read. */
  status?: boolean | number | null;
}
