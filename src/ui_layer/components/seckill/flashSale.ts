import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import type { ColorGroup } from "@components/buyOptions/NewCarProduct";
import type { PickupCity } from "@components/buyOptions/places";
import { givenId, givenList, type Id, isRecord, openScene } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { HttpClient } from "@network/HttpClient";
import { dataOf, type SentList, textsOf } from "@network/read";
import { LoadFailure } from "@platform/Load";

export interface SecKillSku {
  goodsSkuId?: Id;
  applyId?: Id;
  name?: string;
  /** The model line of a card. */
  extra?: string;
  img?: string;
  /** Yuan. */
  seckillPrice?: number;
  activityDeposit?: number;
  finalPayment?: number;
  /** Ten thousands of yuan. */
  seckillPriceStr?: string;
  suggestPriceStr?: string;
  /** Cars offered, cars in stock, and places still to be won. */
  saleStockNum?: number;
  saleStockRemainNum?: number;
  remainEligibleCount?: number;
  isGenEContract?: boolean;
}

/** The service sends null for a count that it doesn't have. */
export const countsOf = ({ saleStockNum, saleStockRemainNum, remainEligibleCount }: SecKillSku) => ({
  offered: saleStockNum ?? 0,
  inStock: saleStockRemainNum ?? 0,
  places: remainEligibleCount ?? 0,
});

/** Milliseconds since the epoch; empty or 0 when not set. */
type Moment = number | string | undefined;

export interface SecKillActivity {
  activityId?: Id;
  applyId?: Id;
  /** A `SecKillSaleStatus`. */
  status?: number;
  /** 0 until the user has subscribed. */
  subscribeStatus?: number;
  subscribeNum?: number;
  subscribeStartTime?: Moment;
  subscribeEndTime?: Moment;
  activityStartTime?: Moment;
  activityEndTime?: Moment;
  subscribeStartTimeStr?: string;
  activityStartTimeStr?: string;
  /** Only subscribers may buy, and they give their name. */
  isSubScribe?: boolean;
  isNeedVerifyCode?: boolean;
  merchantImgList?: SentList<{ url?: string }>;
  descImgList?: SentList<{ url?: string }>;
  linkObj?: JumpRecord;
  goodsSku?: SecKillSku;
}

export interface NewCarFlashSaleDetail {
  goodFullName?: string;
  extra?: SentList<string>;
  cities?: SentList<PickupCity>;
  specifications?: SentList<ColorGroup>;
  specificationMap?: { exterior_color?: string; interior_color?: string };
  merchant?: { merchantId?: Id; merchantName?: string };
  moreDetail?: { goodDetail?: string };
  productId?: Id;
  brandId?: number;
  brandName?: string;
  categoryId?: Id;
  categoryName?: string;
  carSerialId?: Id;
  carSerialName?: string;
  carModelId?: Id;
  carModelName?: string;
  goodImages?: SentList<string>;
  activity?: SecKillActivity;
}

/** An offer of which a page can be made. */
export interface FlashSale extends NewCarFlashSaleDetail {
  activity: SecKillActivity;
  sku: SecKillSku;
  merchant: NonNullable<NewCarFlashSaleDetail["merchant"]>;
  cities: PickupCity[];
  goodImages: string[];
}

export interface SecKillNewCarDetailParams {
  activityId?: Id | undefined;
  applyId?: Id | undefined;
  goodsSkuId?: Id | undefined;
}

/** `seller` stands in where the answer names no merchant. */
export async function askForSale(
  ids: SecKillNewCarDetailParams,
  seller?: FlashSale["merchant"],
): Promise<FlashSale> {
  const id = (name: keyof typeof ids) => givenId(ids[name]) ?? "";
  const query = { applyId: id("applyId"), activityId: id("activityId") };
  const address = addressOf(ApiEndpoints.SEC_KILL_NEW_CAR_DETAIL, id("goodsSkuId"), query);
  const detail: NewCarFlashSaleDetail =
    dataOf(await HttpClient.get<NewCarFlashSaleDetail | undefined>(address)) ?? {};
  const { activity } = detail;
  const merchant = detail.merchant ?? seller;
  const sku = activity?.goodsSku;
  if (!activity || !isRecord(sku) || !isRecord(merchant)) throw new LoadFailure("网络异常");
  const pictures = givenList(activity.merchantImgList).flatMap(({ url }) => url ?? []);
  const goodImages = pictures.length > 0 ? pictures : textsOf(detail.goodImages);
  return { ...detail, activity, sku, merchant, goodImages, cities: givenList(detail.cities) };
}

/** The flash sales' place in the strip of the search results. */
const FLASH_SALE_RESULTS = 2;

export const showAllFlashSales = (): void =>
  void openScene("SearchCarList", {
    searchTitleStr: "",
    selecrSeverItemIndex: FLASH_SALE_RESULTS,
    from: null,
    CarTypeStr: null,
  });
