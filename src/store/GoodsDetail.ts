import type { Amount, Id } from "@globals";

/** A value of one attribute of the goods, such as a colour. Values with one id are the same value. */
export interface SpecValue {
  id: Id;
  attributeId: Id;
  displayName: string;
}

export interface GoodsImage {
  url?: string;
  /** Where a tap on it leads, in the help campaign. A bare id leads nowhere. */
  entityId?: unknown;
}

/** One buyable variant of the goods. */
export interface GoodsSku {
  id: Id;
  goodsId?: Id;
  name?: string;
  productName?: string;
  description?: string;
  merchantId?: Id;
  merchantName?: string;
  compliantMerchant?: string;
  salePrice?: number;
  saleCount?: number;
  /** Missing or 0: sold out. */
  stock?: number;
  /** What the help campaign has left of it. */
  remainCount?: number;
  /** Shown in place of the goods' pictures. */
  imageList?: GoodsImage[];
  priceMap?: { carLivingEntityMerchantPrice?: number };
  /** By attribute id. */
  specificationMap?: Record<string, SpecValue>;
}

/** Car-life goods with all their variants, as the services describe them. */
export interface GoodsDetail {
  id: Id;
  name?: string;
  salePrice?: number;
  /** The reference price that is crossed out. */
  defaultPrice?: Amount;
  /** 9 and 10 are services, 9 at a store; everything else is delivered. */
  shoppingType?: number;
  /** Digits, joined by commas, naming what the order needs to know of the buyer. */
  showType?: string;
  /** The goods may go into the cart. */
  isShowCart?: boolean;
  productId?: Id;
  category?: { id?: Id; name?: string };
  imageList?: GoodsImage[];
  /** Parameters by their names. */
  descMap?: (Record<string, string | number> | undefined)[];
  carModelId?: Id;
  /** Who ships the goods, where that is not the seller. */
  compliantMerchant?: string;
  goodsSku?: GoodsSku[];
  specs?: { name: string; list: SpecValue[] }[];
}

export interface GoodsViewData {
  goodsDetailVo: GoodsDetail;
  merchantVo?: { id?: Id; name?: string; type?: number };
  /** The price that the customer service is told. */
  defaultPrice?: number;
}

/** A promotion of one SKU. */
export interface PromotionRecord {
  /** 1 direct reduction, 2 add-price offer, 3 gift; others are shown by their name only. May come as text. */
  type?: number | string;
  typeName?: string;
  advertisement?: string;
  /** The direct reduction, in yuan. */
  promotionFav?: Amount;
  presentModel?: { presentItems?: { presentDesc?: string }[] };
  /** The items of the add-price offer are sold all together or not at all. */
  isFixedGroup?: boolean;
}

/** What may be bought along with a SKU at an extra price. */
export interface AddPriceItem {
  presentSkuId: Id;
  presentSkuName?: string;
  image?: string;
  price?: Amount;
}

export interface GoodsPromoInfo {
  promotions?: PromotionRecord[];
  addPriceBuy?: { presents?: AddPriceItem[] };
}

/** A review of a SKU. */
export interface SkuComment {
  customerName?: string;
  commentTime?: string;
  /** Stars, 0 to 5. */
  commentScore?: number;
  commentContent?: string;
  commentImages?: string[];
  isReply?: boolean;
  merchantReply?: string;
}
