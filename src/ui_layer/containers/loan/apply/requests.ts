/*
 * Reads the user's last application and sends new ones. Both the purchase form and the general one
 * send through `applyOnce`, and so share one `applications` object that knows them by car and
 * finance company. If an answer is lost, the user's list of loans tells whether the application
 * was taken after all.
 */
import { addedTo, lostWithoutId, SentOnce } from "@app/services/SentOnce";
import { dataForThisUser } from "@app/services/user/forThisUser";
import { Cnf, givenList, type Id, isRecord, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import type { ApiEnvelope } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { LoanApplyType } from "../LoanApplyType";
import { askForLoans, type SentLoans } from "../mine/LoanOrder";
import type { Applicant, LastApplicant } from "./applicant";
import type { LoanApplyDraft } from "./LoanApplyDraft";
import { fieldsOf, type LoanPlace } from "./place";

export const APPLY_FAILED = "申请分期失败，请联系客服...";

/** What the user told in his last application; nothing for a guest. */
export async function getLoanReqObj(): Promise<LastApplicant | undefined> {
  const last = await dataForThisUser(() =>
    HttpClient.get<LastApplicant | undefined>(ApiEndpoints.GET_LOANINFO),
  );
  return isRecord(last) ? last : undefined;
}

/**
 * Lives with the module and not with a form, so closing and reopening a form does not forget what
 * was sent.
 */
const applications = new SentOnce<SentLoans | undefined, Id | undefined>();

/** A finance company gets the number of his identity card once. Answers the application's id. */
export function applyOnce(
  skuId: Id | undefined,
  company: Id | null | undefined,
  request: () => Promise<ApiEnvelope<Id | undefined>>,
) {
  const forCar = (loans: SentLoans | undefined) =>
    givenList(loans?.orders).filter(({ goodsSkuid }) => sameId(goodsSkuid, skuId));
  // Car 12 at company 508 has the key "12 508"; the same car at another company is a separate
  // application.
  return applications.send(`${skuId} ${company}`, {
    look: () => askForLoans(1),
    request: () => lostWithoutId(request()),
    // Compares this car's loans before and after: with 3 before and 3 and 9 now, 9 is the new
    // application's id.
    taken: (now, before) => addedTo(forCar(before), forCar(now), ({ id }) => id)?.id,
  });
}

/** Answers 0 when no application was made. */
export function sendApplication(
  { carId, linkman, mobile }: Applicant,
  place: LoanPlace,
  draft: LoanApplyDraft,
) {
  const { rate, year, platForm, scalePrice, loadPrice, carPrice, monthPrice } = draft;
  const { goodsSkuid, productId, totalPayment, carUrl, carDes } = draft;
  // The blank fields are those that a purchase fills from its order, which a general application
  // does not have.
  const application = {
    applyType: LoanApplyType.GENERIC,
    carId,
    linkman,
    mobile,
    merchantId: "",
    addressId: "",
    address: "",
    applyId: "",
    ...fieldsOf(place),
    rate,
    year,
    platForm,
    scalePrice,
    loadPrice,
    carPrice,
    monthPrice,
    goodsSkuid,
    productId,
    totalPayment,
    carUrl,
    carDes,
  };
  const address = `${Cnf.API_DOMAIN}/ncar-main-mapp/loan-mapi/insertLoanApply`;
  return applyOnce(goodsSkuid, platForm, () => HttpClient.post(address, application));
}
