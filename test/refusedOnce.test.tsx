import { orderStatus } from "@app/services/order/OrderModel";
import { ShoppingType } from "@app/services/order/ShoppingType";
import { router } from "@platform/router/Router";
import {
  setTransport,
  type Transport,
  type TransportAnswer,
  type TransportRequest,
} from "@platform/transport";
import { moveOrder, ordersOf } from "@service/data/orders/orders";
import { settlementOf } from "@service/data/settlements/settlements";
import { usableCoupons } from "@service/data/wallet/wallet";
import { totalOf } from "@service/money";
import { refuse } from "@service/types";
import { expect, test } from "vitest";
import { settle } from "./draw";
import { type Dice, type Road, roads } from "./features/checkouts";
import { enterShop, payable } from "./features/shopper";
import { inProcess } from "./inProcess";
import { demoUser } from "./signIn";
import { pass, stopTimers } from "./time";

const first: Dice = (from) => from[0] as (typeof from)[number];
const DOWN = { ok: false, status: 500, text: "" };

const told = ({ text }: TransportAnswer) => JSON.parse(text);
const tell = (envelope: unknown): TransportAnswer => ({ ...DOWN, ok: true, text: JSON.stringify(envelope) });

const NULL = "is answered with null";
/** What may come in place of one answer. Only the first tells the truth. */
const fates = {
  "is refused": async () => tell(refuse("9999", "系统繁忙，请稍后再试")),
  "is lost": (request) => inProcess(request).then(() => DOWN),
  [NULL]: async (request) => tell({ ...told(await inProcess(request)), data: null }),
} satisfies Record<string, Transport>;

type Choice = "nothing" | "coupons" | "address";

/** From the opening of a checkout to the cashier, on a line that hands each request to `send` with its name. */
async function buy(
  road: Road,
  choice: Choice,
  send = (_name: string, request: TransportRequest) => inProcess(request),
) {
  setTransport(inProcess);
  const { user, screen, finger } = await enterShop(road);
  const cart = settlementOf(user, ShoppingType.CART);
  const formerCart = structuredClone(cart);
  const open = await road.begin(first);
  const [former, wallet] = [ordersOf(user), usableCoupons(user)];
  const placed = () => ordersOf(user).filter((one) => !former.includes(one));
  const sent: string[] = [];
  setTransport((request) => {
    const path = [request.method, ...new URL(request.url).pathname.split("/").slice(-2)].join(" ");
    const name = `${path}, ${sent.filter((one) => one.startsWith(`${path},`)).length + 1}`;
    if (placed().length === 0) sent.push(name);
    return send(name, request);
  });

  const heard: string[] = [];
  let silentTaps = 0;
  let page = "";
  const isThere = () => router.shown?.key === road.checkout;
  /** He has been sent to look, and has found his order. */
  const hasFound = () => placed().length > 0 && heard.at(-1)?.includes("暂时无法确认");
  /** He taps again until it has led on. */
  const press = async (button: string, isPast: () => boolean) => {
    for (let left = 4; left > 0 && !isPast(); left -= 1) {
      page = finger.text();
      await finger.tap(button);
      await pass(500);
      const words = [...screen.place.querySelectorAll("[role=status], [role=alertdialog]")].filter(
        (one) => !one.closest("[data-scene]"),
      );
      heard.push([button, payable(page) || "", ...words.map((one) => one.textContent)].join(" "));
      for (const _ of words) await finger.read();
      await pass(2000);
      if (words.length === 0 && !isPast()) silentTaps += 1;
    }
  };
  await settle(open);
  // A lost question is asked once more after a second.
  await pass(2000);
  if (road.entries) await screen.fill(road.entries);
  for (const row of choice === "coupons" ? road.couponRows : []) {
    await finger.tap(row);
    if (isThere()) continue;
    if (!(await finger.tapOneOf("[role=checkbox]", first))) await settle(() => router.pop());
    await press(finger.text().includes("确认") ? "确认" : "确定", isThere);
  }
  if (choice === "address") {
    (await finger.tap("13800138000")) || (await finger.tap("添加收货地址"));
    await pass(500);
    await press("新港东路1088号6楼前台", isThere);
  }
  await press(road.pay, () => !isThere() || hasFound() === true);

  const orders = placed();
  const left = usableCoupons(user);
  const charged = totalOf(orders, ({ orderAmount }) => orderAmount);
  const outcome = {
    silentTaps,
    shown: payable(page),
    fee: hasFound() ? charged : Number(Object(router.shown?.params.order).fee),
    charged,
    coupons: wallet.filter((one) => !left.includes(one)).map(({ kind }) => kind.name),
    orders: orders.map(({ performMerchant, orderExtendInfo }) => [
      performMerchant?.name,
      orderExtendInfo?.deliveryInfo?.address,
      orderExtendInfo?.reserveInfo?.reserveTime,
    ]),
  };
  await pass(20_000);
  await screen.close();
  // The next walk finds all as it was.
  for (const order of orders) moveOrder(order, orderStatus.DONE_CANCEL);
  Object.assign(cart, { delivery: undefined, ...formerCart });
  return { sent, heard, page, outcome };
}

/** A service that answers just these fields there. */
const telling =
  (path: string, fields: string[]): Transport =>
  async (request) => {
    const answer = await inProcess(request);
    if (!request.url.endsWith(path)) return answer;
    const { data, ...envelope } = told(answer);
    return tell({ ...envelope, data: Object.fromEntries(fields.map((field) => [field, data[field]])) });
  };
const BILL = ["mTotalAmount", "promotionAmount", "freight", "settlementAmount", "cartTmerchantList"];
const CHOICE = ["availableCoupons", "usedCouponCodes", "settlementAmount"];

type Walk = readonly [road: keyof typeof roads, choice: Choice, service?: Transport];
const walks: readonly Walk[] = [
  ["cart", "nothing"],
  ["cart", "nothing", telling("cart-mapi/saveAddress", BILL)],
  ["cart", "address"],
  ["at once", "nothing"],
  ["a service at a store", "nothing"],
  ["virtual goods", "coupons"],
  ["wash", "coupons"],
  ["paint", "coupons"],
  ["maintenance package", "coupons"],
  ["maintenance", "nothing"],
  ["maintenance", "coupons"],
];

test.for(walks)("%s, %s chosen: one failure changes nothing", async ([name, choice, service = inProcess]) => {
  stopTimers();
  const good = await buy(roads[name], choice, (_, request) => service(request));
  expect(good.outcome.orders).not.toEqual([]);
  const changed: Record<string, string> = {};
  for (const [fate, answer] of Object.entries(fates)) {
    for (const bad of good.sent) {
      // A question may well be answered with null.
      if (fate === NULL && bad.startsWith("GET")) continue;
      const { outcome, heard } = await buy(roads[name], choice, (it, request) =>
        it === bad ? answer(request) : service(request),
      );
      const isSame = JSON.stringify(outcome) === JSON.stringify(good.outcome);
      // What the app couldn't fill in is asked of him.
      const isAsked = outcome.orders.length === 0 && heard.at(-1)?.includes("请输入");
      if (!isAsked && (!isSame || heard.length > good.heard.length + 1))
        changed[`${bad} ${fate}`] = `${heard.join("; ")} => ${JSON.stringify(outcome)}`;
    }
  }
  expect(changed).toEqual({});
});

test.each<[path: string, fields: string[], walk: Walk]>([
  ["cart-mapi/coupons", ["couponAmount", "settlementAmount", "freight"], ["cart", "address"]],
  ["cart-mapi/saveAddress", BILL, ["cart", "address"]],
  ["cart-mapi/coupons", [...CHOICE, ...BILL, "couponAmount"], ["virtual goods", "coupons"]],
  ["cart-mapi/coupons", [...CHOICE, ...BILL, "couponAmount"], ["wash", "coupons"]],
  ["cart-mapi/coupons", [...CHOICE, "totalDiscount"], ["maintenance package", "coupons"]],
  ["maint-mapi/settlement", ["availableCoupons", "totalPrice"], ["maintenance", "coupons"]],
])("%s may answer just %j (%s)", async (path, fields, [name, choice]) => {
  stopTimers();
  const good = await buy(roads[name], choice);
  const service = telling(path, fields);
  const { outcome, page } = await buy(roads[name], choice, (_, request) => {
    // Such a service begins a new bill for each address.
    if (request.url.endsWith("saveAddress") && path.endsWith("saveAddress"))
      settlementOf(demoUser(), ShoppingType.CART).couponCodes = [];
    return service(request);
  });
  expect({ page, outcome }).toEqual({ page: good.page, outcome: good.outcome });
});
