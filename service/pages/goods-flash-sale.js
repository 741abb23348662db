/*
 * Shows one article of a flash sale as a large card with a button into the app. The short address
 * fields are spelt out once in `ids`, which serves both the question to the service and the jump.
 */
import { ask, goodsCard, show, showRefusal } from "/goods-sale.js";
import { button, fields } from "/parts.js";

const { ac: activityId, ap: applyId, m: merchantId, s: skuId } = fields;
const ids = { activityId, applyId, merchantId, skuId };
const answer = await ask("activityGoods-mapi/skuView", ids);

if (answer.data) {
  const { activityInfo, goodsSku } = answer.data;
  const {
    goodsImg: picture,
    goodsName: name,
    activityPrice: price,
    oldPrice: former,
    remainCount,
  } = goodsSku.activitySkuVo;
  // A positive `beforeStartTime` means the sale is still to come, so the start is named; otherwise
  // the note counts what remains.
  const note =
    activityInfo.beforeStartTime > 0 ? `${activityInfo.startTime}开抢` : `抢购中，仅剩${remainCount}件`;
  const tag = activityInfo.isCarLifeLimitPurchase ? "特惠限购" : "限时秒杀";
  show(
    goodsCard({ picture, name, note, tag, price, former }, "goods large"),
    button("去抢购", { actionName: "pageJump", jump: { pageId: "1702", ...ids } }),
  );
} else showRefusal(answer);
