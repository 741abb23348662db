/*
 * Reads the reviews of goods, stores a review's photos and sends the review itself. Photos have to
 * be uploaded first, since a review carries just their addresses. Both the upload and the sending
 * show their own failures as a toast, so a caller has to look at the result but needn't tell the
 * user again.
 */
import type { SkuComments } from "@app/services/goods/goodsRequests";
import { askOrder } from "@app/services/order/OrderApi";
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { OrderDeviceEventKey } from "@app/services/order/OrderModel";
import { lostWithoutId, SentOnce, yesOrNo } from "@app/services/SentOnce";
import { Cnf, givenText, type Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { uploadPhoto } from "@network/upload";
import { events } from "@platform/events";
import { showToast } from "@platform/overlay/toast";
import { tellRefusal } from "../tellRefusal";
import type { ReviewRequest } from "./reviewDraft";

/**
 * The answer is partial: a caller must allow for a missing field.
 */
export const askReviews = (skuId: Id | undefined, pageNumber: number) =>
  HttpClient.get<Partial<SkuComments>>(ApiEndpoints.FIND_SKUS_COMMENTS, { skuId, pageNumber });

/** The address that the photo has got; nothing after a failure, which is told. */
export async function uploadGoodsImg(photo: Blob): Promise<string | undefined> {
  const address = `${Cnf.API_DOMAIN}/common-main-mapp/operate-mapi/uploadImage`;
  const answer = await uploadPhoto({ address, field: "photoImg", fileName: "headImage.jpg" }, photo);
  // A good answer without an address is a failure too. If its message speaks of "成功",
  // `tellRefusal` shows the fallback given here in its place.
  const stored = isDone(answer) && givenText(answer.data);
  if (!stored) tellRefusal(answer, "上传图片失败！");
  return stored || undefined;
}

/**
 * One for the whole module, so it outlives the scene that sends a review.
 */
const reviews = new SentOnce<OrderDetail | undefined, unknown>();

/** Tells how it went, and answers whether the review was taken. */
export async function addReview(review: ReviewRequest): Promise<boolean> {
  const answer = await reviews.send(review.orderId, {
    look: () => askOrder(review.orderId),
    // Only an order without one can be reviewed.
    before: {},
    request: () =>
      lostWithoutId(
        HttpClient.post(`${Cnf.API_DOMAIN}/customer-main-mapp/comment-mapi/add`, review),
        yesOrNo,
      ),
    // A missing or zero status becomes undefined, which stands for a review not taken.
    taken: (order) => order?.commentStatus || undefined,
  });
  // Success needs data as well: a done answer with null data is told as a refusal.
  const wasTaken = Boolean(isDone(answer) && answer.data);
  if (!wasTaken) tellRefusal(answer);
  else {
    // Sent from here and not from the scene, so the orders hear of it even when the user has left.
    events.emit(OrderDeviceEventKey, undefined);
    showToast(answer.notice ?? "评价成功");
  }
  return wasTaken;
}
