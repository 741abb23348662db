// Maintenance that is chosen item by item.
import { OrderType } from "@app/services/order/OrderModel";
import type { MaintenanceOption } from "@components/maintenance/items/options";
import { now, timeText } from "../clock";
import { carModelById } from "../data/carSales/cars";
import {
  billOf,
  type Choice,
  choicesNamed,
  choicesOf,
  dueFor,
  isDue,
  labourAt,
  labourLine,
  partLine,
  pictureOfWork,
  STEP,
  usualChoices,
  worksFor,
} from "../data/maintenance/maintenance";
import { restsToday, slotsLeftToday, whyNotAt } from "../data/maintenance/times";
import { orderAtStore } from "../data/serviceStores/bookings";
import { Chain, type Store, storeById, storeRecordOf, storesIn } from "../data/serviceStores/serviceStores";
import { couponShare, type Purchase, whyNotUsable } from "../data/wallet/pricing";
import { couponsOnOffer } from "../data/wallet/wallet";
import { pageOf } from "../paging";
import type { User } from "../state";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

type Fields = Call["body"];

/**
 * A function, so each refusal is made anew when it is needed.
 */
const noSuchCar = () => refuse("CLMAINT4004", "暂无该车型的保养数据");
const noSuchStore = () => refuse("CLMAINT4002", "该商家暂未开通保养服务");

/**
 * A named store gives a list of one, or an empty list if it is not found; only without a name does
 * the city count.
 */
const storesFor = ({ merchantId, cityName }: Fields): Store[] =>
  merchantId ? [storeById(merchantId) ?? []].flat() : storesIn(cityName);

/**
 * Coupons are worked out on a purchase, so the whole bill is put as one part under the store.
 * Before a store is chosen the part carries the id 0.
 */
const purchaseAt = (store: Store | undefined, amount: number): Purchase => ({
  use: "maintenance",
  parts: [{ merchantId: store?.id ?? 0, amount }],
});

/**
 * The coupon that takes off most, or undefined when nobody is signed in or none is available. The
 * sort makes a copy, so the list from `couponShare` keeps its order.
 */
const bestCoupon = (user: User | undefined, purchase: Purchase) =>
  user &&
  couponShare(user, purchase).availableCoupons.toSorted((a, b) => (b.favAmount ?? 0) - (a.favAmount ?? 0))[0];

/**
 * Labour is passed in because it depends on the store, while the rest comes from the choice
 * itself.
 */
const optionOf = ({ id, work, name, price, listPrice }: Choice, labour: number): MaintenanceOption => ({
  itemId: work.id,
  itemName: work.name,
  partGroupId: id,
  partGroupName: name,
  partGroupStandardPrice: listPrice,
  partGroupSellingPrice: price,
  timeSellingPrice: labour,
  itemCheckedImg: pictureOfWork(work),
  itemUncheckedImg: pictureOfWork(work),
  includeItemIds: String(work.includes ?? ""),
});

/**
 * Lists every work that suits the car with all its choices, marks which are due and which are
 * chosen, and prices the chosen ones less the best coupon.
 */
function itemsFor({ user, body }: Call): Envelope {
  const stores = storesFor(body);
  const works = worksFor(carModelById(body.carModelId));
  // The same empty list has two meanings: the named store does not exist, or the city has no
  // stores.
  if (stores.length === 0) {
    return body.merchantId ? noSuchStore() : refuse("CLMAINT4001", "该城市暂未开通保养服务");
  }
  if (works.length === 0) return noSuchCar();

  // With only a city given no store is settled yet, so bill and labour are worked out without one.
  const store = body.merchantId ? stores[0] : undefined;
  const due = dueFor(body.carModelId, body.mileage);
  // An empty array still counts as the user's own selection. Only a missing or otherwise falsy
  // value brings back the usual choices for the work that is due.
  const chosen = body.partGroupIds ? choicesNamed(body.partGroupIds, works) : usualChoices(due);
  const { amount, listAmount, fullLabour, discount } = billOf(chosen, store);
  const favAmount = bestCoupon(user, purchaseAt(store, amount))?.favAmount ?? 0;
  // The total discount below is measured from the list price and so includes the coupon: a list
  // amount of 500, an amount of 450 and a coupon of 30 give a total of 420 and a discount of 80.
  const totalPrice = amount - favAmount;
  return ok({
    items: works.map((work) =>
      choicesOf(work).map((choice) => ({
        ...optionOf(choice, labourAt(store, work)),
        isRecommend: due.includes(work),
        isChecked: chosen.some(({ id }) => id === choice.id),
      })),
    ),
    totalPrice,
    originalPrice: listAmount,
    totalDiscountPrice: listAmount - totalPrice,
    totalTimePrice: fullLabour,
    discountPrice: discount,
    favAmount,
  });
}

/**
 * Names are looked up among the works for this car model, so the model has to come along with the
 * ids.
 */
const choicesIn = ({ partGroupIds, carModelId }: Fields) =>
  choicesNamed(partGroupIds, worksFor(carModelById(carModelId)));

/**
 * Offers the stores that can do the chosen work, each with its own price and best coupon. Nothing
 * chosen gives an empty list rather than a refusal.
 */
function performMerchants({ user, body, headers }: Call): Envelope {
  const choices = choicesIn(body);
  const isNoBusinessMerchant = restsToday(body.cityName);
  // Free slots matter only when today is asked for. If the whole city rests today the test is
  // dropped, so the stores still appear, with the flag telling the app why today is no use.
  const isOpen = (store: Store) => !body.isToday || isNoBusinessMerchant || slotsLeftToday(store).length > 0;
  const stores = choices.length > 0 ? storesFor(body).filter(isOpen) : [];
  // Only the stores on this page are priced.
  const merchants = pageOf(stores, body.pageNumber, body.pageSize).map((store) => {
    // Below, a slot is cut at fixed places: 09:00-10:00 gives 09:00 and 10:00, so slots must keep
    // this width.
    const { amount } = billOf(choices, store);
    return {
      ...storeRecordOf(store, headers),
      image: store.picture,
      totalPrice: amount,
      performHours: store.slots.map((slot) => ({ startTime: slot.slice(0, 5), endTime: slot.slice(6) })),
      isRecommend: Number(store.chain === Chain.OWN && store.goodReviews > 200),
      recommendCoupon: bestCoupon(user, purchaseAt(store, amount))?.favAmount ?? 0,
    };
  });
  return ok({ dateTime: timeText(now()), isNoBusinessMerchant, merchants });
}

/** Prices a choice at its store, with the named coupon, else with the best one where any is wanted. */
function settle(user: User, fields: Fields) {
  // The checks run in the order store, choices, time, coupon, and the first that fails is returned
  // as a refusal. Callers tell that from success by its `code` field, so the successful result
  // must never have a field of that name.
  const store = storeById(fields.merchantId);
  const choices = choicesIn(fields);
  if (!store) return noSuchStore();
  if (choices.length === 0) return refuse("CLMAINT4003", "请选择保养项目");
  const untimely = whyNotAt(store, fields.performTime);
  if (untimely) return refuse(...untimely);

  const bill = billOf(choices, store);
  const purchase = purchaseAt(store, bill.amount);
  // A coupon that the user named goes first. Otherwise the best one is used, but only if
  // `isUseCoupon` is set, and there may be none.
  const code = fields.selectedCoupon || (fields.isUseCoupon && bestCoupon(user, purchase)?.couponCode);
  const codes = code ? [String(code)] : [];
  // A named coupon that cannot be used refuses the whole settlement; it is not quietly left out.
  const why = whyNotUsable(user, purchase, codes);
  return why ? refuse("YHQ0001", why) : { store, ...bill, ...couponShare(user, purchase, codes) };
}

/**
 * Shows what the order would cost and places nothing. `submitOrder` goes through the same
 * `settle`, so both follow the same rules for price, time and coupon.
 */
function settlement({ user, body }: Call & { user: User }): Envelope {
  const settled = settle(user, body);
  if ("code" in settled) return settled;
  const { store, lines, amount, couponAmount, availableCoupons } = settled;
  return ok({
    merchantId: store.id,
    merchantName: store.name,
    performTime: body.performTime,
    partGroupList: lines.map(({ choice, labour }) => optionOf(choice, labour)),
    totalPrice: amount - couponAmount,
    availableCoupons,
  });
}

/** The prices in the request count for nothing: the order is priced anew. */
function submitOrder({ user, body, headers }: Call & { user: User }): Envelope {
  // Turns a missing value into an empty object, so reading the car model below does not throw.
  const customerInfo = Object(body.customerInfo);
  const options: MaintenanceOption[] = Array.isArray(body.partGroupList) ? body.partGroupList : [];
  // Only the ids are taken from the options sent; names and prices come from the data again.
  const partGroupIds = options.map(({ partGroupId }) => partGroupId);
  // These two fields stand after the spread so that they replace any of the same name in the body.
  // The car model is the one in the customer's details.
  const settled = settle(user, { ...body, partGroupIds, carModelId: customerInfo.carModelId });
  if ("code" in settled) return settled;
  // Each choice becomes two order lines, and all parts come before all labour: three choices give
  // three part lines and then three labour lines.
  const lines = [
    ...settled.lines.map(({ choice }) => partLine(choice)),
    ...settled.lines.map(({ choice, labour }) => labourLine(choice.work, labour)),
  ];
  const visit = { bespeakInfo: String(body.performTime), customerInfo };
  // The new `lines` must follow the spread, or the order would get the bill's own lines of choice
  // and labour.
  return orderAtStore(user, OrderType.CAR_LIFE_MAINTAIN, { ...settled, lines }, visit, headers);
}

/**
 * How many service points the handbook lists, each one `STEP` further than the last.
 */
const MANUAL_STEPS = 24;

function handBook({ params }: Call): Envelope {
  const works = worksFor(carModelById(params.carModelId));
  if (works.length === 0) return noSuchCar();
  const rules = Array.from({ length: MANUAL_STEPS }, (_, place) => {
    // Counting starts at one full step, as nothing is listed for mileage 0. Each point covers half
    // a step either side, except that the first reaches down to 0: with a step of 5000, the first
    // covers 0 to 7500 and the second 7500 to 12500.
    const mileage = (place + 1) * STEP;
    return {
      mileage,
      startMileage: place === 0 ? 0 : mileage - STEP / 2,
      endMileage: mileage + STEP / 2,
      items: works.filter((work) => isDue(work, mileage)).map(({ id }) => ({ id })),
    };
  });
  // Names are sent once in `items`; the rules point to them by id.
  return ok({ items: works.map(({ id, name }) => ({ id, name })), rules });
}

/**
 * Browsing works without signing in, which is why `bestCoupon` accepts a missing user. Settling
 * and ordering need one.
 */
export const routes: Routes = {
  "POST /life-main-mapp/maintenance-mapi/maintCount": ({ body }) =>
    ok(dueFor(body.carModelId, body.mileage).length),
  "POST /maint-main-mapp/maint-mapi/getRecommendMerchantItems": itemsFor,
  "GET /maint-main-mapp/maint-mapi/findCoupons": () => ok(couponsOnOffer("maintenance")),
  "GET /maint-main-mapp/maint-mapi/handBookRule/:carModelId": handBook,
  "POST /maint-main-mapp/maint-mapi/getPerformMerchants": performMerchants,
  "POST /maint-main-mapp/maint-mapi/settlement": signedIn(settlement),
  "POST /maint-main-mapp/maint-mapi/submitOrder": signedIn(submitOrder),
};
