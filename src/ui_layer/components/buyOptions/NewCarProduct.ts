import type { Id } from "@globals";
import type { SentList } from "@network/read";
import type { ProvinceCityList } from "./places";

/** One paint or one interior. A side without a choice is a value without any field. */
export interface ColorValue {
  id?: Id;
  attributeId?: Id;
  /** "#2C190B", or two such joined by "/". */
  value?: string;
  displayName?: string;
}

export interface ColorGroup {
  attribute?: { id?: Id; name?: string; displayName?: string };
  values?: SentList<ColorValue>;
}

/** A pair of colours that is sold. */
export interface NewCarSku {
  id?: Id;
  goodsSkuId?: Id;
  /** Value ids by attribute id. */
  specificationMap?: Readonly<Record<string, Id>>;
  stock?: number;
  merchantImgList?: SentList<{ url?: string }>;
  imageList?: SentList<{ url?: string }>;
  /** Pictures of the offer's activities. */
  descImgList?: SentList<{ url?: string }>;
}

interface Named {
  id: number;
  name: string;
}

/** A car on offer, at a fixed price or for an inquiry. All amounts are yuan. */
export interface NewCarProduct {
  productId?: Id;
  name?: string;
  /** The first is the car's picture everywhere. */
  images?: SentList<string>;
  carBrand?: Named;
  carSerial?: Named;
  carModel?: Named & {
    engine?: string;
    gearbox?: string;
    fuelType?: string;
    intakeType?: string;
    carLevelName?: string;
    displacement?: number | string;
    seating?: number | string;
  };
  /** The guide price. */
  ecPrice?: number;
  cities?: SentList<Named>;
  specifications?: SentList<ColorGroup>;
  skus?: SentList<NewCarSku>;
  /** HTML. */
  productDescription?: string;

  // At a fixed price:
  goodsId?: Id;
  fixedPrice?: number;
  deposit?: number;
  merchantName?: string;
  isGenEContract?: boolean;

  // For an inquiry:
  merchant?: { merchantId?: Id; merchantName?: string; offerCount?: number };
  firstInquiryPrice?: number;
  myFreeInquiryChance?: number;
  calculateAvgDiscount?: number;
  inquriryCount?: number;
  province?: ProvinceCityList;
}
