/*
 * Shows one help campaign's article, found by `applyId` and `merchantId`, with a button that
 * passes the same two ids to the app.
 */
import { ask, goodsCard, show, showRefusal } from "/goods-sale.js";
import { button, fields } from "/parts.js";

/**
 * The button names the price at this status; at any other it only invites a look.
 */
const RUNNING = 3;
const { applyId, merchantId } = fields;
const answer = await ask("salesHelp-mapi/getActivity", { applyId, merchantId });

if (answer.data) {
  const { activity, goodsDetailVo } = answer.data;
  const [{ name, description, imageList, salePrice, priceMap }] = goodsDetailVo.goodsSku;
  const prices = { tag: activity.name, price: salePrice, former: priceMap.carLivingEntityMerchantPrice };
  show(
    goodsCard({ picture: imageList[0].url, name, note: description, ...prices }, "goods large"),
    button(activity.status === RUNNING ? `${salePrice}元领` : "去看看", {
      actionName: "ActHelpDetail",
      applyId,
      merchantId,
    }),
  );
} else showRefusal(answer);
