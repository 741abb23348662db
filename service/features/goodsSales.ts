/*
 * Sells goods at the prices of timed sales, in two steps, and answers the pages that show them.
 * The settlement handler checks the activity, the SKU, the start, the limit and the pieces left,
 * and then remembers the item for the user. The order handler takes up that item, checks the
 * pieces once more, places the order and counts it as sold. What was begun is the link between the
 * two, so a settlement has to come first. The routes read the same sales for their times, prices
 * and remaining pieces.
 */
import { ShoppingType } from "@app/services/order/ShoppingType";
import { now, timeText } from "../clock";
import {
  countAsSold,
  itemOf,
  limitedOffer,
  piecesLeft,
  type Sale,
  type SaleItem,
  saleById,
  saleStartingAt,
} from "../data/goods/flashSales";
import { merchantById, productOfSku } from "../data/goods/goods";
import { detailRecordOf, skuRecordOf } from "../data/goods/records";
import { orderById } from "../data/orders/orders";
import { orderGoods } from "../data/settlements/orders";
import { ordersWith, settle, settlementOf, settlesWith } from "../data/settlements/settlements";
import { posterOf } from "../drawing/posters";
import { pictureOf } from "../pictures";
import { ofEachUser } from "../state";
import { ok, type Routes, refuse } from "../types";

const { FLASH_SALE } = ShoppingType;

const notOnSale = () => refuse("SECKILL0001", "该商品不在秒杀活动中");

/** What each user's settlement was begun for. Whoever has begun it in time may finish it. */
const begun = ofEachUser<SaleItem | null>(
  () => null,
  () => null,
);

/**
 * Gives undefined when there are enough pieces. With 1 left, a wish for 2 is answered with that
 * number; with none left, the text says sold out instead of naming a zero.
 */
function shortOf(item: SaleItem, quantity: number) {
  const left = piecesLeft(item);
  if (quantity <= left) return undefined;
  return refuse("SECKILL0004", left > 0 ? `手慢了，仅剩${left}件` : "手慢了，已经卖光");
}

settlesWith([FLASH_SALE], ({ user, body }) => {
  // One SKU is settled at a time: entries after the first are ignored, and a body without a list
  // ends as not on sale.
  const [wanted] = Array.isArray(body.addItems) ? body.addItems : [];
  const sale = saleById(body.activityId);
  const item = itemOf(sale, wanted?.skuId);
  if (!sale || !item) return notOnSale();
  // The first of the times is the milliseconds until the start, so anything above 0 means that the
  // sale hasn't begun.
  if (sale.times()[0] > 0) return refuse("SECKILL0002", "秒杀还没开始，请稍候");
  const quantity = Number(wanted.quantity);
  // `isInteger` also catches the NaN of a missing quantity. With a limit of 3, the values 0, 2.5
  // and 4 all get the same answer.
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > sale.limitPerOrder)
    return refuse("SECKILL0003", `每单最多只能选择${sale.limitPerOrder}件`);
  const refusal = shortOf(item, quantity);
  if (refusal) return refusal;
  // Set only after every check has passed, so a refused attempt leaves an earlier settlement as it
  // was.
  begun.set(user, item);
  // The price comes from the sale item; one sent in the body isn't read.
  return ok(settle(user, FLASH_SALE, [{ skuId: item.goods.skuId, quantity, price: item.price }]));
});

ordersWith([FLASH_SALE], (request) => {
  const item = begun.get(request.user);
  // Undefined while the user's settlement holds no lines.
  const [line] = settlementOf(request.user, FLASH_SALE).lines;
  // Others may have bought since the settlement, so the pieces are counted again. If they no
  // longer suffice, that refusal is the answer and `orderGoods` isn't called.
  const answer = (item && line && shortOf(item, line.quantity)) || orderGoods(request);
  // A successful answer carries the new order's id as its data.
  const order = answer.success && orderById(request.user, answer.data);
  // Counted once the order exists, so a refused one takes no pieces from the sale.
  if (item && order) countAsSold(item, order);
  return answer;
});

/**
 * The times are milliseconds from now, read afresh on each call. `startTime` is filled in only
 * before the start: the slice cuts 16:00 out of a text such as 2026-03-18 16:00:00.
 */
function activityOf({ id, times, limitPerOrder, isLimitPurchase }: Sale) {
  const [beforeStartTime, beforeEndTime] = times();
  return {
    id,
    limitPerOrder,
    beforeStartTime,
    beforeEndTime,
    beforeActivityEndTime: beforeEndTime,
    startTime: beforeStartTime > 0 ? timeText(now() + beforeStartTime).slice(11, 16) : "",
    isCarLifeLimitPurchase: isLimitPurchase,
  };
}

/**
 * Shared by the list and the detail page, so both count the remaining pieces in the same way.
 * `oldPrice` is the regular price of the SKU.
 */
function skuOf(item: SaleItem) {
  const { applyId, goods, price, total } = item;
  return {
    applyId,
    goodsSkuId: goods.skuId,
    merchantId: goods.merchantId,
    goodsImg: goods.skuImage,
    goodsName: `${goods.skuName} ${goods.spec}`,
    activityPrice: price,
    oldPrice: goods.price,
    totalCount: total,
    remainCount: piecesLeft(item),
  };
}

function detailOf(sale: Sale, item: SaleItem) {
  const { goods } = item;
  const product = productOfSku(goods.skuId);
  if (!product) return notOnSale();
  const activityInfo = activityOf(sale);
  // The answer spells this key `mechantType`, so the value is renamed on its way. An unknown
  // merchant leaves both fields undefined.
  const { merchantName, merchantType: mechantType } = merchantById(goods.merchantId) ?? {};
  const { code: categoryId, name: categoryName } = product.category;
  // The specifications are keyed by their place, from 1: a list of red and L becomes 1: red, 2: L.
  return ok({
    activityInfo,
    goodsSku: {
      ...skuRecordOf(product, goods),
      productId: product.productId,
      merchantId: goods.merchantId,
      merchantName,
      mechantType,
      specificationMap: Object.fromEntries(goods.specs.map((spec, place) => [place + 1, spec])),
      descMap: detailRecordOf(product).descMap,
      activitySkuVo: { ...skuOf(item), activityStartTime: activityInfo.startTime, categoryId, categoryName },
    },
  });
}

/**
 * Built on each request: one banner for each item of the limited offer, with its price in the
 * text, and the strip of the group buys last.
 */
const banners = () => [
  ...limitedOffer.items.map(({ applyId, price, goods: { skuId, merchantId } }) => ({
    image: posterOf({
      size: [1242, 280],
      picture: "goods/child-seat",
      tone: "crimson",
      title: "特惠限购 儿童安全座椅",
      note: `到手${price}元，每单限一件`,
    }),
    jump: { pageId: "1702", activityId: limitedOffer.id, applyId, skuId, merchantId },
  })),
  { image: pictureOf("scenes/strip-group-buy.svg"), jump: { pageId: "0810" } },
];

export const routes: Routes = {
  "GET /life-main-mapp/activityGoods-mapi/activitySkuList": ({ query }) => {
    // The period is chosen by the name of its start, such as 10:00:00, and not by the present
    // time.
    const sale = saleStartingAt(query.get("startTime"));
    return ok({ ...activityOf(sale), skus: sale.items.map(skuOf) });
  },
  "GET /life-main-mapp/activityGoods-mapi/skuView": ({ query }) => {
    const sale = saleById(query.get("activityId"));
    // Both the sale and the SKU within it must be found; an item of another sale isn't shown.
    const item = itemOf(sale, query.get("skuId"));
    return sale && item ? detailOf(sale, item) : notOnSale();
  },
  "GET /life-main-mapp/adv-mapi/advView": ({ query }) =>
    ok({ advskus: query.get("positionCode") === "MA-MSX-01" ? banners() : [] }),
};
