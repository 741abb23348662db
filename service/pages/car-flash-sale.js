/*
 * Shows one car of a flash sale, found by `goodsSkuId` and `applyId`, through `showCover`. The
 * jump to the sale's own page is there in every state; ordering directly is offered beside it
 * while the sale runs and places remain.
 */
import { jumpButton, showCover } from "/cover.js";
import { askService, button, fields } from "/parts.js";

const RUNNING = 5;

const { applyId = "", goodsSkuId = "" } = fields;
const path = `/ncar-main-mapp/activity-mapi/seckill/${encodeURIComponent(goodsSkuId)}`;
const { data, msg } = await askService(path, { applyId });

showCover(data, msg, ({ goodFullName, activity, merchant }) => {
  const { goodsSku: sku, activityStartTimeStr, linkObj, status, isSubScribe, isNeedVerifyCode } = activity;
  // The order needs ids from both `linkObj` and the sku, and `params` takes them over together.
  const offer = { activityId: linkObj.activityId, applyId: sku.applyId, skuId: sku.goodsSkuId };
  const params = { buytype: 9, ...offer, merchantId: merchant.merchantId, selectPayIndex: 0 };
  // A place that needs a subscription or a picture code is won on the sale's own page only.
  const isClosed = status !== RUNNING || sku.remainEligibleCount < 1 || isSubScribe || isNeedVerifyCode;
  // When `isClosed` holds, the second entry is `false`, which `showCover` filters out before it
  // appends the row.
  return {
    picture: sku.img,
    name: goodFullName,
    words: `抢购价 ¥${sku.seckillPriceStr}万，指导价 ¥${sku.suggestPriceStr}万，限量${sku.saleStockNum}辆，${activityStartTimeStr}开抢。`,
    buttons: [
      jumpButton("去抢购", linkObj),
      !isClosed && button("直接下单", { actionName: "normalSelectCity", params }, ""),
    ],
  };
});
