/*
 * Offers a new car in one of two ways: by `productId` for price quotes from dealers, or else by
 * `goodsId` at a fixed price with a deposit. `way` gathers what differs, so that the request and
 * the cover below are written once.
 */
import { showCover } from "/cover.js";
import { askService, button, fields, wan } from "/parts.js";

const { productId, goodsId, mid, skuId } = fields;
/**
 * The product way has no `query`, so `askService` gets `undefined` there.
 */
const way = productId
  ? {
      path: `c2bbuycar-mapi/product/id/${encodeURIComponent(productId)}`,
      params: { buytype: 2, productId },
      words: (car) => `指导价 ¥${wan(car.ecPrice)}万，一次询价，多家4S店为您报价。`,
      action: "获取底价",
    }
  : {
      path: `fixedbuycar-mapi/goods/id/${encodeURIComponent(goodsId)}`,
      query: { mid, skuId },
      params: { buytype: 8, goodsId, merchantId: mid, skuId },
      words: (car) => `一口价 ¥${wan(car.fixedPrice)}万，定金 ¥${car.deposit}，由${car.merchantName}销售。`,
      action: "立即订车",
    };
const { data, msg } = await askService(`/ncar-main-mapp/${way.path}`, way.query);

showCover(data, msg, (car) => ({
  picture: car.images[0],
  name: car.name,
  words: way.words(car),
  buttons: [
    button(way.action, { actionName: "normalSelectCity", params: { ...way.params, selectPayIndex: 0 } }),
  ],
}));
