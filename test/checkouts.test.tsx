import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { cacheCustomerInfo } from "@app/services/user/customer";
import { sprayDraftOf } from "@components/maintenance/sprayDraft";
import type { StoreCart } from "@components/maintenance/storeCart";
import { putPanelsInCart, takeCarPrintInfo } from "@containers/carCare/paint/offer";
import { putWashInCart } from "@containers/carCare/wash/washes";
import { askSettlement } from "@containers/maintenance/order/settlement";
import { cartOfAdvert } from "@containers/maintenance/slots/advertCart";
import { openScene, setApp } from "@globals";
import { dataOf } from "@network/read";
import { UserAddressService } from "@network/UserAddressService";
import { router } from "@platform/router/Router";
import { setTransport, type TransportRequest } from "@platform/transport";
import { expect, onTestFinished, test } from "vitest";
import { addressBooks } from "../service/books/addresses";
import { defaultCarOf } from "../service/books/garages";
import { ordersNamed, ordersOf } from "../service/books/orders";
import { priced, settlementOf } from "../service/books/settlements";
import { grant, usableCoupons } from "../service/books/wallet";
import { redeemable } from "../service/books/walletKinds";
import { refuse } from "../service/types";
import { settle } from "./draw";
import { drawScene } from "./drawScene";
import { inProcess } from "./inProcess";
import { demoUser, signInDemoUser } from "./signIn";
import { allowQuickTaps } from "./taps";
import { pass, stopTimers } from "./time";

const [CITY, STORE, CAR_MODEL] = ["广州市", 27846010, 30102];
const TIMES = ["6月5日 (周三) 08:00-09:00", "6月6日 (周四) 09:00-10:00"] as const;
const contact = { 请输入联系人: "林晓", 请输入联系电话: "13900139000" };

/** The same choices for the same seed. */
function dice(seed: number) {
  let state = seed;
  return <T,>(from: readonly T[]): T => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return from[((mixed ^ (mixed >>> 14)) >>> 0) % from.length] as T;
  };
}
type Dice = ReturnType<typeof dice>;

const whole = <T,>(data: T | null | undefined): T => {
  if (!data) throw new Error("the service has begun no settlement");
  return data;
};

/** What opens a checkout, now and each time that the user comes again. */
interface Road {
  key:
    | "RealgoodsSettlement"
    | "VirtialGoodsSettlement"
    | "WashCarOrder"
    | "SprayPayment"
    | "MaintainPayment"
    | "NSelfMaintainPayment";
  begin(pick: Dice): Promise<() => unknown>;
  /** A visit begins the purchase anew. */
  always?: boolean;
  pay: "提交订单" | "去支付";
  rows: readonly string[];
  entries?: Record<string, string>;
}

const goods = (skuId: number) => ({ itemType: 4, skuId, merchantId: 11, quantity: 1 });

const virtual = (shoppingType: 9 | 10, skuId: number): Road => ({
  key: "VirtialGoodsSettlement",
  async begin(pick) {
    let data = whole(dataOf(await settleAtOnce(shoppingType, goods(skuId))));
    if (pick([true, false])) {
      // The service may apply a coupon of its own choice.
      settlementOf(demoUser(), shoppingType).couponCodes = whole(data.availableCoupons?.slice(0, 1)).map(
        ({ couponCode }) => couponCode,
      );
      data = priced(demoUser(), shoppingType);
    }
    const reserveInfo = {
      merchantId: STORE,
      merchantName: "davo养车",
      contactPhone: "13900139000",
      contactName: "林晓",
    };
    return () => openScene("VirtialGoodsSettlement", { data, shoppingType, reserveInfo });
  },
  pay: "提交订单",
  rows: ["店铺优惠", "优惠券"],
});

const roads: Record<string, Road> = {
  cart: {
    key: "RealgoodsSettlement",
    begin: async () => {
      const data = priced(demoUser(), 1);
      return () => openScene("RealgoodsSettlement", { data, shoppingType: 1 });
    },
    pay: "提交订单",
    rows: ["优惠券"],
  },
  "at once": {
    key: "RealgoodsSettlement",
    always: true,
    async begin() {
      const data = whole(dataOf(await settleAtOnce(6, goods(90001))));
      return () => openScene("RealgoodsSettlement", { data, shoppingType: 6 });
    },
    pay: "提交订单",
    rows: ["优惠券"],
  },
  "a service at a store": virtual(9, 90026),
  "virtual goods": virtual(10, 90029),
  wash: {
    key: "WashCarOrder",
    always: true,
    async begin() {
      const wash = { id: 278460100, name: "洗车" };
      const order = whole(dataOf(await putWashInCart(CITY, STORE, wash)));
      return () => openScene("WashCarOrder", { order, goods: wash, cityName: CITY });
    },
    pay: "去支付",
    rows: ["店铺优惠", "优惠劵"],
    entries: { ...contact, 请输车牌号码: "12345" },
  },
  paint: {
    key: "SprayPayment",
    async begin(pick) {
      const offer = await takeCarPrintInfo({ cityName: CITY, merchantId: STORE, skuIds: [] }, CAR_MODEL);
      const panel = whole(offer.skus.find(({ skuId }) => skuId === 2784601012) ?? offer.skus[0]);
      const cart: StoreCart = whole(dataOf(await putPanelsInCart(offer, STORE, [whole(panel.skuNumber)])));
      return () =>
        openScene("SprayPayment", {
          data: sprayDraftOf(cart, { carInfo: defaultCarOf(demoUser()) }, pick(TIMES)),
        });
    },
    pay: "去支付",
    rows: ["优惠券"],
    entries: contact,
  },
  "maintenance package": {
    key: "MaintainPayment",
    async begin(pick) {
      const { data } = await cartOfAdvert({
        merchantId: STORE,
        carModelId: CAR_MODEL,
        maintenanceTemplateIds: [1],
      });
      return () =>
        openScene("MaintainPayment", {
          data,
          bespeakTime: pick(TIMES),
          carInfo: whole(defaultCarOf(demoUser())),
        });
    },
    pay: "去支付",
    rows: ["店铺优惠", "优惠券"],
  },
  maintenance: {
    key: "NSelfMaintainPayment",
    always: true,
    async begin() {
      const job = { partGroupIds: [101, 201], carModelId: CAR_MODEL, cityName: CITY };
      const visit = { merchantId: STORE, performTime: "2026-12-30(星期三)09:00-10:00" };
      const settled = await askSettlement({ ...job, ...visit, isUseCoupon: true });
      return () => openScene("NSelfMaintainPayment", { ...settled, ...job, car: defaultCarOf(demoUser()) });
    },
    pay: "去支付",
    rows: ["优惠券"],
    entries: { ...contact, 请输入车牌号码: "12345" },
  },
};

const CHANGES = ["cart-mapi/coupons", "cart-mapi/saveAddress", "maint-mapi/settlement"];
const FATES = ["well", "well", "late", "slow", "lost", "failed", "refused"] as const;
const BROKEN = { ok: false, status: 504, text: "" };

/** Each request that changes what the service holds meets a fate of its own, until the line is `well`. */
function badLine(pick: Dice) {
  const late: (() => void)[] = [];
  let isWell = true;
  const fate = ({ url }: TransportRequest) =>
    !isWell && CHANGES.some((path) => url.endsWith(path)) ? pick(FATES) : "well";
  const log: string[] = [];
  let isOrdered = false;
  setTransport(async (request) => {
    const met = fate(request);
    if (request.method === "POST" && /cart-mapi|maint-mapi/.test(request.url))
      log.push(`${request.url.split("/").at(-1)} ${met} ${request.body}`);
    if (met === "failed") return BROKEN;
    if (met === "refused") return { ok: true, status: 200, text: JSON.stringify(refuse("9", "系统繁忙")) };
    const comes = () => new Promise<void>((come) => late.push(come));
    if (met === "slow") await comes();
    const answer = await inProcess(request);
    if (/cart-mapi.order|submitOrder/.test(request.url)) isOrdered ||= answer.text.includes('"0000"');
    if (met === "late") await comes();
    return met === "lost" ? BROKEN : answer;
  });
  return {
    log,
    isOrdered: () => isOrdered,
    spoil() {
      isWell = false;
    },
    /** What is late arrives. */
    release: () => settle(() => late.splice(0).map((come) => come())),
    heal() {
      isWell = true;
    },
  };
}

/** One finger: it taps only what stands on the shown page. */
function finger(place: HTMLElement) {
  const page = () => place.querySelector<HTMLElement>("[data-scene]:not([inert])");
  const tap = async (found: HTMLElement | undefined) => {
    await settle(() => found?.click());
    await pass(20);
    return found !== undefined;
  };
  const showing = (text: string) =>
    [...(page()?.querySelectorAll<HTMLElement>("*") ?? [])]
      .filter((one) => one.textContent === text || one.getAttribute("aria-label") === text)
      .at(-1);
  return {
    page,
    text: () => page()?.textContent ?? "",
    tap: (text: string) => tap(showing(text)),
    tapOne: (pick: Dice, query: string) =>
      tap(pick([...(page()?.querySelectorAll<HTMLElement>(query) ?? [undefined as never])])),
    /** Answers whatever alert has come. */
    async read() {
      const alert = place.querySelector("[role=alertdialog]");
      if (alert) await tap([...alert.querySelectorAll<HTMLElement>("[role=button]")].at(-1));
      return alert?.getAttribute("aria-label") ?? "";
    },
  };
}

/** The last amount behind these words is the one beside the button. */
const payable = (text: string) =>
  Number([...text.matchAll(/(?:应付金额|需支付|总计)[：:]\s*[¥￥]\s*([\d.]+)/g)].at(-1)?.[1] ?? Number.NaN);

const ADDRESSES = [
  { address: "北京中路1号", province: "西藏自治区", city: "拉萨市", county: "城关区" },
  { address: "中山路2号", province: "湖南省", city: "长沙市", county: "芙蓉区" },
];

async function walk(name: string, seed: number) {
  const road = whole(roads[name]);
  const pick = dice(seed);
  stopTimers();
  // What the walk has begun ends with it.
  onTestFinished(() => pass(20_000));
  signInDemoUser();
  setApp({ isConnected: true });
  allowQuickTaps();
  const user = demoUser();
  for (const code of ["XICHE15", "TIANHE5", "BAOYANG60", "DAVO2026"])
    grant(user, whole(redeemable.get(code)));
  ADDRESSES.map((one, place) =>
    addressBooks.get(user).push({ id: 503 + place, name: `收货人${place}`, mobile: "13900139000", ...one }),
  );
  await Promise.all([UserAddressService.updateCacheAddressList(), cacheCustomerInfo()]);
  const line = badLine(pick);
  const screen = await drawScene("CouponUseRegular");
  await Promise.all(
    [road.key, "CouponUsePage", "CouponWholeUsePage", "AddressListPage"].map((key) => router.prepare(key)),
  );
  const hand = finger(screen.place);
  const wallet = usableCoupons(user).length;
  const before = ordersOf(user).length;

  let open = await road.begin(pick);
  const visit = async () => {
    await settle(open);
    await pass(500);
    if (road.entries) await screen.fill(road.entries);
  };
  await visit();
  line.spoil();

  let seen = { amount: Number.NaN, text: "" };
  const isThere = () => router.shown?.key === road.key;
  const isPaying = () => router.stack.some(({ key }) => key === "ConfirmPay");
  const pay = async () => {
    // All that has come is drawn before the finger comes down.
    for (const _ of [1, 2, 3]) await settle();
    const text = hand.text();
    if (await hand.tap(road.pay)) seen = { amount: payable(text), text };
  };
  const steps = {
    async picker() {
      if (!isThere() || !(await hand.tap(pick(road.rows)))) return;
      for (const _ of pick([[1], [1, 2]])) await hand.tapOne(pick, "[role=checkbox]");
      (await hand.tap("确定")) || (await hand.tap("确认"));
    },
    async address() {
      if (name !== "cart" && name !== "at once") return steps.picker();
      if (!isThere() || !((await hand.tap("13800138000")) || (await hand.tap("13900139000")))) return;
      await pass(500);
      await hand.tap(
        pick(
          ["北京中路1号", "中山路2号", "龙口西路82号8栋1203房"].map(
            (end) =>
              [...(hand.page()?.querySelectorAll("*") ?? [])]
                .map((one) => one.textContent ?? "")
                .filter((text) => text.endsWith(end))
                .at(-1) ?? "",
          ),
        ),
      );
    },
    async back() {
      if (!isThere()) await settle(() => router.pop());
    },
    async again() {
      while (router.stack.length > 2) await settle(() => router.pop());
      line.heal();
      if (road.always) open = await road.begin(pick);
      line.spoil();
      await visit();
    },
    release: line.release,
    hang: () => pass(20_000),
    pay,
  };
  const walked: string[] = [];
  const story = () => `${name} ${seed}: ${walked.join(", ")}\n${line.log.join("\n")}`;
  for (let left = 8; left > 0 && !line.isOrdered(); left -= 1) {
    const step = pick([
      "picker",
      "picker",
      "picker",
      "address",
      "back",
      "again",
      "release",
      "hang",
      "pay",
    ] as const);
    walked.push(step);
    await steps[step]();
    await pass(20);
    await hand.read();
  }
  line.heal();
  if (pick([true, false])) await line.release();
  if (line.isOrdered()) await pass(2000);
  while (!isPaying() && !isThere()) await settle(() => router.pop());
  for (let taps = 0; taps < 4 && !isPaying(); taps += 1) {
    walked.push("pay");
    await pass(20_000);
    await pay();
    await pass(20_000);
    walked.push(await hand.read());
    if (!isThere() && !isPaying()) break;
  }
  const { order } = router.stack.at(-1)?.params ?? {};
  expect(isPaying(), story()).toBe(true);
  const { targetId, fee } = Object(order);
  const placed = ordersNamed(user, targetId);
  const charged = placed.reduce((sum, { orderAmount }) => sum + Math.round(orderAmount * 100), 0) / 100;
  expect({ cashier: Number(fee), charged, orders: ordersOf(user).length - before }, story()).toEqual({
    ...{ cashier: seen.amount, charged: seen.amount, orders: placed.length },
  });
  const to = placed[0]?.orderExtendInfo?.deliveryInfo?.address;
  if (to) expect(seen.text, story()).toContain(to);
  const count = Number(/已选(\d)张/.exec(seen.text)?.[1] ?? 0);
  if (road.key === "RealgoodsSettlement") expect(wallet - usableCoupons(user).length, story()).toBe(count);
}

const seeds = Array.from(
  { length: Number(process.env.SEEDS ?? 2) },
  (_, place) => place + Number(process.env.FROM ?? 1),
);

test.each(Object.keys(roads).flatMap((name) => seeds.map((seed) => [name, seed] as const)))(
  "%s, walk %i: what the buyer sees is what he is charged for",
  walk,
);
