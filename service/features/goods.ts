import type { GoodsPromoInfo, PromotionRecord } from "@store/GoodsDetail";
import { type Goods, goodsBySku, type Product, productById, productOfSku } from "../data/goods/goods";
import {
  addPriceOfferOf,
  type GoodsPromotion,
  type MerchantPromotion,
  promotionsOf,
  promotionsOfMerchant,
} from "../data/goods/promotions";
import { postersOf, viewRecordOf } from "../data/goods/records";
import { reviewsOf } from "../data/goods/reviews";
import { ok, type Routes, refuse } from "../types";

const REVIEWS_A_PAGE = 10;
const offShelf = () => refuse("GOODS0001", "商品不存在或已下架");

const promotionRecordOf = (promotion: GoodsPromotion | MerchantPromotion): PromotionRecord => ({
  type: promotion.type,
  typeName: promotion.typeName,
  advertisement: promotion.advertisement,
  ...(promotion.type === 1 && { promotionFav: promotion.reduction }),
  ...(promotion.type === 2 && { isFixedGroup: promotion.isFixedGroup }),
  ...(promotion.type === 3 && { presentModel: { presentItems: promotion.presents } }),
});

function promoInfoOf(one: Goods): GoodsPromoInfo {
  const delivered = productById(one.productId)?.shoppingType === 6;
  const presents = addPriceOfferOf(one)?.items.map(({ skuId, price }) => {
    const item = goodsBySku(skuId);
    const presentSkuName = `${item?.skuName} ${item?.spec}`;
    return { presentSkuId: skuId, presentSkuName, image: item?.skuImage, price };
  });
  const ofMerchant = delivered ? promotionsOfMerchant(one.merchantId) : [];
  return {
    promotions: [...promotionsOf(one), ...ofMerchant].map(promotionRecordOf),
    addPriceBuy: presents && { presents },
  };
}

const descriptionOf = (product: Product): string =>
  postersOf(product, 900, product.name)
    .map((address, place) => `<img src="${address}" alt="${product.sellingPoints[place]}" width="100%">`)
    .join("");

export const routes: Routes = {
  "GET /life-main-mapp/entityGoods-mapi/view": ({ query }) => {
    const find = query.get("msg") === "isskuId" ? productOfSku : productById;
    const product = find(query.get("goodsId"));
    return product ? ok(viewRecordOf(product)) : offShelf();
  },
  "GET /life-main-mapp/entityGoods-mapi/description": ({ query }) => {
    const product = productById(query.get("goodsId"));
    return product ? ok(descriptionOf(product)) : offShelf();
  },
  "GET /life-main-mapp/promotion-mapi/promoInfo": ({ query }) => {
    const one = goodsBySku(query.get("skuId"));
    return one ? ok(promoInfoOf(one)) : offShelf();
  },
  "GET /customer-main-mapp/comment-mapi/findSkusComments": ({ query }) => {
    const reviews = reviewsOf(query.get("skuId"));
    const from = ((Number(query.get("pageNumber")) || 1) - 1) * REVIEWS_A_PAGE;
    return ok({ count: reviews.length, commentSkuList: reviews.slice(from, from + REVIEWS_A_PAGE) });
  },
};
