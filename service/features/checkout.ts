/*
 * Settles what a user is about to buy, step by step. Address and coupon codes are kept in the
 * settlement of the user and shopping type, and the answer is that settlement priced again.
 * Loading the module also registers the order maker and the coupon pricing for their shopping
 * types, and the order route picks its maker by type from ordering.
 */
import { ShoppingType } from "@app/services/order/ShoppingType";
import { cities } from "../data/places/cities";
import { lastInvoiceOf } from "../data/settlements/invoices";
import { orderGoods } from "../data/settlements/orders";
import {
  deliveryIn,
  nothingToSettle,
  ordering,
  ordersWith,
  priced,
  purchaseOf,
  settlementOf,
} from "../data/settlements/settlements";
import { pricesWithCoupons, whyNotUsable } from "../data/wallet/pricing";
import { ok, type Routes, refuse, signedIn } from "../types";

const { CART, AT_ONCE, AT_STORE, VIRTUAL, FLASH_SALE } = ShoppingType;
const ELECTRONIC = 1;

// Flash sales are not registered here, though the coupon pricing below does take them.
ordersWith([CART, AT_ONCE, AT_STORE, VIRTUAL], orderGoods);

pricesWithCoupons([CART, AT_ONCE, AT_STORE, VIRTUAL, FLASH_SALE], ({ user, shoppingType, codes }) => {
  // The check comes before the codes are stored, so a refused choice leaves the earlier one in
  // place.
  const why = whyNotUsable(user, purchaseOf(user, shoppingType), codes);
  if (why) return refuse("YHQ0001", why);
  settlementOf(user, shoppingType).couponCodes = codes;
  return ok(priced(user, shoppingType));
});

/** The cities that have stores, by province; the most sought first. */
function provincesWithStores() {
  const open = cities.filter(({ isCarLife }) => isCarLife);
  // The set keeps the order of insertion and drops repeats, which puts 广东省 first. The ids count
  // from 901 in this order.
  const names = new Set(["广东省", ...open.map(({ province }) => province)]);
  return [...names].map((province, place) => ({
    id: 901 + place,
    name: province,
    children: open
      .filter((city) => city.province === province)
      .sort((one, other) => one.id - other.id)
      .map(({ id, name }) => ({ id, name })),
  }));
}

export const routes: Routes = {
  "POST /life-main-mapp/cart-mapi/saveAddress": signedIn(({ user, body }) => {
    const shoppingType = Number(body.shoppingType);
    const delivery = deliveryIn(body);
    if (!delivery) return refuse("ORDER0003", "收货地址不完整");
    const settlement = settlementOf(user, shoppingType);
    // An empty settlement is turned away before the address is stored in it.
    if (settlement.lines.length === 0) return nothingToSettle();
    settlement.delivery = delivery;
    return ok(priced(user, shoppingType));
  }),

  "GET /life-main-mapp/cart-mapi/historyInvoiceInfo": signedIn(({ user, query }) => {
    const last = lastInvoiceOf(user);
    // An electronic invoice is offered again only to a caller that supports it. With no earlier
    // invoice the answer is null.
    const fits = last?.invoiceType !== ELECTRONIC || query.get("isSupportElectronic") === "true";
    return ok((fits && last) || null);
  }),

  "POST /life-main-mapp/cart-mapi/order": signedIn(({ user, body, headers }) => {
    const shoppingType = Number(body.shoppingType);
    // A shopping type without a maker, or one that is not a number, is answered as nothing to
    // settle.
    return ordering.get(shoppingType)?.({ user, shoppingType, body, headers }) ?? nothingToSettle();
  }),

  "GET /life-main-mapp/entityGoods-mapi/findAddress": () => ok(provincesWithStores()),
};
