import type { CancelReason } from "@app/services/order/OrderDetail";
import type {
  CourierCompany,
  RefundApplyRequest,
  RefundDetail,
  RefundSummary,
} from "@app/services/order/RefundModel";
import { addedTo, SentOnce } from "@app/services/SentOnce";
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

export const askRefunds = (orderId: Id | null, returnIds: Id[] | null, pageNum: number) =>
  HttpClient.post<RefundPage>(ApiEndpoints.CARLIFE_GOODS_REFUND_lIST, {
    orderId,
    returnIds,
    pageNum,
    pageSize: 10,
    channel,
  });

export async function fetchRefund(returnId: Id | undefined): Promise<RefundDetail> {
  const body = { returnId, channel };
  const answer = await HttpClient.post<RefundDetail>(ApiEndpoints.CARLIFE_GOODS_REFUND_DETAIL, body);
  const refund = recordOf(dataOf(answer));
  if (givenId(refund.returnId) === undefined) throw new LoadFailure("退款单不存在");
  return refund;
}

export const askWithdrawReasons = () =>
  HttpClient.get<CancelReason[]>(ApiEndpoints.CARLIFE_GOODS_CANCEL_REFUND_REASONS, { type: "cancel_refund" });

export const fetchCouriers = () => getList<CourierCompany>(ApiEndpoints.CARLIFE_GOODS_DELIVERY_COMPANY);

const applications = new SentOnce<RefundPage | null, Id>();

/** Answers the new refund's id. A refund names its lines only by their goods. */
export function addRefund(request: RefundApplyRequest, goods: readonly (string | undefined)[]) {
  const ofGoods = (page: RefundPage | null) =>
    givenList(page?.returnInfoVos).filter(({ returnGoodsInfos }) =>
      givenList(returnGoodsInfos).every(({ skuName }) => goods.includes(skuName)),
    );
  const lines = request.items.map(({ orderItemId }) => orderItemId);
  return applications.send(`${request.orderId} ${lines}`, {
    look: () => askRefunds(request.orderId, null, 1),
    request: () => HttpClient.post<Id>(ApiEndpoints.CARLIFE_GOODS_ADDREFUND, request),
    taken: (now, before) => addedTo(ofGoods(before), ofGoods(now), ({ returnId }) => returnId)?.returnId,
  });
}

/** The address that the photo has got. A failure is told, and rejects. */
export async function uploadVoucher(photo: Blob): Promise<string> {
  const place = { address: ApiEndpoints.CARLIFE_GOODS_UPLOADIMG, field: "upFile", fileName: "upFile.jpg" };
  const answer = await uploadPhoto<({ oURL?: string } | null)[] | null>(place, photo);
  const address = isSuccess(answer) && givenText(answer.data?.[0]?.oURL);
  if (address) return address;
  tellRefusal(answer, "上传图片失败！");
  throw new Error("a voucher was not taken");
}

/** "lost": nobody knows whether the refund has changed. */
export type Outcome = "made" | "lost" | "refused";

/** Sends a change to a refund, and tells how it went. */
async function change(address: string, body: object, done: string, failed: string): Promise<Outcome> {
  const answer = await HttpClient.post(address, { ...body, channel });
  const wasMade = isSuccess(answer) && Boolean(answer.data);
  if (wasMade) showToast(answer.msg || done);
  else tellRefusal(answer, failed);
  if ("errmsg" in answer) return "lost";
  return wasMade ? "made" : "refused";
}

export const withdrawRefund = (returnId: Id, { key }: CancelReason) =>
  change(
    ApiEndpoints.CARLIFE_GOODS_CANCEL_REFUND,
    { returnId, applyReasonNum: key ?? 0 },
    "已撤销申请",
    "请重新撤销申请",
  );

export const askForArbitration = (returnId: Id, applyReason: string) =>
  change(
    ApiEndpoints.CARLIFE_GOODS_APPLY_ARBITRATE,
    { returnId, applyReason },
    "已提交申请仲裁",
    "提交失败，请重新提交",
  );

export const addReturnDelivery = (request: ReturnDeliveryRequest) =>
  change(ApiEndpoints.CARLIFE_GOODS_REFUND_ADDRESS, request, "已提交物流信息", "请求失败");
