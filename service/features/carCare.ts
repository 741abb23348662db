/*
 * Serves car washes and paint jobs at service stores, from the search to what is booked. Two
 * registrations tell the store bookings how to turn a cart request into a job, using the store's
 * own washes or panels. The search builds a record for each store in an area, drops those with
 * nothing to offer and sorts the rest. The paint page brings together the user's cars, the paint
 * shops of a city and the panels of one shop.
 */
import { OrderType } from "@app/services/order/OrderModel";
import { StoreShoppingType } from "@app/services/order/ShoppingType";
import type { CartAddItem } from "@store/actions/CartActions";
import { type CarModel, carModelById, PAINT_NAMES, paintsOf } from "../data/carSales/cars";
import type { DraftLine } from "../data/orders/record";
import { type City, cities } from "../data/places/cities";
import { booksAtStore, type Job } from "../data/serviceStores/bookings";
import { paintPriceAt, paintShopsIn, panelsOf } from "../data/serviceStores/panels";
import { type Store, storeById, storeRecordOf, storesIn } from "../data/serviceStores/serviceStores";
import { WASH_CATEGORIES, washesOf } from "../data/serviceStores/washes";
import { carsOf } from "../data/users/garages";
import { posterOf } from "../drawing/posters";
import { paintOf, pictureOf } from "../pictures";
import { type AdPositions, type Call, ok, type Routes } from "../types";

/**
 * The name, price and picture are copied into the line, so it can be shown without looking the
 * service up again. The quantity is fixed at 1.
 */
const line = (skuId: number, name: string, price: number, imgUrl: string, attrs = {}): DraftLine => ({
  skuId,
  skuName: name,
  salePrice: price,
  quantity: 1,
  itemExtendinfo: { snapshootInfo: { imgUrl, spuName: name, attrs } },
});

/** The lines that a cart request names among those of its store. */
function jobIn({ addItems }: Call["body"], linesOf: (store: Store) => DraftLine[]): Job | string {
  // Anything but an array counts as an empty cart and gets the message below.
  const items: CartAddItem[] = Array.isArray(addItems) ? addItems : [];
  if (items.length === 0) return "请选择服务项目";
  // The first item decides the store, and all the others are looked up there too. A cart that
  // mixes stores is therefore refused unless that store sells everything in it.
  const store = storeById(items[0]?.merchantId);
  const sold = store ? linesOf(store) : [];
  // Items that the store does not sell vanish here, which the next check notices by the count:
  // three items and two lines is a refusal. Prices come from the store's list, never from the
  // request.
  const lines = items.flatMap((item) => sold.find(({ skuId }) => skuId === Number(item.skuId)) ?? []);
  if (!store || lines.length < items.length) return "该门店暂不提供此服务";
  return { store, lines, offer: { advertisement: "闲时免排队", slots: ["14:00-15:00", "15:00-16:00"] } };
}

booksAtStore({
  shoppingType: StoreShoppingType.WASH,
  orderType: OrderType.CAR_LIFE_WASH_CAR,
  use: "wash",
  // `jobIn` returns either a job or the text of a refusal, and both are passed on as they are.
  jobOf: (body) =>
    jobIn(body, (store) =>
      washesOf(store).map(({ id, name, price, picture }) => line(id, name, price, picture)),
    ),
});

booksAtStore({
  shoppingType: StoreShoppingType.SPRAY,
  orderType: OrderType.CAR_LIFE_SPRAY,
  use: "paint",
  // Same path as the wash, but each line also carries the panel's name as an attribute.
  jobOf: (body) =>
    jobIn(body, (store) =>
      panelsOf(store).map(({ id, name, price }) =>
        line(id, name, price, pictureOf("goods/spray-booth.svg"), { 钣喷部位: name }),
      ),
    ),
});

/** The search takes a district in place of its city, so a name that two cities share says which is meant. */
const areaName = (city: City, district: string): string =>
  cities.some((other) => other !== city && other.districts.includes(district))
    ? city.name.replace("市", "") + district
    : district;

function storesInArea(name: string | null): Store[] {
  // Names are compared in the form that `areaName` gives out. If two cities share 鼓楼区, the one in
  // 南京市 is found as 南京鼓楼区 and the bare name matches neither.
  const city = cities.find((one) => one.districts.some((district) => areaName(one, district) === name));
  // A name that is no district is taken for a city's, and a missing one is handed on as null.
  return city
    ? storesIn(city.name).filter(({ district }) => areaName(city, district) === name)
    : storesIn(name);
}

function washStoreOf(store: Store, { headers, query }: Call) {
  // The image is taken out because the wash search sends it under another name, `imageList`.
  const { image, ...record } = storeRecordOf(store, headers);
  const category = query.get("category");
  return {
    ...record,
    imageList: image,
    address: store.street,
    cityName: store.city.name,
    countyName: store.district,
    skuVos: washesOf(store)
      .filter((wash) => !category || wash.category === category)
      .map(({ id, name, price }) => ({ id, name, ecPrice: price.toFixed(2) })),
  };
}

/**
 * An order's id is its place plus one, both in the menu that is sent and in `searchWashes`, so the
 * two stay in step when the list changes. Lower ranks come first, which is why the rating is
 * negated.
 */
const ORDERS: readonly { orderName: string; rankOf: (store: ReturnType<typeof washStoreOf>) => number }[] = [
  { orderName: "距离近到远", rankOf: ({ distance }) => distance },
  {
    orderName: "价格低到高",
    // Ranks by the cheapest wash left after the category filter. With no washes the minimum would
    // be Infinity, but such stores are removed before the sorting.
    rankOf: ({ skuVos }) => Math.min(...skuVos.map(({ ecPrice }) => Number(ecPrice))),
  },
  { orderName: "好评优先", rankOf: ({ positive }) => -positive },
];

function searchWashes(call: Call) {
  const { query } = call;
  const type = query.get("type");
  // A missing `orderBy` becomes 0 and looks up place -1, which finds nothing. All stores then rank
  // 0, and the stable sort leaves them as they were.
  const rankOf = ORDERS[Number(query.get("orderBy")) - 1]?.rankOf ?? (() => 0);
  // Records are built before the filter because both the wash list and the merchant type are read
  // from them.
  return storesInArea(query.get("cityName"))
    .map((store) => washStoreOf(store, call))
    .filter(({ skuVos, merchantType }) => skuVos.length > 0 && (!type || merchantType === type))
    .sort((one, other) => rankOf(one) - rankOf(other));
}

const sprayCarOf = (model: CarModel, isDefault: boolean) => ({
  car: { id: model.id, name: model.name },
  carBrand: { logo: model.brandImgUrl, name: model.brandName },
  carSerial: { id: model.carSerialId, name: model.carSerialName },
  colors: paintsOf(model).map((paint) => ({ colorRgb: paintOf(paint), colorName: PAINT_NAMES[paint] })),
  default: isDefault,
});

function sprayIndex({ user, query, headers }: Call) {
  const cars = user ? carsOf(user) : [];
  // The car marked as default, else the first in the garage; a guest or an empty garage has
  // neither.
  const usual = carModelById((cars.find(({ myDefault }) => myDefault) ?? cars[0])?.carModelId);
  // A model named in the request wins over the user's own, and need not be in his garage.
  const shown = carModelById(query.get("carModelId")) ?? usual;
  // The shown model goes in first, so it heads the list, and the set keeps it from appearing twice
  // when it is also in the garage. Ids without a model leave an undefined entry, which is dropped
  // below.
  const models = new Set([shown, ...cars.map(({ carModelId }) => carModelById(carModelId))]);
  const stores = paintShopsIn(query.get("cityName"));
  // Falls back on the first shop when none is named or the named one is not in this city. In a
  // city without paint shops the panel list is empty.
  const store = stores.find(({ id }) => id === Number(query.get("merchantId"))) ?? stores[0];
  // Each shop's total is reckoned for these same panels, so the totals can be compared.
  const skuIds = query.getAll("skuIds").map(Number);
  return {
    myCars: [...models].flatMap((model) => (model ? sprayCarOf(model, model === shown) : [])),
    sedanType: /suv|mpv|pickup/.test(shown?.body ?? "") ? "2" : "3",
    merchantVos: stores.map((one) => ({
      ...storeRecordOf(one, headers),
      totalPrice: paintPriceAt(one, skuIds),
    })),
    skus: (store ? panelsOf(store) : []).map(({ code, price, ...panel }) => ({
      ...panel,
      skuNumber: code,
      ecPrice: price.toFixed(2),
    })),
  };
}

export const routes: Routes = {
  "GET /life-main-mapp/beauty-mapi/wash/search": (call) => ok(searchWashes(call)),

  "GET /life-main-mapp/merchant-mapi/store/merchantSearch": ({ query }) => {
    const city = cities.find(({ name }) => name === query.get("cityName"));
    // The names must come from `areaName`, because the app sends the chosen one back as `cityName`
    // for `storesInArea` to recognise. An unknown city leaves just the entry for nearby.
    const areas = city?.districts.map((district) => areaName(city, district)) ?? [];
    return ok({
      cityList: ["附近", ...areas].map((name) => ({ name })),
      serviceList: { merchantCategoryList: [{ code: "", name: "全部服务" }, ...WASH_CATEGORIES] },
      typeList: ["全部店铺", "4S店", "社区店"].map((name, id) => ({ id, name })),
      orderList: ORDERS.map(({ orderName }, place) => ({ id: place + 1, orderName })),
    });
  },

  "GET /life-main-mapp/spray-mapi/indexNew": (call) => ok(sprayIndex(call)),
};

/**
 * A notice of text alone: it has no picture and leads nowhere.
 */
const note = (text: string) => ({ text, imgUrl: "", jump: {} });

/**
 * Collected by name into the shared advert table at load, so these codes must not be used by
 * another feature.
 */
export const adverts: AdPositions = {
  "MA-MRXC-01": {
    name: "美容洗车",
    items: [
      {
        title: "洗车好物",
        imgUrl: posterOf({
          size: [1242, 310],
          tone: "ocean",
          title: "在家也能洗出新车光泽",
          note: "水枪 海绵 车蜡 一站配齐",
          picture: "goods/wash-gun",
        }),
        jump: { pageId: "1802", code: "0601" },
      },
    ],
  },
  "MA-JSFW-01": { name: "洗车订单提示", items: [note("到店出示服务码即可洗车，无需再次付款")] },
  "MA-JSFW-02": { name: "任意时段提示", items: [note("营业时间内随到随洗，高峰时段可能需要排队")] },
};
