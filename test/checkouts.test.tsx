/*
 * Plays purchases through the checkout pages against the service in the same process and checks
 * that the sums shown, asked by the cashier and charged agree. openShop prepares user, coupons and
 * addresses, then drawLine takes over the transport and records in one shared line object what was
 * sent, priced and ordered. walk takes seeded random steps while that line is bad and, if nothing
 * is ordered by then, pays on a good one. The later tests use comeTo to set up fixed situations.
 */
import { openScene } from "@globals";
import { router } from "@platform/router/Router";
import { setTransport, type TransportRequest } from "@platform/transport";
import { bend, hold } from "@service/control";
import { takeStock } from "@service/data/goods/goods";
import { ordersNamed, ordersOf } from "@service/data/orders/orders";
import { settlementOf, stockOf } from "@service/data/settlements/settlements";
import { addressBooks } from "@service/data/users/addresses";
import { redeemable } from "@service/data/wallet/kinds";
import { grant, markUsed, usableCoupons } from "@service/data/wallet/wallet";
import { toCent, totalOf } from "@service/money";
import { refuse } from "@service/types";
import { expect, onTestFinished, test } from "vitest";
import { settle } from "./draw";
import { type Dice, type Road, raise, roads, there } from "./features/checkouts";
import { enterShop, payable } from "./features/shopper";
import { inProcess } from "./inProcess";
import { demoUser } from "./signIn";
import { pass, stopTimers } from "./time";

/** The same choices for the same seed. */
function diceOf(seed: number): Dice {
  let state = seed;
  return (from) => {
    // Each choice moves the state on, so one pick more or fewer changes what a seed chooses from
    // there on. The | 0 keeps the state within 32 bits.
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The >>> 0 makes the number non-negative, as slice counts a negative start from the end. A
    // result of 7 with three entries gives 7 % 3 = 1, the second entry.
    const [chosen] = from.slice(((mixed ^ (mixed >>> 14)) >>> 0) % from.length);
    return chosen as (typeof from)[number];
  };
}

const CHANGES = /cart-mapi\/(addCar|coupons|saveAddress)|maint-mapi\/settlement/;
const ORDER_PATHS = ["cart-mapi/order", "maint-mapi/submitOrder"];
const ORDERS = new RegExp(ORDER_PATHS.join("|"));
/** "late" acts at once, "slow" only when its answer comes, "lost" without ever telling. */
const FATES = ["well", "well", "late", "slow", "lost", "failed", "refused"] as const;
/** What the service may tell in place of each field, one way a walk. */
const DIALECTS: readonly ((name: string, value: unknown) => unknown)[] = [
  (_, value) => value,
  (name, value) => (/amount|price|discount|freight/i.test(name) && Number(value) ? String(value) : value),
  (name, value) => (name === "usedCouponCodes" || Object(value).length === 0 ? null : value),
  (name, value) => (name === "usedCouponCodes" ? undefined : value),
  (_, value) => (isNothing(value) ? null : value),
  (_, value) => (isNothing(value) ? undefined : value),
];
/**
 * Index 5, the dialect that gives undefined for zeros, empty texts and empty lists. Used as the
 * replacer of JSON.stringify, it drops such fields from objects and leaves null in their place
 * within arrays.
 */
const NOTHING_FOR_0 = DIALECTS.length - 1;
const isNothing = (value: unknown) => value === 0 || value === "" || (Array.isArray(value) && !value.length);
const BROKEN = { ok: false, status: 504, text: "" };

/** Each request that changes what the service holds meets a fate of its own while the line is bad. */
function drawLine(pick: Dice, dialect = DIALECTS[0]) {
  const line = {
    isBad: false,
    isOrdered: false,
    isPriced: true,
    log: [] as string[],
    /** The purchases so far, and the coupons that were named last. */
    begun: [] as TransportRequest[],
    coupons: [] as string[],
  };
  const waiting: (() => void)[] = [];
  const wait = () => new Promise<void>((come) => waiting.push(come));
  setTransport(async (request) => {
    // Order requests don't match CHANGES and so go well even on a bad line. The walk's steps draw
    // from the same dice, so the sequence of requests is part of what a seed replays.
    const fate = line.isBad && CHANGES.test(request.url) ? pick(FATES) : "well";
    if (CHANGES.test(request.url) || ORDERS.test(request.url)) line.log.push(`${fate}: ${request.body}`);
    if (CHANGES.test(request.url)) line.isPriced = ["well", "late", "slow"].includes(fate);
    // Failed and refused requests return before the service is called and change nothing there,
    // whereas a lost one has acted by the time BROKEN comes back.
    if (fate === "failed") return BROKEN;
    if (fate === "refused") return { ...BROKEN, ok: true, text: JSON.stringify(refuse("9", "系统繁忙")) };
    if (request.url.includes("addCar")) line.begun.push(request);
    const { coupons, selectedCoupon = coupons } = JSON.parse(String(request.body ?? "{}"));
    // An empty list is truthy and so clears the named coupons, while a body with neither field
    // leaves them as they were.
    if (selectedCoupon) line.coupons = [selectedCoupon].flat();
    if (fate === "slow") await wait();
    const answer = await inProcess(request);
    if (CHANGES.test(request.url)) answer.text = JSON.stringify(JSON.parse(answer.text), dialect);
    line.isOrdered ||= ORDERS.test(request.url) && answer.text.includes('"0000"');
    if (fate === "late") await wait();
    return fate === "lost" ? BROKEN : answer;
  });
  // Object.assign returns the very object the transport writes to, so callers see its flags
  // change. splice empties the queue before the answers go on, so none is released twice.
  return Object.assign(line, { release: () => settle(() => waiting.splice(0).map((come) => come())) });
}

/** What the lines above it leave to pay; the same where they take nothing off. */
function billed(text: string): number {
  // Cuts at the last total, the one after which no colon follows, so that the sum to be checked
  // isn't counted among its own parts.
  const bill = text.slice(0, text.search(/(?:应付金额|需支付|总计)[：:][^：:]*$/));
  const sumOf = (labels: string) =>
    totalOf([...bill.matchAll(RegExp(`(?:${labels})[：:][-+]?\\s*[¥￥]\\s*([\\d.]+)`, "g"))], ([, yuan]) =>
      Number(yuan),
    );
  const off = sumOf("促销减扣|优惠券|优惠");
  // Goods of 100, freight of 10 and a coupon of -20 give off = 20, as the sign is skipped, and 110
  // - 20 = 90 goes to toCent.
  return off > 0 ? toCent(sumOf("商品金额|运费|总计") - off) : payable(text);
}

const PLACES = [
  { address: "北京中路1号", province: "西藏自治区", city: "拉萨市", county: "城关区" },
  { address: "中山路2号", province: "湖南省", city: "长沙市", county: "芙蓉区" },
];

async function openShop(road: Road, pick: Dice, seed: number) {
  stopTimers();
  // What the walk has begun ends with it.
  onTestFinished(() => pass(20_000));
  const user = demoUser();
  for (const code of ["XICHE15", "TIANHE5", "BAOYANG60", "DAVO2026"])
    grant(user, there(redeemable.get(code)));
  const receiver = { name: "收货人", mobile: "13900139000" };
  addressBooks.get(user).push(...PLACES.map((one, place) => ({ id: 503 + place, ...receiver, ...one })));
  const shop = await enterShop(road);
  // The transport is replaced only once the shop has been entered, so what entering sends doesn't
  // meet the line. Seeds 1, 11, 35 and 40 get dialects 1, 5, 5 and 4.
  return { ...shop, line: drawLine(pick, DIALECTS[seed % DIALECTS.length]) };
}

async function walk(name: keyof typeof roads, seed: number) {
  const road: Road = roads[name];
  const pick = diceOf(seed);
  const { user, line, screen, finger } = await openShop(road, pick, seed);
  // Coupons spent on the other phone are taken out of this list on the way, so what the service no
  // longer offers at the end was spent by the walk's own order.
  let wallet = usableCoupons(user);
  const orders = ordersOf(user).length;
  const isThere = () => router.shown?.key === road.checkout;
  const isPaying = () => router.shown?.key === "ConfirmPay";

  let open = await road.begin(pick);
  // The page is opened and filled in on a good line, and only then may requests go wrong.
  // comeAgain clears isBad first for the same reason.
  const visit = async () => {
    await settle(open);
    await pass(500);
    if (road.entries) await screen.fill(road.entries);
    line.isBad = true;
  };
  let seen = "";
  const steps = {
    async picker() {
      if (!isThere() || !(await finger.tap(pick(road.couponRows)))) return;
      for (const _ of pick([[1], [1, 2]])) await finger.tapOneOf("[role=checkbox]", pick);
      (await finger.tap("确定")) || (await finger.tap("确认"));
    },
    async addressOrSlot() {
      if (!isThere()) return;
      if (road.checkout === "RealgoodsSettlement") {
        (await finger.tap("13800138000")) || (await finger.tap("13900139000"));
        await pass(500);
        await finger.tap(pick(["龙口西路82号8栋1203房", ...PLACES.map(({ address }) => address)]));
      } else if (road.checkout === "WashCarOrder") {
        for (const text of ["预约时间", pick(["今天", "明天"])]) await finger.tap(text);
        for (const query of ["[role=tab]", "[role=radio]"]) await finger.tapOneOf(query, pick);
        await finger.tap("确定");
      }
    },
    async back() {
      if (!isThere()) await settle(() => router.pop());
    },
    async comeAgain() {
      while (router.stack.length > 2) await settle(() => router.pop());
      line.isBad = false;
      if (road.anew) open = await road.begin(pick);
      await visit();
    },
    /** A link leads to another purchase, which is given up. */
    async buyElsewhere() {
      // Not awaited, so its requests run alongside the steps that follow.
      if (name !== "cart") road.begin(pick).catch(() => {});
    },
    /** The user holds another phone too, and the shop goes on. */
    async elsewhere() {
      if (finger.isCovered()) return;
      const spent = line.coupons.filter(() => pick([true, false]));
      markUsed(user, spent);
      wallet = wallet.filter(({ code }) => !spent.includes(code));
      // The two undefined entries weigh against a replay: with one purchase begun, it is sent
      // again one time in three. inProcess goes past the line, so the replay meets no fate.
      const begun = pick([undefined, undefined, ...line.begun]);
      if (begun) await inProcess(begun);
      for (const one of settlementOf(user, 1).lines) one.quantity = pick([1, 1, 2]);
      // Another line always remains to be bought.
      takeStock([{ skuId: 90006, quantity: pick([0, stockOf(90006)]) }]);
      raise(pick([90001, 90006, 90026, 90029]), pick([0, 10]));
      line.log.push(`elsewhere: ${spent}, ${begun?.body}`);
    },
    release: line.release,
    hang: () => pass(20_000),
    async pay() {
      // What has come is drawn before the finger comes down.
      for (const _ of [1, 2, 3]) await settle();
      // Read before the tap, since that may already change the page. seen keeps the text only when
      // the button was hit.
      const text = finger.text();
      if (await finger.tap(road.pay)) seen = text;
    },
  };
  const walked: string[] = [];
  const take = async (step: keyof typeof steps) => {
    walked.push(step);
    await steps[step]();
    await pass(20);
    await finger.read();
  };

  await visit();
  const choices = [
    "picker",
    "picker",
    "picker",
    "addressOrSlot",
    "back",
    "comeAgain",
    "buyElsewhere",
    "elsewhere",
    "release",
    "hang",
    "pay",
  ];
  for (let left = 8; left > 0 && !line.isOrdered; left -= 1)
    await take(pick(choices as (keyof typeof steps)[]));
  line.isBad = false;
  if (!line.isOrdered) await take("elsewhere");
  // A first tap may order nothing and only bring out a changed price, so paying is tried up to
  // three times, with long waits between.
  for (let taps = 3; taps > 0 && !line.isOrdered; taps -= 1) {
    while (!isThere()) await settle(() => router.pop());
    await take("hang");
    await take("pay");
    await take("hang");
  }
  for (const _ of ["the cashier opens", "it asks for the sum"]) await pass(2000);

  const story = [name, ...walked, ...line.log].join("\n");
  expect(isPaying(), story).toBe(true);
  const { targetId } = Object(router.shown?.params.order);
  const asked = Number(/订单金额¥([\d.]+)/.exec(finger.text())?.[1]);
  const placed = ordersNamed(user, targetId);
  const charged = totalOf(placed, ({ orderAmount }) => orderAmount);
  const shown = payable(seen);
  // What another phone has changed shows in a pricing, or else at the cashier.
  const owed = line.isPriced || !walked.includes("elsewhere") ? shown : charged;
  // The last pair catches double orders: two new ones of which the cashier names one give 2
  // against 1. When owed falls back to charged, the first pair still ties the cashier to the
  // service, and the third ties the bill to its own total.
  expect([asked, charged, billed(seen), ordersOf(user).length - orders], story).toEqual([
    owed,
    owed,
    shown,
    placed.length,
  ]);

  const { deliveryInfo, reserveInfo } = placed[0]?.orderExtendInfo ?? {};
  for (const told of [deliveryInfo?.address, reserveInfo?.reserveTime])
    expect(seen, story).toContain(told ?? "");
  const items = placed.flatMap((order) => order.items);
  for (const { skuName } of items.length === 1 ? items : []) expect(seen, story).toContain(skuName);
  const left = usableCoupons(user);
  // Compares by identity: a coupon counts as spent when that very object is no longer usable. With
  // two of them, a real goods checkout must have shown 已选2张.
  const spent = wallet.filter((coupon) => !left.includes(coupon)).map(({ kind }) => kind.name);
  if (road.checkout === "RealgoodsSettlement")
    expect(Number(/已选(\d)张/.exec(seen)?.[1] ?? 0), story).toBe(spent.length);
  else if (road.checkout !== "VirtialGoodsSettlement")
    expect(
      wallet.map(({ kind }) => kind.name).filter((one) => seen.includes(one)),
      story,
    ).toEqual(spent);
}

// `WALKS=500 npx vitest run test/checkouts.test.tsx` takes as many walks in place of the few kept ones.
const seeds = process.env.WALKS
  ? Array.from({ length: Number(process.env.WALKS) }, (_, place) => place)
  : [1, 11, 35, 40];
const names = Object.keys(roads) as (keyof typeof roads)[];

test.each(names.flatMap((name) => seeds.map((seed) => [name, seed] as const)))(
  "%s, walk %i: shown, charged and spent are the same",
  walk,
);

const first: Dice = (from) => from[0] as (typeof from)[number];
const last: Dice = (from) => from[from.length - 1] as (typeof from)[number];

/**
 * Nothing sets isBad here, so the line's dice never come into play and pick alone decides the
 * purchase. The dialect goes in as the seed, and 0 to 5 map to themselves.
 */
async function comeTo(name: keyof typeof roads, dialect = 0, pick = first) {
  const road: Road = roads[name];
  const shop = await openShop(road, first, dialect);
  const begin = async (pick: Dice) => {
    await settle(await road.begin(pick));
    for (const _ of ["the page stands", "what it asks has come"]) await pass(500);
    if (road.entries) await shop.screen.fill(road.entries);
  };
  await begin(pick);
  return { road, begin, ...shop };
}

test.each(names)(
  "%s: a coupon leaves the bill when it is taken off, or spent on another phone",
  async (name) => {
    // With zeros and empty lists left out of the pricing answers, a page that kept its former
    // discount when the field is missing would fail here.
    const { road, user, line, finger } = await comeTo(name, NOTHING_FOR_0);
    const shown = () => {
      expect(billed(finger.text())).toBe(payable(finger.text()));
      return payable(finger.text());
    };
    const choose = async (some: boolean) => {
      for (const row of road.couponRows) {
        if (!(await finger.tap(row))) continue;
        while (await finger.tapOneOf("[role=checkbox][aria-checked=true]", first));
        if (some) await finger.tapOneOf("[role=checkbox]", first);
        (await finger.tap("确定")) || (await finger.tap("确认")) || (await settle(() => router.pop()));
        await pass(500);
      }
      return shown();
    };
    const full = await choose(false);
    const reduced = await choose(true);
    expect(reduced).toBeLessThan(full);
    expect(await choose(false)).toBe(full);
    expect(await choose(true)).toBe(reduced);

    markUsed(user, line.coupons);
    const pay = async () => {
      await finger.tap(road.pay);
      await pass(2000);
      return line.isOrdered;
    };
    // The array is filled from left to right: the first tap must order nothing and leave the full
    // price on the page, and the second then orders at that price.
    expect([await pay(), shown()]).toEqual([false, full]);
    expect([await pay(), Number(Object(router.shown?.params.order).fee)]).toEqual([true, full]);
  },
);

test.each(names.filter((name) => !/cart|at once|maintenance$/.test(name)))(
  "%s: while nothing can be priced, only what is shown is ordered",
  async (name) => {
    const { road, line, finger, begin } = await comeTo(name, 0, last);
    const shown = payable(finger.text());
    // Begins another purchase without opening its page, so the service holds other goods than
    // those the page shows.
    await road.begin(first);
    bend({ path: "cart-mapi/coupons", refuse: refuse("9", "系统繁忙") });
    const pay = async () => {
      await finger.tap(road.pay);
      await pass(2000);
      return line.isOrdered;
    };
    expect(await pay()).toBe(false);
    await settle(() => router.pop());
    // Beginning the shown purchase afresh brings service and page together again. Pricing is still
    // refused, yet the order must go through at the sum shown before.
    await begin(last);
    expect([await pay(), Number(Object(router.shown?.params.order).fee)]).toEqual([true, shown]);
  },
);

test.each(["paint", "maintenance package"] as const)(
  "%s: opened once more after another purchase, it is priced before it is ordered",
  async (name) => {
    const { road, line, finger } = await comeTo(name);
    const { key = "", params } = router.shown ?? {};
    const pay = async () => {
      await finger.tap(road.pay);
      await pass(2000);
      await finger.read();
      return line.isOrdered;
    };
    await road.begin(last);
    expect(await pay()).toBe(false);
    await settle(() => router.pop());
    // Pushed with the remembered key and params instead of being begun anew, so the page returns
    // while the service still holds the other purchase.
    await settle(() => router.push(key, params));
    await pass(500);
    bend({ path: "cart-mapi/coupons", refuse: refuse("9", "系统繁忙") });
    expect([await pay(), await pay()]).toEqual([false, false]);
  },
);

test("a maintenance whose total nobody tells is not ordered for nothing", async () => {
  const { road, line, finger } = await comeTo("maintenance");
  bend({ path: "maint-mapi/settlement", data: {} });
  for (const _ of ["he hears of it", "he taps again"]) {
    await finger.tap(road.pay);
    await pass(2000);
  }
  expect(line.isOrdered).toBe(false);
});

test.each(names)("%s: the cashier waits for who has opened another page", async (name) => {
  const { road, finger } = await comeTo(name);
  // Both order paths are held, since the road decides which of them is used.
  const releases = ORDER_PATHS.map((path) => hold({ path }));
  await finger.tap(road.pay);
  await pass(500);
  await router.prepare("MyInquiryListReact");
  await settle(() => openScene("MyInquiryListReact"));
  for (const release of releases) await settle(release);
  await pass(2000);
  // The order has been answered by now, yet the cashier must stay back until the page opened
  // meanwhile is popped.
  expect(router.shown?.key).toBe("MyInquiryListReact");
  await settle(() => router.pop());
  await pass(2000);
  expect(router.shown?.key).toBe("ConfirmPay");
});

test.each(
  names.flatMap(
    (name) =>
      [
        [name, "is lost", { status: 500 }],
        [name, "lacks its number", { data: null }],
      ] as const,
  ),
)("%s: an order whose answer %s isn't told as failed", async (name, _, answer) => {
  const { road, user, screen, finger } = await comeTo(name);
  const orders = ordersOf(user).length;
  // With actsFirst the order is really placed before its answer is spoiled, as the count below
  // confirms. A user who was told that it failed might order twice.
  bend(...ORDER_PATHS.map((path) => ({ path, actsFirst: true, ...answer })));
  await finger.tap(road.pay);
  await pass(2000);
  expect(ordersOf(user).length).toBeGreaterThan(orders);
  await screen.shows("暂时无法确认");
  await finger.read();
});
