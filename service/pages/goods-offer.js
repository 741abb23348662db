/*
 * Shows a group-purchase offer as a large card from its first sku; the button opens it in the app
 * and reads 去开团 while the offer's status is 2.
 */
import { ask, goodsCard, groupGoodsOf, show, showRefusal, toOffer } from "/goods-sale.js";
import { button, fields } from "/parts.js";

const RUNNING = 2;
const { activityApplyId, goodsSkuId } = fields;
const answer = await ask("lifegroupbuy-mapi/detail", { activityApplyId, goodsSkuId });
const offer = answer.data;

if (offer) {
  show(
    goodsCard(groupGoodsOf(offer.goodsDetailVo.goodsSku[0], offer), "goods large"),
    button(offer.status === RUNNING ? "去开团" : "去看看", toOffer(fields)),
  );
} else showRefusal(answer);
