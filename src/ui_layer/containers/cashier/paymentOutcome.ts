// Who can tell what came of a payment when the payment app hasn't.
import type { CashierOrder } from "@app/services/order/CashierOrder";
import { orderStatus, UNPAID_STATUSES } from "@app/services/order/OrderModel";
import { codeOf, type Id, sameId } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { getRecord } from "@network/getRecord";
import { HttpClient } from "@network/HttpClient";
import { InquiryStatus, QuotationStatus } from "@network/InquirySheet";
import { listOf } from "@network/read";
import type { PaymentOutcome } from "@platform/native/PaymentLauncher";
import type { InquiryPage } from "@store/slices/myinquirylist";

/**
 * A question may reject when its request fails; whatCameOf turns that into "unknown".
 */
export type OutcomeQuestion = (order: CashierOrder) => Promise<PaymentOutcome>;

const known = (isPaid: boolean): PaymentOutcome => (isPaid ? "paid" : "unpaid");

async function fromOrder(address: string): Promise<PaymentOutcome> {
  const status = codeOf((await getRecord<{ status?: Id }>(address)).status);
  // A missing or zero status tells nothing, and a payment still to be confirmed may yet go either
  // way.
  if (!status || status === orderStatus.WAIT_CONFIRM_PAYMENT) return "unknown";
  // Reaching WAIT_DELIVERY is not enough, since a status listed in UNPAID_STATUSES counts as
  // unpaid however high its number is.
  return known(status >= orderStatus.WAIT_DELIVERY && !UNPAID_STATUSES.includes(status));
}

export const fromItsOrder: OutcomeQuestion = ({ targetId }) =>
  fromOrder(addressOf(ApiEndpoints.ORDER_DETAIL, targetId));

export const fromItsGroup: OutcomeQuestion = ({ targetId: groupJoinCode }) =>
  fromOrder(addressOf(ApiEndpoints.CARLIVE_GROUP_PURCHASE_ORDER_DETAIL, { groupJoinCode }));

export const fromItsAuction: OutcomeQuestion = async ({ targetId: itemId }) => {
  const address = addressOf(ApiEndpoints.CHECK_DEPOSIT, { itemId });
  const answer = await HttpClient.get<{ payStatus?: Id } | null>(address);
  // An accepted answer with null data or without payStatus counts as "unpaid", while a refused one
  // gives "unknown".
  return isSuccess(answer) ? known(codeOf(answer.data?.payStatus) === 1) : "unknown";
};

/** Its first deposit sends an inquiry out, and the second one the desired price. */
export const fromItsInquiry: OutcomeQuestion = async ({ targetId }) => {
  // One page is read, so an inquiry beyond its 100 rows ends as "unknown".
  const query = { pageNumber: 1, pageSize: 100 };
  const { inquirys } = await getRecord<InquiryPage>(addressOf(ApiEndpoints.MYINQUIRYLIST, query));
  for (const { status, subInquirys, quotations } of listOf(inquirys)) {
    // The place among the sub-inquiries picks the rule: 0 goes by the inquiry's status, a later
    // one by its quotations, and -1 moves on to the next inquiry.
    const place = listOf(subInquirys).findIndex(({ id }) => sameId(id, targetId));
    if (place === 0)
      return known(codeOf(status) > InquiryStatus.UNPAID && codeOf(status) !== InquiryStatus.CANCELLED);
    if (place > 0)
      return known(listOf(quotations).some((one) => codeOf(one.status) >= QuotationStatus.SECOND_AWAITED));
  }
  return "unknown";
};

/**
 * For a kind that must not fall back on fromItsOrder, which kindOf gives to those without a
 * question of their own.
 */
export const fromNobody: OutcomeQuestion = async () => "unknown";
