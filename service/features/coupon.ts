/*
 * Shows a user's coupons and hands out new ones: from the offers, by a redeemed code, or applied
 * to a purchase. What a user owns lives in the wallet, and recordOf turns each coupon into the
 * shape the app reads. Pricing is left to the function that couponPricing holds for the shopping
 * type.
 */
import type { CouponLists, CouponRecord } from "@app/services/coupon/coupons";
import { dayText, timeText } from "../clock";
import { type CouponUse, offers, redeemable } from "../data/wallet/kinds";
import { couponPricing } from "../data/wallet/pricing";
import {
  type Coupon,
  couponsOf,
  couponsOnOffer,
  endsSoon,
  grant,
  hasHad,
  isUsable,
  receive,
} from "../data/wallet/wallet";
import { isCaptcha } from "../drawing/captcha";
import type { User } from "../state";
import { ok, type Routes, refuse, signedIn } from "../types";

/**
 * Typed by CouponUse, so a new use does not compile until it has an entry here.
 */
const SCOPES: Record<CouponUse, { categories: string[]; shops: string[] }> = {
  goods: { categories: ["车品", "养护用品", "汽车配件"], shops: [] },
  wash: { categories: ["洗车", "美容"], shops: ["服务门店"] },
  paint: { categories: ["钣金喷漆"], shops: ["服务门店"] },
  maintenance: { categories: ["保养"], shops: ["服务门店", "4S店"] },
  newCar: { categories: ["新车"], shops: ["4S店"] },
};

/**
 * Turns a day such as 2026-04-18 into 2026.04.18.
 */
const dayOf = (ms: number) => dayText(ms).replaceAll("-", ".");

/**
 * Status 2 means usable; used and expired coupons both get 3, and are told apart by the list they
 * stand in.
 */
function recordOf(user: User, coupon: Coupon): CouponRecord {
  const { id, code, start, end, kind } = coupon;
  const { categories, shops } = SCOPES[kind.use];
  return {
    id,
    code,
    couponInfoCode: code,
    customerId: Number(user.id),
    bindTime: timeText(start),
    name: kind.name,
    merchantId: kind.merchantId,
    favAmount: kind.value,
    fullPrice: kind.from,
    startTime: dayOf(start),
    endTime: dayOf(end),
    status: isUsable(coupon) ? 2 : 3,
    couponRule: {
      offerValue: kind.value,
      amountRange: kind.from,
      channel: ["davo App"],
      areaRange: [],
      brandRangeType: 0,
      catRangeType: 1,
      catRange: categories,
      merchantType: shops,
    },
  };
}

/** Type 1: the platform's; 2: the shops'; none: all. Newest first. */
function listsOf(user: User, type: string | null): CouponLists {
  // Platform coupons have merchantId 0. A type other than "1" selects the shops' coupons. Coupons
  // that start together are ordered by the higher id.
  const asked = couponsOf(user)
    .filter(({ kind }) => !type || (kind.merchantId === 0) === (type === "1"))
    .sort((one, other) => other.start - one.start || other.id - one.id);
  // Filtering keeps the order of asked, so the lists need no sorting of their own.
  const those = (test: (coupon: Coupon) => boolean) => asked.filter(test).map((one) => recordOf(user, one));
  // The lists may overlap, since unUsed and aboutExpired are tested separately. Expired means
  // neither used nor usable.
  return {
    unUsed: those(isUsable),
    aboutExpired: those(endsSoon),
    used: those(({ used }) => used),
    expired: those((coupon) => !coupon.used && !isUsable(coupon)),
  };
}

export const routes: Routes = {
  "GET /life-main-mapp/coupon-mapi/list": signedIn(({ user, query }) => ok(listsOf(user, query.get("type")))),

  "GET /life-main-mapp/coupon-mapi/availableCoupons": ({ query }) => {
    const byMerchant: Record<string, unknown[]> = {};
    // Groups the goods coupons under their merchant's id, in the order they are offered.
    for (const coupon of couponsOnOffer("goods", query.get("merchantId"))) {
      const merchant = String(coupon.merchantId);
      byMerchant[merchant] = [...(byMerchant[merchant] ?? []), coupon];
    }
    return ok(byMerchant);
  },
  "POST /life-main-mapp/coupon-mapi/issueCouponCode": signedIn(({ user, body }) => {
    // An unknown code leaves kind undefined, and receive is given that to answer.
    const kind = offers.find(({ code }) => code === body.couponCode);
    return receive(user, kind);
  }),

  "POST /customer-main-mapp/custcenter-mapi/exchangeCoupon/:code": signedIn(({ user, params, query }) => {
    // Codes are looked up in capitals, so a user may type them in small letters.
    const kind = redeemable.get(String(params.code).toUpperCase());
    // The captcha is checked before the lookup's result is told, so a wrong one reveals nothing
    // about the code.
    if (!isCaptcha(query.get("devid"), query.get("verifyCode") ?? "")) return refuse("DHM0001", "验证码错误");
    if (!kind) return refuse("DHM0002", "兑换码不存在，请核对后重试");
    if (kind.gone) return refuse("DHM0003", "兑换码已过期");
    if (hasHad(user, kind)) return refuse("DHM0004", "您已使用过该兑换码");
    // Reached after the checks above, so a refusal grants nothing.
    return ok(grant(user, kind).code);
  }),

  "POST /life-main-mapp/cart-mapi/coupons": signedIn(({ user, body }) => {
    const shoppingType = Number(body.shoppingType);
    // Anything but a list counts as no coupons chosen.
    const codes = Array.isArray(body.coupons) ? body.coupons.map(String) : [];
    // A shopping type without a pricing function gives undefined, which becomes the refusal below.
    const priced = couponPricing.get(shoppingType)?.({
      user,
      shoppingType,
      codes,
      merchantId: body.merchantId,
    });
    return priced ?? refuse("YHQ0002", "该订单不能使用优惠券");
  }),
};
