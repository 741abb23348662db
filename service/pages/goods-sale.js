// What the shared pages of car goods on sale are made of.
export const fields = Object.fromEntries(new URLSearchParams(location.search));

export function element(tag, properties, ...children) {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children.filter(Boolean));
  return made;
}

export const show = (...parts) => document.querySelector("main").replaceChildren(...parts.filter(Boolean));

/** The service's answer; one without data where there is none. */
export const ask = (path, query, token = "") =>
  fetch(`/life-main-mapp/${path}?${new URLSearchParams(query)}`, { headers: { token } })
    .then((response) => response.json())
    .catch(() => ({ msg: "加载失败，请稍后重试" }));

export const showRefusal = ({ msg }) => show(element("p", { className: "refusal" }, msg));

export function button(text, message, className = "main") {
  const made = element("button", { className }, text);
  made.dataset.ask = JSON.stringify(message);
  return made;
}

export const goodsCard = ({ picture, name, note, tag, price, former }, className = "goods") =>
  element(
    "section",
    { className },
    element("img", { src: picture, alt: "" }),
    element(
      "div",
      {},
      element("h1", {}, name),
      element("p", { className: "about" }, note),
      element(
        "p",
        { className: "prices" },
        element("mark", {}, tag),
        element("b", {}, `¥${price.toFixed(2)}`),
        element("s", {}, `¥${former}`),
      ),
    ),
  );

export const groupGoodsOf = (sku, { promotion, groupNumber }) => ({
  picture: sku.imageList[0].url,
  name: sku.name,
  note: promotion,
  tag: `${groupNumber}人团`,
  price: sku.salePrice,
  former: sku.priceMap.carLivingEntityMerchantPrice,
});

/** Opens the offer in the app. */
export const toOffer = ({ activityApplyId, activityId, goodsSkuId, goodsSpuId, merchantId }) => ({
  actionName: "CarLiveGroupPurchaseDetail",
  ...{ activityApplyId, activityId, goodsSkuId, goodsSpuId, merchantId },
});
