import type { Id } from "@globals";
/** A value of one attribute of the goods, such as a colour. */
export interface SpecValue {
  id: Id;
  attributeId: Id;
  displayName: string;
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
  imageList?: { url: string }[];
  priceMap?: { carLivingEntityMerchantPrice?: number };
  /** By attribute id. */
  specificationMap?: Record<string, SpecValue>;
}

/** Car-life goods with all their variants, as the services describe them. */
export interface GoodsDetail {
  id: Id;
  name?: string;
  salePrice?: number;
  /** 9 and 10 are services; everything else is delivered. */
  shoppingType?: number;
  /** Digits naming what the order needs to know of the buyer. */
  showType?: string;
  compliantMerchant?: string;
  goodsSku?: GoodsSku[];
  specs?: { name: string; list: SpecValue[] }[];
}
