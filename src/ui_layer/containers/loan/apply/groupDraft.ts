/*
 * Reshapes a new car's order into the draft for the group-buy form, marked as bought on a loan.
 * The terms go along only as the text `buyWay`: 40 and 5 become 分期：首付40%5年还清.
 */
import type { LoanTerms, NewCarOrderDraft } from "@components/booking/draft";
import type { NewCarGroupBuyActivity } from "@components/groupBuy/activity";
import type { GroupPurchaseDraft } from "@components/groupBuy/draft";
import type { Id } from "@globals";

/** A purchase on a loan, as the order form of a group buy takes it. */
export function groupDraftOf(
  order: NewCarOrderDraft,
  { rate, year }: LoanTerms,
  brandId: Id | undefined,
): GroupPurchaseDraft {
  const { merchantId, merchantShopId, totalPrice, isGenEContract } = order;
  const carData: NewCarGroupBuyActivity | undefined = order.carData;
  // The activity's colours go before those picked in the order; with neither, the text is empty.
  const colors = carData?.specificationMap;
  return {
    ...{ carData, merchantId, merchantShopId, totalPrice, brandId, isGenEContract },
    cityID: order.cityId,
    isLorn: true,
    carInfo: {
      carName: order.name,
      appearance: colors?.exterior_color ?? order.selectCarColor ?? "",
      interior: colors?.interior_color ?? order.selectCarPrColor ?? "",
    },
    address: order.addressObj?.address?.address ?? "",
    deposit: order.orderPrice,
    payment: order.endPrice,
    buyWay: `分期：首付${rate}%${year}年还清`,
  };
}
