/*
 * Gathers a flash sale and the buyer's choice into an order draft, without changing either.
 * Missing texts become empty ones, while the ids of the sale go in as they are.
 */
import { DraftType, type NewCarOrderDraft } from "@components/booking/draft";
import type { BuyOptionsSelection } from "@components/buyOptions/BuyOptions";
import type { FlashSale } from "./flashSale";

/**
 * Each part may be missing, so a draft can be made before shop and city are chosen.
 */
export type PickUpChoice = Partial<BuyOptionsSelection>;

/** The order of a flash sale, on whichever road. `noPrice` stands for an amount that is missing. */
export function draftOf(sale: FlashSale, choice: PickUpChoice, noPrice: "" | 0 = ""): NewCarOrderDraft {
  // An amount of 0 is replaced by `noPrice` just like a missing one.
  const { sku } = sale;
  // The text "null" stands in only when the whole map is missing; a map that lacks one colour
  // leaves that colour undefined.
  const colors = sale.specificationMap ?? { exterior_color: "null", interior_color: "null" };
  return {
    type: DraftType.FLASH_SALE,
    name: sale.goodFullName || "",
    image: sale.goodImages[0] ?? "",
    addressObj: choice.shop,
    city: choice.currentCity || "",
    cityId: choice.currentCityId || "",
    buyTpye: choice.selectPayIndex,
    totalPrice: sku.seckillPrice || noPrice,
    orderPrice: sku.activityDeposit || noPrice,
    endPrice: sku.finalPayment || noPrice,
    selectCarColor: colors.exterior_color,
    selectCarPrColor: colors.interior_color,
    activityId: sale.activity.activityId,
    applyId: sku.applyId,
    merchantId: sale.merchant.merchantId,
    goodsSkuId: sku.goodsSkuId,
    isGenEContract: sku.isGenEContract,
  };
}
