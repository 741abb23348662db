// New cars at a fixed price, from their page to their order; and the booking for an approved loan.
import { OrderType } from "@app/services/order/OrderModel";
import { bookCar, depositPurchase, sellerNamed } from "../data/carSales/bookings";
import { costsOf } from "../data/carSales/costs";
import { type Offer, offerById, productOfSku, skuOf, wayOfSku } from "../data/carSales/offers";
import { colorsOf } from "../data/carSales/offersRecords";
import { productOf } from "../data/carSales/products";
import { couponShare } from "../data/wallet/pricing";
import { type Handler, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Shared by the handlers below for an unknown offer, so a wrong id and a withdrawn car look the
 * same to the app.
 */
const OFF_THE_SHELF = refuse("APGDS15002", "该车型已下架");

/** The other ways to buy have routes of their own. */
function offerOfSku(skuId: unknown): Offer | undefined {
  // The SKU alone decides the way of buying. One that belongs to another way gives undefined,
  // which the callers answer as off the shelf.
  const way = wayOfSku(skuId);
  return way === "fixed" || way === "loan" ? offerById(way, productOfSku(skuId)) : undefined;
}

const goods: Handler = ({ params, query }) => {
  const offer = offerById("fixed", params.id);
  if (!offer) return OFF_THE_SHELF;
  // The colour asked for is shown while it has stock; if it is sold out or unknown, the page falls
  // back on the offer's own SKU.
  const asked = skuOf(offer, query.get("skuId"));
  return ok({
    ...productOf(offer, asked?.stock ? asked : offer.sku),
    goodsId: offer.id,
    fixedPrice: offer.price,
    deposit: offer.deposit,
    merchantName: sellerNamed(query.get("mid")).name,
    isGenEContract: true,
  });
};

/** A guest has none: he may look at loans without signing in. */
const coupons: Handler = ({ params, query, user }) => {
  const offer = offerById("fixed", params.id);
  if (!offer || !user) return ok([]);
  const merchantId = query.get("mid");
  // Coupons are weighed against the deposit purchase for this merchant, so the list holds what can
  // be used on that payment and not on the whole price.
  const { availableCoupons } = couponShare(user, depositPurchase(offer, merchantId));
  return ok(
    availableCoupons.map((coupon) => ({
      ...coupon,
      merchants: [{ merchantId, goodsList: [{ favAmount: coupon.favAmount }] }],
    })),
  );
};

const costs: Handler = ({ query }) => {
  const price = Number(query.get("price"));
  // The negated comparison refuses zero, negative and unreadable prices alike; a missing price
  // becomes 0 and ends here too.
  if (!(price > 0)) return refuse("APGDS15003", "暂无该车型的价格");
  return ok(costsOf(price, Number(query.get("displacement")), Number(query.get("seat"))));
};

/**
 * Fixed-price and loan cars both come through here and are booked under the same order type.
 * `bookCar` receives the whole body, because the contract, coupon and loan details are in it.
 */
const submit = signedIn(({ user, body }) => {
  const offer = offerOfSku(body.goodsSkuId);
  // The offer is found by the product behind the SKU, so the SKU itself still has to be looked up
  // within it.
  const sku = offer && skuOf(offer, body.goodsSkuId);
  return offer && sku
    ? bookCar(user, { type: OrderType.NEW_CAR_FIX_PRICE, offer, sku }, body)
    : OFF_THE_SHELF;
});

const loanColors: Handler = ({ body }) => {
  const offer = offerById("loan", body.productId);
  if (!offer) return OFF_THE_SHELF;
  const { specifications, skus } = colorsOf(offer);
  // Position carries the meaning: the first specification is the outer colour and the second the
  // inner one. A missing one becomes an empty list.
  const [outer = [], inner = []] = specifications.map(({ values }) => values);
  // Keys each colour by its attribute: a colour with `attributeId` 7 becomes `{ 7: colour }`.
  // Colours of the same attribute would overwrite each other, which is why the two lists below
  // pass them in one at a time.
  const byAttribute = (colors: typeof outer) =>
    Object.fromEntries(colors.map((one) => [one.attributeId, one]));
  // Both colour lists hold all values, sold out or not, while `colorModels` has just the SKUs in
  // stock. A pair of colours without an entry there cannot be chosen.
  return ok({
    outer: outer.map((color) => byAttribute([color])),
    inner: inner.map((color) => byAttribute([color])),
    colorModels: skus
      .filter(({ stock }) => stock > 0)
      .map(({ goodsSkuId, specificationMap: own }) => ({
        goodsSkuId,
        specificationMap: byAttribute(
          [...outer, ...inner].filter(({ id, attributeId }) => own[attributeId] === id),
        ),
      })),
  });
};

/**
 * The way is worked out from the SKU here as well, so a fixed-price SKU gets its deposit too.
 */
const loanDeposit: Handler = ({ query }) => {
  const offer = offerOfSku(query.get("goodsSkuId"));
  return offer ? ok(offer.deposit) : OFF_THE_SHELF;
};

export const routes: Routes = {
  "GET /ncar-main-mapp/fixedbuycar-mapi/goods/id/:id": goods,
  "GET /ncar-main-mapp/fixedbuycar-mapi/coupons/id/:id": coupons,
  "GET /ncar-main-mapp/car-mapi/goods/priceCalculator": costs,
  "POST /transaction-mapp/order-mapi/fixbuy/submit": submit,
  "POST /ncar-main-mapp/loan-mapi/getColor": loanColors,
  "GET /ncar-main-mapp/loan-mapi/getPayPrice": loanDeposit,
};
