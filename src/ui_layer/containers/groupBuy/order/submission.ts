/*
 * Holds the rules and the request of a group-buy order. The form runs groupBuyChecks on what was
 * typed and then calls submitGroupBuy, which turns the draft and the registrant into the body the
 * server expects.
 */
import { submitOrder } from "@app/services/order/OrderApi";
import type { PlacedOrder } from "@components/booking/order/submission";
import { type RegistrantCheck, registrantChecks } from "@components/booking/registrant/checks";
import {
  COMPANY,
  PERSON,
  type RegistrantFormValues,
  registrantFieldsOf,
} from "@components/booking/registrant/values";
import { filled } from "@components/forms/checks";
import type { GroupPurchaseDraft } from "@components/groupBuy/draft";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";

/**
 * Keeps every check on other fields, and for the two name fields only the one whose test is
 * `filled`. The functions are compared by identity, so a wrapped copy of `filled` would be dropped
 * and an empty name let through.
 */
const withAnyHolder = (checks: readonly RegistrantCheck[]) =>
  checks.filter(({ field, test }) => (field !== "userName" && field !== "companyName") || test === filled);

/** Those of every booking, but any text will do as the holder's name. */
export const groupBuyChecks = {
  [PERSON]: withAnyHolder(registrantChecks[PERSON]),
  [COMPANY]: withAnyHolder(registrantChecks[COMPANY]),
};

export interface GroupBuySubmit extends ReturnType<typeof registrantFieldsOf> {
  groupBuyApplyId: Id | undefined;
  goodsSkuId: Id | undefined;
  cityId: Id | undefined;
  merchantId: Id | undefined;
  merchantShopId: Id | undefined;
  isLoan: boolean | undefined;
  /**
   * Left out altogether for an order without a loan.
   */
  loanModel?: { loanApplyNum: Id };
}

export function submitGroupBuy(
  { carData, cityID, merchantId, merchantShopId, isLorn }: GroupPurchaseDraft,
  registrant: RegistrantFormValues,
  loanApplyNum: Id | undefined,
) {
  // The draft's cityID and isLorn become cityId and isLoan here. A loan number of 5 adds
  // `loanModel: { loanApplyNum: 5 }`, while undefined, 0 or an empty text adds no key at all.
  const order: GroupBuySubmit = {
    groupBuyApplyId: carData?.id,
    goodsSkuId: carData?.activitySku?.goodsSkuId,
    cityId: cityID,
    merchantId,
    merchantShopId,
    isLoan: isLorn,
    ...registrantFieldsOf(registrant),
    ...(loanApplyNum ? { loanModel: { loanApplyNum } } : {}),
  };
  return submitOrder<PlacedOrder | undefined>(ApiEndpoints.GROUPBUY_PAY, order);
}
