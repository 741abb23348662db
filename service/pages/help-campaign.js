/*
 * Lists the first twenty help campaigns, leaving out those without stock, between a banner and a
 * button into the app. Each card links to `goods_detail.html` with the two ids that page needs.
 */
import { ask, goodsCard, show, showRefusal } from "/goods-sale.js";
import { button, element } from "/parts.js";

const answer = await ask("salesHelp-mapi/getActivities", { pageNo: 1, pageSize: 20 });

/**
 * Takes the first sku of a campaign for the picture, name and merchant, while the prices come from
 * the campaign itself.
 */
function offerLink({ applyId, goodsSkus: [sku], salesNum, needHelpNum, finalAmount, amount }) {
  const href = `goods_detail.html?${new URLSearchParams({ applyId, merchantId: sku.merchantId })}`;
  const card = goodsCard({
    picture: sku.imgUrl,
    name: sku.goodsSkuName,
    note: `已领${salesNum}件`,
    tag: `${needHelpNum}人助力`,
    price: finalAmount,
    former: amount,
  });
  return element("a", { href, style: "color: inherit; text-decoration: none" }, card);
}

if (answer.data) {
  show(
    element("p", {}, element("img", { className: "cover", src: "/pictures/scenes/strip-help.svg", alt: "" })),
    ...answer.data.saleHelpActivityVoList.filter(({ stock }) => stock > 0).map(offerLink),
    button("打开davo，马上0元领", { actionName: "ActHelpMainScroll" }),
  );
} else showRefusal(answer);
