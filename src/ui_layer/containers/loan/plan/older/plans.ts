import { type Amount, amountOf, givenId, givenList, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getRecord } from "@network/getRecord";
import type { SentList } from "@network/read";
import type { CommonLoanPageOldParams } from "./handOvers";

/** `value` is the percentage, or the years. */
export interface LoanChoice {
  name?: string;
  value?: Id;
  isDefault?: boolean;
}

export interface LoanCompany {
  id?: Id;
  name?: string;
  icon?: string;
  monthPayment?: Amount;
  salesPromotion?: string;
  isDefault?: boolean;
}

/** Amounts are yuan. */
interface LoanProdInfo {
  totalPrice?: Amount;
  totalLoanPayment?: Amount;
  downPayment?: Amount;
  /** The three that follow, together. */
  tax?: Amount;
  purchaseTax?: Amount;
  licenseFee?: Amount;
  strongInsurance?: Amount;
  scaleList?: SentList<LoanChoice>;
  timeList?: SentList<LoanChoice>;
  companyList?: SentList<LoanCompany>;
}

/** What the buyer has chosen so far. */
export interface Wish {
  rate?: Id | undefined;
  year?: Id | undefined;
  companyId?: Id | undefined;
}

export const markedOf = <E extends { isDefault?: boolean }>(entries: readonly E[]): E | undefined =>
  entries.findLast(({ isDefault }) => isDefault);

/** The answer, with the wish that it is for; the service's marks stand in for what that leaves open. */
export async function askForPlans({ orderData, brandId }: CommonLoanPageOldParams, wish: Wish) {
  const address = addressOf(ApiEndpoints.LOAN_SELECTLOANPRODINFO, {
    price: Math.trunc(amountOf(orderData?.totalPrice) ?? 0),
    goodsSkuId: givenId(orderData?.goodsSkuId),
    carbrand: givenId(brandId),
    rate: wish.rate || undefined,
    year: wish.year || undefined,
    companyId: wish.companyId || undefined,
  });
  const info = await getRecord<LoanProdInfo>(address);
  const scales = givenList(info.scaleList);
  const times = givenList(info.timeList);
  const { rate = markedOf(scales)?.value, year = markedOf(times)?.value, companyId } = wish;
  return { info, scales, times, companies: givenList(info.companyList), wish: { rate, year, companyId } };
}
export type PurchasePlans = Awaited<ReturnType<typeof askForPlans>>;
