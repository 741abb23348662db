/*
 * Carries the refund requests: lists, details, reasons and couriers are read, and applications,
 * photos and changes of stage are sent. Reads hand back the answer or its data. Applications and
 * changes go through SentOnce, which gets a way to look at the service's present state and a test
 * for whether the request took effect. The three changes share one path, which also tells the user
 * how it went, so callers need only the boolean.
 */
import type { CancelReason } from "@app/services/order/OrderDetail";
import type {
  CourierCompany,
  RefundApplyRequest,
  RefundDetail,
  RefundSummary,
} from "@app/services/order/RefundModel";
import { addedTo, lostWithoutId, SentOnce, yesOrNo } from "@app/services/SentOnce";
import { carLifeChannel as channel } from "@app/services/statistics/PageFlowTracker";
import { givenId, givenList, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isSuccess } from "@network/envelope";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";
import { uploadPhoto } from "@network/upload";
import { LoadFailure } from "@platform/Load";
import { showToast } from "@platform/overlay/toast";
import { actionsOf, type RefundAction } from "./refund/refundRules";
import { tellRefusal } from "./tellRefusal";

export interface RefundPage {
  returnInfoVos?: RefundSummary[];
}

export interface ReturnDeliveryRequest {
  orderId: Id | undefined;
  returnId: Id;
  companyName: string | undefined;
  /** The courier's code. */
  deliveryCompany: string | undefined;
  expressNumber: string;
}

/**
 * Refunds are asked for by order or by their own ids; the selector that isn't used is null.
 */
export const askRefunds = (orderId: Id | null, returnIds: Id[] | null, pageNum: number) =>
  HttpClient.ask<RefundPage>(ApiEndpoints.CARLIFE_GOODS_REFUND_lIST, {
    orderId,
    returnIds,
    pageNum,
    pageSize: 10,
    channel,
  });

const askRefund = (returnId: Id | undefined) =>
  HttpClient.ask<RefundDetail | null>(ApiEndpoints.CARLIFE_GOODS_REFUND_DETAIL, { returnId, channel });

export async function fetchRefund(returnId: Id | undefined): Promise<RefundDetail> {
  const refund = recordOf(dataOf(await askRefund(returnId)));
  // An answer without a usable id counts as no refund, so the detail gets a load failure instead
  // of an empty page.
  if (givenId(refund.returnId) === undefined) throw new LoadFailure("退款单不存在");
  return refund;
}

export const askWithdrawReasons = () =>
  HttpClient.get<CancelReason[]>(ApiEndpoints.CARLIFE_GOODS_CANCEL_REFUND_REASONS, { type: "cancel_refund" });

export const fetchCouriers = () => getList<CourierCompany>(ApiEndpoints.CARLIFE_GOODS_DELIVERY_COMPANY);

const applications = new SentOnce<RefundPage | null, Id>();

/** Answers the new refund's id. A refund names its lines only by their goods. */
export function addRefund(request: RefundApplyRequest, goods: readonly (string | undefined)[]) {
  // Narrows the order's refunds to those whose goods are all among the ones applied for, so that a
  // refund for other goods isn't taken for this one.
  const ofGoods = (page: RefundPage | null) =>
    givenList(page?.returnInfoVos).filter(({ returnGoodsInfos }) =>
      givenList(returnGoodsInfos).every(({ skuName }) => goods.includes(skuName)),
    );
  const lines = request.items.map(({ orderItemId }) => orderItemId);
  // Order 5 with the items 11 and 12 has the key "5 11,12". The same lines share a key, while
  // other lines of the same order are an application of their own.
  return applications.send(`${request.orderId} ${lines}`, {
    look: () => askRefunds(request.orderId, null, 1),
    request: () => lostWithoutId(HttpClient.post<Id>(ApiEndpoints.CARLIFE_GOODS_ADDREFUND, request)),
    // Compares the matching refunds from before with those there now, by returnId, and answers the
    // id of the one that was added.
    taken: (now, before) => addedTo(ofGoods(before), ofGoods(now), ({ returnId }) => returnId)?.returnId,
  });
}

/** The address that the photo has got. A failure is told, and rejects. */
export async function uploadVoucher(photo: Blob): Promise<string> {
  const place = { address: ApiEndpoints.CARLIFE_GOODS_UPLOADIMG, field: "upFile", fileName: "upFile.jpg" };
  const answer = await uploadPhoto<({ oURL?: string } | null)[] | null>(place, photo);
  // False for a refused upload and empty where no address came with a success; either way the
  // refusal is told and the promise rejects, so a caller that gets a value has an address.
  const address = isSuccess(answer) && givenText(answer.data?.[0]?.oURL);
  if (address) return address;
  tellRefusal(answer, "上传图片失败！");
  throw new Error("a voucher was not taken");
}

/**
 * The keys are those of RefundAction, and change() looks up address and texts by them. A new
 * action needs an entry here as well as in refundRules.
 */
const CHANGES = {
  withdraw: {
    address: ApiEndpoints.CARLIFE_GOODS_CANCEL_REFUND,
    done: "已撤销申请",
    failed: "请重新撤销申请",
  },
  arbitrate: {
    address: ApiEndpoints.CARLIFE_GOODS_APPLY_ARBITRATE,
    done: "已提交申请仲裁",
    failed: "提交失败，请重新提交",
  },
  sendBack: {
    address: ApiEndpoints.CARLIFE_GOODS_REFUND_ADDRESS,
    done: "已提交物流信息",
    failed: "请求失败",
  },
};
const changes = new SentOnce<RefundDetail | null, unknown>();

/** Takes a refund on to its next stage, tells how that went, and answers whether it was done. */
async function change<B extends { returnId: Id }>(action: RefundAction, body: B): Promise<boolean> {
  const { address, done, failed } = CHANGES[action];
  // The key joins refund and action, as in "730001 withdraw", so different actions on one refund
  // don't count as the same request.
  const answer = await changes.send(`${body.returnId} ${action}`, {
    look: () => askRefund(body.returnId),
    // It is offered only where it can still be done.
    before: null,
    request: () => lostWithoutId(HttpClient.post(address, { ...body, channel }), yesOrNo),
    // True once the refund no longer offers the action. A refund that couldn't be read, or that
    // still offers it, gives undefined, which leaves the matter open.
    taken: (refund) => (refund && !actionsOf(refund).includes(action)) || undefined,
  });
  // Success alone isn't enough: data such as 0 or null means that nothing was done.
  const wasDone = isSuccess(answer) && Boolean(answer.data);
  // A notice comes first, then a msg that isn't empty, then the fixed text.
  if (wasDone) showToast(answer.notice ?? (answer.msg || done));
  else tellRefusal(answer, failed);
  return wasDone;
}

/**
 * A reason without a key is sent as 0.
 */
export const withdrawRefund = (returnId: Id, { key }: CancelReason) =>
  change("withdraw", { returnId, applyReasonNum: key ?? 0 });

export const askForArbitration = (returnId: Id, applyReason: string) =>
  change("arbitrate", { returnId, applyReason });

export const addReturnDelivery = (request: ReturnDeliveryRequest) => change("sendBack", request);
