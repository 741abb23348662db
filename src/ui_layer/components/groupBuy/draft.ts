import type { LoanTerms, NewCarOrderDraft } from "@components/booking/draft";
import type { GroupBuyCarInfo } from "@components/booking/registrant/contractPreview";
import { type Amount, amountOf, type Id, reducedBy } from "@globals";
import type { NewCarGroupBuyActivity } from "./activity";

/** All that the order form of a group buy shows and sends. */
export interface GroupPurchaseDraft extends GroupBuyCarInfo {
  carData?: NewCarGroupBuyActivity;
  merchantId?: Id;
  cityID?: Id;
  merchantShopId?: Id;
  /** Bought on a loan. */
  isLorn?: boolean;
  /** For the list of stores. */
  brandId?: Id;
  isGenEContract?: boolean;
}

/** Parameters of `GroupPurchase`. */
export interface GroupPurchaseParams {
  data: GroupPurchaseDraft;
  /** Hears that the deposit is paid. */
  paySuccess?: () => void;
  loanApplyNum?: Id;
}

/** What a draft takes from its activity; store and way to pay are the buyer's to add. */
export function groupDraftOf(carData: NewCarGroupBuyActivity, bargained: Amount = 0): GroupPurchaseDraft {
  const { merchantId, isGenEContract, actPrice, depositPrice, activitySku, specificationMap } = carData;
  const totalPrice = amountOf(actPrice) && reducedBy(actPrice, bargained);
  return {
    carData,
    merchantId,
    isGenEContract,
    totalPrice,
    brandId: activitySku?.brandId,
    carInfo: {
      carName: activitySku?.goodsName,
      appearance: specificationMap?.exterior_color ?? "",
      interior: specificationMap?.interior_color ?? "",
    },
    deposit: depositPrice,
    payment: totalPrice && reducedBy(totalPrice, depositPrice),
  };
}

/** A purchase on a loan, as its application has fixed it. */
export function groupDraftOnLoan(
  order: NewCarOrderDraft,
  { rate, year }: LoanTerms,
  brandId: Id | undefined,
): GroupPurchaseDraft {
  const { merchantId, merchantShopId, totalPrice, isGenEContract } = order;
  const carData: NewCarGroupBuyActivity | undefined = order.carData;
  const colors = carData?.specificationMap;
  return {
    carData,
    merchantId,
    merchantShopId,
    totalPrice,
    brandId,
    isGenEContract,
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
