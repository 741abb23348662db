// Maintenance that is sold in packages, through the cart.
import { OrderType } from "@app/services/order/OrderModel";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import type { CartAddItem } from "@store/actions/CartActions";
import { carModelById, carModels } from "../data/carSales/cars";
import {
  choicesOf,
  dueFor,
  labourAt,
  labourLine,
  partLine,
  WORKS,
  worksFor,
} from "../data/maintenance/maintenance";
import { packageOf, partOf } from "../data/maintenance/packages";
import { booksAtStore, type Job } from "../data/serviceStores/bookings";
import { type Store, storeById, storeRecordOf, storesIn } from "../data/serviceStores/serviceStores";
import { carsOf, defaultCarOf } from "../data/users/garages";
import { pageOf } from "../paging";
import { type Call, type Envelope, ok, type Routes, refuse, signedIn } from "../types";

/**
 * Turns the cart's items into a job, or gives the reason for refusal as a plain string. Callers
 * must tell the two apart by type.
 */
function jobOf({ addItems, carModelId }: Call["body"]): Job | string {
  const items: CartAddItem[] = Array.isArray(addItems) ? addItems : [];
  // The store is read from the first item, and the lines for the whole job are priced there.
  const store = storeById(items[0]?.merchantId);
  if (!store) return "请选择保养门店";
  // Everything this store can sell for the car: each part choice of each suitable work, plus the
  // labour at the store's own rate. The cart's items are matched against this list, so their
  // prices come from here and not from the request.
  const sold = worksFor(carModelById(carModelId)).flatMap((work) => [
    ...choicesOf(work).map(partLine),
    labourLine(work, labourAt(store, work)),
  ]);
  // An item whose sku is not on the list adds no line, which the count below brings to light:
  // three items with one unknown give two lines, and the whole job is refused.
  const lines = items.flatMap(({ skuId }) => sold.filter((line) => line.skuId === Number(skuId)));
  return lines.length < items.length ? "该门店暂不提供此保养项目" : { store, lines };
}

// Runs as the module loads, handing `jobOf` over for store bookings of this shopping type.
booksAtStore({
  shoppingType: StoreShoppingType.MAINTENANCE,
  orderType: OrderType.CAR_LIFE_MAINTAIN,
  use: "maintenance",
  jobOf,
});

/** Whose prices count until a store is named. */
const firstOf = (stores: Store[]) => stores.find(({ isDealer }) => isDealer) ?? stores[0];

/**
 * Here `merchantId` in the query holds the id of a car in the user's garage, not of a store. The
 * car found by it is the one marked as default in the answer, and its model and mileage decide the
 * templates and which are recommended.
 */
const maintenanceIndex = signedIn(({ user, query, headers }) => {
  const stores = storesIn(query.get("cityName"));
  const shown = pageOf(stores, query.get("start"), query.get("size"));
  // Only a later page may end in this refusal. An empty first page still answers with the cars and
  // templates.
  if (Number(query.get("start")) > 1 && shown.length === 0) return refuse("CLMAN3001", "没有更多门店");
  // After a pick the app names the car here: it may not have become the default one yet.
  const car = carsOf(user).find(({ id }) => id === Number(query.get("merchantId"))) ?? defaultCarOf(user);
  // A user without a car gets here too, with both values undefined.
  const due = dueFor(car?.carModelId, car?.mileage);
  return ok({
    myCars: carsOf(user).map((one) => ({
      default: one === car,
      mileage: one.mileage,
      purchaseTime: one.purchaseTime,
      car: { id: one.carModelId, name: one.carModelName },
      carBrand: { logo: one.brandImgUrl },
      carSerial: { id: one.carSerialId },
    })),
    maintenanceTemplates: worksFor(carModelById(car?.carModelId)).map((work) => ({
      ...packageOf(work, firstOf(stores)),
      recommend: Number(due.includes(work)),
    })),
    merchants: shown.map((store) => storeRecordOf(store, headers)),
  });
});

/**
 * Prices the wanted works at one store and lists the stores of the city. Without a known model id,
 * the first model of the car series stands in.
 */
function maintenanceView({ body, headers }: Call): Envelope {
  const model =
    carModelById(body.carModelId) ?? carModels.find((one) => one.carSerialId === Number(body.carSeriesId));
  const works = worksFor(model);
  if (works.length === 0) return refuse("maint_temp_carmodel_error", "暂无该车型的保养数据");
  const stores = storesIn(body.cityName);
  // A named store is looked up directly and need not be in the city, while the list of stores
  // still follows the city.
  const store = body.merchantId ? storeById(body.merchantId) : firstOf(stores);
  if (!store) return refuse("CLMAN3001", "暂无符合条件的店铺");
  // Takes one id or a list of them, as text or numbers. A missing field becomes NaN, which matches
  // no work, so nothing is recommended.
  const wanted = [body.maintenanceTemplateIds].flat().map(Number);
  return ok({
    maintenanceRecommends: works
      .filter(({ id }) => wanted.includes(id))
      .map((work) => packageOf(work, store)),
    merchants: stores.map((one) => storeRecordOf(one, headers)),
  });
}

export const routes: Routes = {
  "GET /life-main-mapp/maintenance-mapi/maintenanceIndex": maintenanceIndex,
  "POST /life-main-mapp/maintenance-mapi/maintenanceView": maintenanceView,
  "GET /life-main-mapp/maintenance-mapi/replaceParts": ({ query }) => {
    // Looks through all works, since no car is named in this request.
    const work = WORKS.find(({ id }) => id === Number(query.get("itemId")));
    return work ? ok(choicesOf(work).map(partOf)) : refuse("CLMAN3002", "保养项目不存在");
  },
};
