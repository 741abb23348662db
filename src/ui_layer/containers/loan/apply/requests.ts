import { forThisUser } from "@app/services/user/forThisUser";
import { Cnf, type Id, isRecord } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { LoanApplyType } from "../LoanApplyType";
import type { Applicant, LastApplicant } from "./applicant";
import type { LoanApplyDraft } from "./LoanApplyDraft";
import { fieldsOf, type LoanPlace } from "./place";

export const APPLY_FAILED = "申请分期失败，请联系客服...";

/** What the user told in his last application; nothing for a guest, and nothing when it can't be had. */
export async function getLoanReqObj(): Promise<LastApplicant | undefined> {
  const answer = await forThisUser(() => HttpClient.get<LastApplicant | null>(ApiEndpoints.GET_LOANINFO));
  return answer && isSuccess(answer) && isRecord(answer.data) ? answer.data : undefined;
}

/** Answers the application's id; 0 when none was made. */
export function sendApplication(
  { carId, linkman, mobile }: Applicant,
  place: LoanPlace,
  draft: LoanApplyDraft,
) {
  const { rate, year, platForm, scalePrice, loadPrice, carPrice, monthPrice } = draft;
  const { goodsSkuid, productId, totalPayment, carUrl, carDes } = draft;
  return HttpClient.post<Id | null>(`${Cnf.API_DOMAIN}/ncar-main-mapp/loan-mapi/insertLoanApply`, {
    applyType: LoanApplyType.GENERIC,
    ...{ carId, linkman, mobile, merchantId: "", addressId: "", address: "", applyId: "" },
    ...fieldsOf(place),
    ...{ rate, year, platForm, scalePrice, loadPrice, carPrice, monthPrice },
    ...{ goodsSkuid, productId, totalPayment, carUrl, carDes },
  });
}
