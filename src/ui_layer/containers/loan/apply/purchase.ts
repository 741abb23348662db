// The application for a car that is being bought at a fixed price, in a flash sale or in a group.
import type { NewCarCoupon } from "@app/services/coupon/couponUse";
import type { LoanTerms, NewCarOrderDraft } from "@components/booking/draft";
import type { Check } from "@components/forms/checks";
import type { Amount, Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { HttpClient } from "@network/HttpClient";
import type { LoanApplyType } from "../LoanApplyType";
import { type Applicant, applicantChecks, applicantOf, type LastApplicant } from "./applicant";
import { applyOnce } from "./requests";

/** What goes on from the plans to the order. */
export interface LoanPurchase {
  loanData?: LoanTerms & {
    /** The finance company. */
    platform?: Id | null;
    merchantId?: Id | undefined;
    applyType?: LoanApplyType | undefined;
    /** The deposit. */
    payprice?: Amount;
  };
  orderData?: NewCarOrderDraft;
  brandId?: Id | undefined;
  coupons?: NewCarCoupon[] | undefined;
}

export interface CommitLoanReqOldParams extends LoanPurchase {
  showData?: { imgUrl?: string | undefined; loanStr?: string | undefined; carStr?: string };
  /** The social-security code to start with. */
  selectIndex?: number;
}

/** A code is its name's place, from 1. */
export const CAREERS = ["公务员", "白领", "企业主", "个体户", "自由职业", "其他"];
export const HOUSINGS = ["自有全款", "自有分期", "租赁", "其他"];
export const SOCIAL_SECURITY = [
  { value: 1, label: "是" },
  { value: 2, label: "否" },
];
export const NOT_CHOSEN = -1;

export interface Entries extends Applicant {
  jobId: number;
  houseType: number;
  socialSecurity: number;
}

const isChosen = (code: number) => code > 0;
export const checks: readonly Check<Entries>[] = [
  ...applicantChecks,
  { field: "jobId", test: isChosen, message: "请选择您的职业" },
  { field: "houseType", test: isChosen, message: "请选择您的房产状况" },
  { field: "socialSecurity", test: isChosen, message: "请选择是否缴纳社保" },
];

/** Nothing of a record with a code that the tables don't know. */
export function entriesOf(last: LastApplicant) {
  const [jobId, houseType] = [Number(last.jobId || 1), Number(last.houseType || 1)];
  if (!CAREERS[jobId - 1] || !HOUSINGS[houseType - 1]) return {};
  const socialSecurity = SOCIAL_SECURITY.find(({ value }) => value === Number(last.socialSecurity))?.value;
  return { ...applicantOf(last), jobId, houseType, socialSecurity };
}

export function sendPurchaseApplication(entries: Entries, { loanData, orderData }: LoanPurchase) {
  const application = {
    platForm: loanData?.platform,
    merchantId: orderData?.merchantId,
    goodsSkuid: orderData?.goodsSkuId,
    applyType: loanData?.applyType,
    cityId: orderData?.cityId,
    ...entries,
    rate: loanData?.rate,
    year: loanData?.year,
    address: orderData?.addressObj?.address?.address ?? "",
    addressId: orderData?.addressObj?.id ?? "",
    applyId: orderData?.applyId || orderData?.groupBuyApplyId,
  };
  return applyOnce(application.goodsSkuid, application.platForm, () =>
    HttpClient.post(ApiEndpoints.LOAN_POSTLOANPRODINFO, application),
  );
}
