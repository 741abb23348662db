/*
 * Takes reviews of finished orders and the pictures that go with them. Pictures are uploaded
 * first, and the review then refers to them by address. An order can be reviewed once, recorded by
 * a flag on the order itself, while the opinions are filed under each line's SKU.
 */
import { isOneOf, OrderSerial, orderStatus } from "@app/services/order/OrderModel";
import { addReview } from "../data/goods/reviews";
import { orderById } from "../data/orders/orders";
import { keepUpload } from "../data/users/uploads";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

function review(user: User, body: Call["body"]): Envelope {
  const order = orderById(user, body.orderId);
  // An order that is not found has no status and so gets this same refusal.
  if (order?.status !== orderStatus.DONE_ORDER) return refuse("COMMENT0001", "订单完成后才能评价");
  if (order.reviewed) return refuse("COMMENT0002", "该订单已经评价过了");
  const opinions: Call["body"][] = Array.isArray(body.skus) ? body.skus : [];
  // A service has one score and one text, which stand on its first line.
  const isService = isOneOf(OrderSerial.CAR_LIFE_SERVE_SERIAL, order.type);
  // For a service, only the first line is looked at and its score comes from the body's
  // serviceScore; otherwise each line brings its own.
  for (const line of isService ? order.items.slice(0, 1) : order.items) {
    const opinion = opinions.find((one) => Number(one?.orderItemId) === line.id);
    // Lines without an opinion are skipped, yet the order still counts as reviewed afterwards.
    if (!opinion) continue;
    addReview(line.skuId, {
      customerName: user.nickname,
      commentScore: Number(isService ? body.serviceScore : opinion.commentScore),
      commentContent: String(opinion.commentContent ?? ""),
      commentImages: String(opinion.commentImage ?? "")
        .split(",")
        .filter(Boolean),
    });
  }
  order.reviewed = true;
  return ok(true);
}

export const routes: Routes = {
  "POST /common-main-mapp/operate-mapi/uploadImage": signedIn(({ body }) => {
    const address = keepUpload(body.photoImg);
    return address ? ok(address) : refuse("UPLOAD0001", "请选择图片");
  }),
  "POST /customer-main-mapp/comment-mapi/add": signedIn(({ user, body }) => review(user, body)),
};
