/*
 * Serves the flash sales: ranked lists, the details of one sale, subscribing, and the way from a
 * place to an order. Requests about one sale pass through inSale, which needs a signed-in user and
 * finds the sale before its handler runs. The sale's ledger is the shared state: subscribe adds to
 * its subscribers and claimPlace to its places, and order then ties the place to the order made.
 * winPlace and order both ask whyClosed first and then share claimPlace, so a user holds one place
 * whichever of them he reaches first.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { bookCar } from "../data/carSales/bookings";
import {
  flashSaleOf,
  freePlacesOf,
  hasSubscribed,
  isForSubscribers,
  ledgerOf,
  needsCaptcha,
  placeOf,
  statusOf,
} from "../data/carSales/flashSales";
import { activityOf, detailOf, idsOf } from "../data/carSales/flashSalesAnswer";
import { type Sale, saleAt, salesOf } from "../data/carSales/offersOnSale";
import { ordersOf } from "../data/orders/orders";
import { sendSmsCode } from "../data/users/smsCodes";
import { drawCaptcha, isCaptcha } from "../drawing/captcha";
import { pictureOf } from "../pictures";
import type { User } from "../state";
import { type Call, type Envelope, type Handler, ok, type Routes, refuse, signedIn } from "../types";

const SALES = "/ncar-main-mapp/activity-mapi/seckill";
const PLACES = "/ncar-seckill-order-mapp/seckill-trade-api/qualification";
const PROMOTION = "/transaction-mapp/promotion-mapi";

/**
 * Subscribing is open in this status alone: a lower one is too early, a higher one too late.
 */
const SUBSCRIBING = 2;
const NO_SALE = refuse("AAACT24001", "该抢购活动不存在");
const NOT_SUBSCRIBED = refuse("AAACT24026", "活动仅限预约用户参加");
const ORDERED = refuse("NCTRX15008", "您已抢购过该车，请在我的订单中查看");

/** What is about to begin comes first, then what runs, then what is far off or over. */
const RANKS = [4, 1, 3, 0, 2, 5];
/**
 * Status 4 comes first, as RANKS[4 - 1] is 0, then 2, 5, 3 and 1. A running sale without free
 * places gets 4.5 and so stands between status 1 and status 6. Of equal ranks, the sale that ends
 * sooner leads.
 */
function ranked(): Sale[] {
  const rank = (sale: Sale) =>
    sale.state === "running" && freePlacesOf(sale) === 0 ? 4.5 : (RANKS[statusOf(sale) - 1] ?? 0);
  return salesOf("flash").sort((a, b) => rank(a) - rank(b) || a.endsAt - b.endsAt);
}

const allDaySale = () => saleAt("flash", 3);

function channel({ user }: Call): Envelope {
  const sales = ranked();
  // If no sale fits, hot is undefined: hotGoods is empty, the banner has no link and selectedGoods
  // holds the whole ranked list.
  const hot = sales.find(
    (sale) => sale.state === "running" && !needsCaptcha(sale) && !isForSubscribers(sale),
  );
  const cards = (some: Sale[]) => some.map((sale) => activityOf(sale, user));
  return ok({
    banners: [
      { image: pictureOf("scenes/banner-flash-sale.svg"), linkObj: hot && { pageId: "1003", ...idsOf(hot) } },
    ],
    hotGoods: cards(hot ? [hot] : []),
    selectedGoods: cards(sales.filter((sale) => sale !== hot)),
  });
}

function detail({ params, query, user }: Call): Envelope {
  const activityId = query.get("activityId") || query.get("applyId");
  const sale = activityId || params.skuId ? flashSaleOf(activityId, params.skuId) : allDaySale();
  return sale ? ok(detailOf(sale, user)) : NO_SALE;
}

/** For what a user asks of one sale. */
const inSale = (handler: (sale: Sale, user: User, call: Call) => Envelope): Handler =>
  signedIn((call) => {
    const sale = flashSaleOf(call.query.get("applyId") ?? call.body.applyId ?? call.body.activityApplyId);
    return sale ? handler(sale, call.user, call) : NO_SALE;
  });

const isShutOut = (sale: Sale, user: User) => isForSubscribers(sale) && !hasSubscribed(sale, user);

/**
 * Undefined means that the user may go on. Timing is judged before subscription, so a sale that is
 * over says so even to those who never subscribed.
 */
function whyClosed(sale: Sale, user: User): Envelope | undefined {
  if (sale.state === "coming") return refuse("AAACT24102", "抢购尚未开始");
  if (sale.state === "over") return refuse("APGDS15007", "很遗憾，活动已结束");
  return isShutOut(sale, user) ? NOT_SUBSCRIBED : undefined;
}

function subscribe(sale: Sale, user: User, { body }: Call): Envelope {
  // Asked before the status checks, so a subscriber who tries again hears that he has subscribed,
  // even when the time for it is past.
  if (hasSubscribed(sale, user)) return refuse("AAACT24019", "您已经预约");
  if (statusOf(sale) < SUBSCRIBING) return refuse("AAACT24017", "预约未开始");
  if (statusOf(sale) > SUBSCRIBING) return refuse("AAACT24018", "预约已结束");
  if (!/^1\d{10}$/.test(String(body.mobile))) return refuse("AAACT24020", "请填写正确的手机号码");
  if (isForSubscribers(sale) && !body.userName) return refuse("AAACT24021", "请填写姓名");
  // The phone number and the name are only checked above; the ledger keeps just the user's id.
  ledgerOf(sale).subscribers.add(user.id);
  return ok();
}

function holdsPlace(sale: Sale, user: User): Envelope {
  const place = placeOf(sale, user);
  // True means a place still to be used: having no place and having one with an order both give
  // false.
  return isShutOut(sale, user) ? NOT_SUBSCRIBED : ok(!!place && !place.order);
}

/** Gives the user a free place unless he holds one, or says why he can't order. */
function claimPlace(sale: Sale, user: User): Envelope | undefined {
  const place = placeOf(sale, user);
  // A held place without an order gives undefined, so asking again succeeds and takes no second
  // place. With an order it gives the refusal.
  if (place) return place.order && ORDERED;
  if (sale.sku.stock === 0) return refuse("AAACT24101", "商品已售罄");
  if (freePlacesOf(sale) === 0) return refuse("NCTRX15007", "未抢到购买资格");
  ledgerOf(sale).places.set(user.id, { user });
  return undefined;
}

function winPlace(sale: Sale, user: User, { query, headers }: Call): Envelope {
  const closed = whyClosed(sale, user);
  if (closed) return closed;
  // The picture code is checked before claimPlace, so a wrong one uses up no place.
  if (needsCaptcha(sale) && !isCaptcha(headers.devid ?? null, query.get("captcha") ?? ""))
    return refuse("NCTRX15003", "验证码错误");
  return claimPlace(sale, user) ?? ok(true);
}

/** Web pages, links and loans lead here without a place: the order wins it, unless that takes a picture code. */
function order(sale: Sale, user: User, { body }: Call): Envelope {
  const closed = whyClosed(sale, user);
  if (closed) return closed;
  if (Number(body.goodsSkuId) !== sale.sku.id) return NO_SALE;
  if (needsCaptcha(sale) && !placeOf(sale, user))
    return refuse("NCTRX15006", "您还没有抢购资格，请先在抢购页面获取");
  // The place is taken before the booking. If bookCar then refuses, no order is written to the
  // place, and a later try can go on with it.
  const refusal = claimPlace(sale, user);
  if (refusal) return refusal;
  const activityModel = { id: sale.activityId, applyId: sale.activityId };
  const answer = bookCar(
    user,
    { type: OrderType.NEW_CAR_RUSH_BUY, offer: sale, sku: sale.sku, activityModel },
    body,
  );
  // Looked up afresh, as claimPlace may have only just made it. The first entry of ordersOf(user)
  // is taken for the new order; from then on claimPlace answers ORDERED.
  const place = placeOf(sale, user);
  if (place && answer.success) [place.order] = ordersOf(user);
  return answer;
}

export const routes: Routes = {
  [`GET ${SALES}/list`]: channel,
  [`GET ${SALES}/guess`]: ({ user }) =>
    ok(
      ranked()
        .slice(0, 8)
        .map((sale) => activityOf(sale, user)),
    ),
  [`GET ${SALES}/`]: detail,
  [`GET ${SALES}/:skuId`]: detail,
  [`GET ${PROMOTION}/isSubscribe`]: inSale((sale, user) => ok(hasSubscribed(sale, user))),
  [`POST ${PROMOTION}/subscribe`]: inSale(subscribe),
  [`GET ${PLACES}/check`]: inSale(holdsPlace),
  [`GET ${PLACES}/submit`]: inSale(winPlace),
  "GET /ncar-seckill-order-mapp/captcha-api/captcha": ({ query }) => drawCaptcha(query.get("devid") ?? ""),
  "POST /transaction-mapp/order-mapi/seckill/submit": inSale(order),
  "GET /customer-sso-mapp/api/verifyCode/:phone": ({ params }) =>
    sendSmsCode(params.phone ?? "", undefined).success ? ok() : refuse("CBCSS12006", "获取短信太频繁"),
};
