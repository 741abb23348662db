// A user's loan applications, and how each stands.

import { timeText } from "../clock";
import {
  APPLY_TYPES,
  applicationById,
  applicationsOf,
  type LoanApplication,
  logOf,
} from "../data/loans/loans";
import { pageOf } from "../paging";
import { type Envelope, ok, type Routes, refuse, signedIn } from "../types";

const PAGE_SIZE = 10;

/**
 * Flattens an application into the one record shape that both the list and the single request
 * send. The status is that of the log's last entry, so the log must run from oldest to newest.
 * Booking and store may be missing, which leaves their fields undefined. Names such as reat and
 * yeas belong to the answer's shape, and renaming them would change what the client receives.
 */
function recordOf(application: LoanApplication) {
  const { id, offer, sku, plan, merchantId, store, createdAt, booking } = application;
  return {
    id,
    merchantId,
    orderId: booking?.orderId,
    applyType: APPLY_TYPES[offer.way],
    status: logOf(application).at(-1)?.status,
    createTime: timeText(createdAt),
    reat: plan.rate,
    remark: "%",
    yeas: plan.years,
    name: plan.company.name,
    carPrice: plan.price,
    scalePrice: plan.downPayment,
    monthPrice: plan.monthlyPay,
    payPrice: offer.deposit,
    goodsSkuid: sku.id,
    branid: offer.model.brandId,
    activityId: offer.activityId,
    applyId: offer.activityId,
    cityId: store?.city.id,
    isGenEContract: true,
    merchantGoodsSkuVO: {
      goodsId: offer.id,
      productId: offer.id,
      url: sku.image,
      name: offer.model.name,
      productName: offer.model.name,
      address: store?.address,
      addressId: store?.id,
      specificationMap: { exterior_color: sku.exterior, interior_color: sku.interior },
    },
  };
}

/**
 * Wraps an answer with the sign-in check and the lookup. The field is the query parameter that
 * holds the application's id, which differs between routes: "id" for the record, "applyId" for the
 * log.
 */
const ofApplication = (field: string, answer: (application: LoanApplication) => Envelope) =>
  signedIn(({ user, query }) => {
    const application = applicationById(user, query.get(field));
    return application ? answer(application) : refuse("APGDS15004", "分期申请不存在");
  });

export const routes: Routes = {
  // Its pages count from 0.
  "GET /ncar-main-mapp/loan-mapi/findloanList": signedIn(({ user, query }) => {
    // The added 1 turns the client's page 0 into page 1 for pageOf. A missing number converts to 0
    // and so also gives the first page.
    const rows = pageOf(applicationsOf(user), Number(query.get("pageNumber")) + 1, PAGE_SIZE);
    return ok({ orders: rows.map(recordOf) });
  }),
  "GET /ncar-main-mapp/loan-mapi/getloan": ofApplication("id", (application) => ok(recordOf(application))),
  "GET /ncar-main-mapp/carloan-mapi/getloanlog": ofApplication("applyId", (application) =>
    ok(
      logOf(application).map(({ status, at }) => ({
        applyId: application.id,
        status,
        createTimeStr: timeText(at),
      })),
    ),
  ),
};
