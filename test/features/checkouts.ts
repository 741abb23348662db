// The ways into each checkout that takes coupons, past the pages on which a purchase is put together.
import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { heldSettlement } from "@app/services/order/HeldSettlement";
import { sprayDraftOf } from "@components/maintenance/sprayDraft";
import { putPanelsInCart, takeCarPrintInfo } from "@containers/carCare/paint/offer";
import { putWashInCart } from "@containers/carCare/wash/washes";
import { askSettlement } from "@containers/maintenance/order/settlement";
import { cartOfAdvert } from "@containers/maintenance/slots/advertCart";
import { openScene, type SceneParams } from "@globals";
import { dataOf } from "@network/read";
import { goodsBySku } from "@service/data/goods/goods";
import { storeById } from "@service/data/serviceStores/serviceStores";
import { washesOf } from "@service/data/serviceStores/washes";
import { priced, settlementOf } from "@service/data/settlements/settlements";
import { defaultCarOf } from "@service/data/users/garages";
import { onTestFinished } from "vitest";
import { demoUser } from "../signIn";

/** Picks one of a list. */
export type Dice = <T>(from: readonly T[]) => T;

/**
 * How a test reaches a checkout: begin puts the purchase together against the local service, and
 * the function it answers opens the scene with what begin has gathered. Calling that function
 * again repeats the visit without making the purchase again.
 */
export interface Road {
  checkout: keyof SceneParams;
  /** Begins a purchase; the answered function opens its checkout, as often as the user comes. */
  begin(pick: Dice): Promise<() => void>;
  /** Each visit begins with a purchase of its own. */
  anew?: true;
  pay: "提交订单" | "去支付";
  /**
   * Spelled as on each checkout: wash has 优惠劵, the others 优惠券.
   */
  couponRows: readonly string[];
  /** What the user types, by the hints of the fields. */
  entries?: Record<string, string>;
}

const [CITY, STORE, CAR_MODEL] = ["广州市", 27846010, 30102];
const contact = { 请输入联系人: "林晓", 请输入联系电话: "13900139000" };
const TIMES = ["6月5日 (周三) 08:00-09:00", "6月6日 (周四) 09:00-10:00"];

/**
 * Turns away null and undefined alone, so 0, "" and false pass through. Throwing here stops a road
 * at the piece that is missing, before a scene is opened without it.
 */
export function there<T>(found: T | null | undefined): T {
  if (found === null || found === undefined) throw new Error("the service lacks what this road needs");
  return found;
}

/** The shop asks more for it until the test has ended. */
export function raise(skuId: number, yuan: number): void {
  const sold = there(goodsBySku(skuId));
  sold.price += yuan;
  onTestFinished(() => {
    // Takes the same amount off again in place of setting a remembered price, so several raises in
    // one test can be undone in any order: 100 raised by 5 and by 3 is 108, and comes back to 100
    // either way.
    sold.price -= yuan;
  });
}

const goods = (skuId: number) => ({ itemType: 4, skuId, merchantId: 11, quantity: 1 });

/**
 * Both kinds of shopping share one checkout and differ in the type and the goods to pick from. The
 * type must be the same in every call below, as it names the settlement that is priced, held and
 * opened.
 */
const virtualGoods = (shoppingType: 9 | 10, skuIds: readonly number[]): Road => ({
  checkout: "VirtialGoodsSettlement",
  async begin(pick) {
    let data = dataOf(await settleAtOnce(shoppingType, goods(pick(skuIds))));
    // A toss between two ways: the text is merely truthy and is read by nobody, while undefined
    // skips the coupon.
    if (pick(["with a coupon of the service's choice", undefined])) {
      const codes = (data.availableCoupons ?? []).map(({ couponCode }) => couponCode);
      // At most one code is set, and an empty list where no coupon is available. This has to come
      // before priced is called, as the data from the first answer was worked out without this
      // choice.
      settlementOf(demoUser(), shoppingType).couponCodes = codes.slice(0, 1);
      // Wraps the new price in the form of a service's answer, so that dataOf can read it like the
      // first one.
      const answer = async () => ({ code: "0000", data: priced(demoUser(), shoppingType) });
      data = dataOf(await heldSettlement(shoppingType).begin(answer));
    }
    const reserveInfo = { merchantId: STORE, merchantName: "davo养车", contactPhone: "13900139000" };
    return () => openScene("VirtialGoodsSettlement", { data, shoppingType, reserveInfo });
  },
  pay: "提交订单",
  couponRows: ["店铺优惠", "优惠券"],
});

/**
 * `satisfies` checks each entry against Road and still keeps the exact names as keys, which a
 * plain type annotation would widen to string.
 */
export const roads = {
  cart: {
    checkout: "RealgoodsSettlement",
    async begin() {
      // Nothing is bought here: the settlement of type 1 is priced as it stands for the demo user,
      // so what a test did to it before counts.
      const data = priced(demoUser(), 1);
      return () => openScene("RealgoodsSettlement", { data, shoppingType: 1 });
    },
    pay: "提交订单",
    couponRows: ["优惠券"],
  },
  "at once": {
    checkout: "RealgoodsSettlement",
    anew: true,
    async begin(pick) {
      const data = dataOf(await settleAtOnce(6, goods(pick([90001, 90002]))));
      return () => openScene("RealgoodsSettlement", { data, shoppingType: 6 });
    },
    pay: "提交订单",
    couponRows: ["优惠券"],
  },
  "a service at a store": virtualGoods(9, [90026, 90027]),
  "virtual goods": virtualGoods(10, [90029, 90030]),
  wash: {
    checkout: "WashCarOrder",
    anew: true,
    async begin(pick) {
      const wash = pick(washesOf(there(storeById(STORE))));
      // Two steps can come out empty: the store is checked before its washes are read, and the
      // order before the scene is given it.
      const order = there(dataOf(await putWashInCart(CITY, STORE, wash)));
      return () => openScene("WashCarOrder", { order, goods: wash, cityName: CITY });
    },
    pay: "去支付",
    couponRows: ["店铺优惠", "优惠劵"],
    entries: { ...contact, 请输车牌号码: "12345" },
  },
  paint: {
    checkout: "SprayPayment",
    async begin(pick) {
      const offer = await takeCarPrintInfo({ cityName: CITY, merchantId: STORE, skuIds: [] }, CAR_MODEL);
      // One of the first nine panels at most; a shorter offer gives all it has. The panel is
      // picked once in begin, so later visits show the same cart.
      const panel = there(pick(offer.skus.slice(0, 9)).skuNumber);
      const cart = there(dataOf(await putPanelsInCart(offer, STORE, [panel])));
      const choice = { carInfo: defaultCarOf(demoUser()) };
      // The time is picked inside the answered function, so each visit may come with another one,
      // though the cart stays the same.
      return () => openScene("SprayPayment", { data: sprayDraftOf(cart, choice, pick(TIMES)) });
    },
    pay: "去支付",
    couponRows: ["优惠券"],
    entries: contact,
  },
  "maintenance package": {
    checkout: "MaintainPayment",
    async begin(pick) {
      const advert = { merchantId: STORE, carModelId: CAR_MODEL, maintenanceTemplateIds: [pick([1, 2])] };
      const { data } = await cartOfAdvert(advert);
      // The car is looked up once and must exist, whereas the time below is picked anew at each
      // opening.
      const carInfo = there(defaultCarOf(demoUser()));
      return () => openScene("MaintainPayment", { data, bespeakTime: pick(TIMES), carInfo });
    },
    pay: "去支付",
    couponRows: ["店铺优惠", "优惠券"],
  },
  maintenance: {
    checkout: "NSelfMaintainPayment",
    anew: true,
    async begin() {
      // Kept apart from the visit because it is used twice: the settlement is asked for with it,
      // and the scene gets the same parts, model and city. The store and the time go into the
      // question alone.
      const job = { partGroupIds: [101, 201], carModelId: CAR_MODEL, cityName: CITY };
      const visit = { merchantId: STORE, performTime: "2026-12-30(星期三)09:00-10:00" };
      const settled = dataOf(await askSettlement({ ...job, ...visit, isUseCoupon: true }));
      const car = defaultCarOf(demoUser());
      // The order of the spreads matters: where the settlement has a field of the same name, the
      // job's value wins.
      return () => openScene("NSelfMaintainPayment", { ...settled, ...job, car });
    },
    pay: "去支付",
    couponRows: ["优惠券"],
    entries: { ...contact, 请输入车牌号码: "12345" },
  },
} satisfies Record<string, Road>;
