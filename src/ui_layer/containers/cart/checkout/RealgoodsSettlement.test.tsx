/*
 * Drives the goods checkout as a buyer would, by text on the screen, against a test service that
 * keeps carts, settlements, addresses and orders. `bend` makes a service path fail, hang or answer
 * otherwise, and `hold` keeps an answer back until it is released, which puts taps and answers
 * into a chosen order. What counts is checked at both ends: the bill on the screen, and the orders
 * or request bodies that the service got. Each test starts with a signed-in user whose address
 * book also holds a far address.
 */
import { settleAtOnce } from "@app/services/goods/goodsRequests";
import { back, openScene, setApp } from "@globals";
import { dataOf } from "@network/read";
import type { DeliveryAddress } from "@network/UserAddressService";
import { pressBack } from "@platform/backKey";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { takeStock } from "@service/data/goods/goods";
import { ordersNamed, ordersOf } from "@service/data/orders/orders";
import { settle as buy, priced, settlementOf } from "@service/data/settlements/settlements";
import { addressBooks } from "@service/data/users/addresses";
import { refuse } from "@service/types";
import { fetchAddressList } from "@store/actions/fetchAddressList";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { raise } from "@test/features/checkouts";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInAgain, signInDemoUser } from "@test/signIn";
import { pass, stopTimers } from "@test/time";
import { beforeEach, expect, test, vi } from "vitest";
import type { SettlementParams } from "./params";

/**
 * Its freight differs from that of the home address, so a total tells which address was priced:
 * the cart goes from 285 with freight 8 to 327 with freight 50, the wipers from 87 to 104.
 */
const LHASA: DeliveryAddress = {
  id: 503,
  name: "扎西",
  mobile: "13900139000",
  province: "西藏自治区",
  city: "拉萨市",
  county: "城关区",
  address: "北京中路1号",
  provinceId: 54,
  cityId: 5401,
  countyId: 540102,
};
/**
 * Stands on the screen until another address is picked, so its appearance tells `open` that the
 * checkout is ready.
 */
const HOME = "龙口西路82号8栋1203房";

beforeEach(() => {
  signInDemoUser();
  // Added as the last one, so that `pop()` in the tests below deletes exactly this address.
  addressBooks.get(demoUser()).push(LHASA);
});

async function open(params: SettlementParams, shown = HOME) {
  const screen = await drawScene("RealgoodsSettlement", { ...params });
  await screen.shows(shown);
  return {
    ...screen,
    // Finds the address row by the home receiver's name, so it works only while the home address
    // is shown. It returns once the checkout is back on top and doesn't wait for the save, which
    // lets tests act in between.
    async pick(address: DeliveryAddress) {
      await screen.tap("陈伟");
      await screen.shows(address.address);
      await screen.tap(address.address);
      await arrivalAt("RealgoodsSettlement");
    },
  };
}
/** Engine oil for 268 and perfume for 59, of two merchants. */
const openCart = (more: SettlementParams = {}) =>
  open({ data: priced(demoUser(), 1), shoppingType: 1, ...more });
/** Wipers for 79, which no coupon fits. */
const openWipers = (more: SettlementParams = {}) =>
  open({ data: buy(demoUser(), 6, [{ skuId: 90003, quantity: 1 }]), shoppingType: 6, ...more });

/** What the cashier is handed, and the orders that it is for. */
async function atCashier() {
  // The cashier's target may stand for several orders, one for each merchant; looking them up
  // shows what would really be paid for.
  const { order } = await arrivalAt("ConfirmPay");
  const { targetId, fee, type } = Object(order);
  return { fee, type, orders: ordersNamed(demoUser(), targetId) };
}

test("an order whose answer is lost is not made again, and the next tap says so", async () => {
  const fetchBuyCar = vi.fn();
  const screen = await openCart({ fetchBuyCar });
  await screen.shows("应付金额：¥285.00");
  const before = ordersOf(demoUser()).length;
  // The service makes the orders and then answers with an error, once. A second submission would
  // succeed, so the count at the end would show it.
  bend({ path: "cart-mapi/order", actsFirst: true, status: 500, times: 1 });
  await screen.tap("提交订单");
  await screen.tap("确定");
  expect(fetchBuyCar).toHaveBeenCalledOnce();
  for (const _ of ["shows what is left", "has nothing to order"]) {
    await screen.tap("提交订单");
    await screen.shows("商品信息已更新", "提交订单");
  }
  // Two merchants make two orders, so a difference of 2 means that one submission got through.
  expect(ordersOf(demoUser()).length - before).toBe(2);
});

// The bill adds up as 327 for the goods, plus 8 freight, less 50 for two coupons: 285. The two
// orders, 223.77 and 61.23, have to make the same sum.
test("the cart is ordered once, with the best coupons, for what the screen says", async () => {
  const [succFunc, sent] = [vi.fn(), watchRequests()];
  const screen = await openCart({ succFunc });
  await screen.shows("共2件", "已选2张", "商品金额:¥327.00运费:¥8.00优惠券:-¥50.00", "应付金额：¥285.00");
  await screen.tap("共2件");
  await screen.shows("商品清单", "赠品：加油漏斗x 1", "天河车品生活馆");
  expect(screen.text()).not.toContain("轮胎");
  await settle(back);

  // Keeps the order on its way, so that the second tap falls on the busy button. The single body
  // to `/order` below shows that this tap sent nothing.
  const release = hold({ path: "cart-mapi/order" });
  await screen.tap("提交订单");
  await screen.tap("请求中");
  release();
  const { fee, type, orders } = await atCashier();
  expect([fee, type]).toEqual(["285.00", "7"]);
  expect(orders.map(({ orderAmount }) => orderAmount)).toEqual([223.77, 61.23]);
  expect(bodiesTo(sent, "/order")).toEqual([{ shoppingType: 1, cityName: "广州市", cartRemarks: [] }]);
  expect(succFunc).toHaveBeenCalledOnce();
  // The cashier has taken the place of the checkout, so going back can't lead to an order that is
  // made already.
  expect(router.stack.map(({ key }) => key)).toEqual(["Opener", "ConfirmPay"]);
});

// Address, invoice and coupon choice all have to outlast the new sign-in. The fee tells: 327 plus
// 50 freight less the one chosen coupon's 20 is 357, while a return to the best coupons would give
// 327.
test("who signs in again on the way orders what he has chosen", async () => {
  const screen = await openCart();
  await screen.shows("已选2张");
  await screen.pick(LHASA);
  await screen.shows("扎西", "已选2张");
  for (const text of ["已选2张", "车品通用满减券", "确认", "设置发票信息", "纸质发票", "个人", "保存"]) {
    await screen.shows(text);
    await screen.tap(text);
  }
  const chosen = ["扎西", "纸质（个人）", "已选1张", "应付金额：¥357.00"];
  await screen.shows(...chosen);

  await settle(signInAgain);
  await screen.shows(...chosen);
  await screen.tap("提交订单");
  const { fee, orders } = await atCashier();
  expect(fee).toBe("357.00");
  expect(orders[0]?.orderExtendInfo).toMatchObject({
    deliveryInfo: { contacts: "扎西" },
    invoiceInfo: { invoiceTitle: "个人" },
  });
});

// Runs for delivered and for virtual goods. `pressBack` answers true when the key was dealt with,
// and the cashier still opens once the order is released.
test.each([
  ["RealgoodsSettlement", 1, HOME],
  ["VirtialGoodsSettlement", 10, "订单备注"],
] as const)("%s: the back key leaves no order that is on its way", async (key, shoppingType, shown) => {
  setApp({ isConnected: true });
  // The virtual purchase has to exist before `priced` reads it on the next lines; the cart of type
  // 1 is there from the start.
  if (shoppingType === 10) buy(demoUser(), 10, [{ skuId: 90029, quantity: 1 }]);
  const reserveInfo = { contactPhone: "13800138000" };
  const data = priced(demoUser(), shoppingType);
  const screen = await drawScene(key, { data, shoppingType, reserveInfo });
  await screen.shows(shown);
  const release = hold({ path: "cart-mapi/order" });
  await screen.tap("提交订单");
  expect(pressBack()).toBe(true);
  await settle(release);
  await atCashier();
});

// The validation never answers here, so the order can only go through if the checkout gives up
// waiting. The steps add up to 6 seconds, within which the cashier has to open.
test("a validation that hangs holds up the order for some seconds only", async () => {
  bend({ path: "validateGoodsList", silent: true });
  const screen = await openCart();
  await screen.shows("已选2张");
  stopTimers();
  await screen.tap("提交订单");
  for (const ms of [4000, 500, 500, 500, 500]) await pass(ms);
  expect(router.shown?.key).toBe("ConfirmPay");
});

// Each save answers the old prices and no goods. The goods on the screen have to stay, and the
// total stays at 285 because the bent answer carries no new freight.
test("an address answer without goods leaves them in the order", async () => {
  bend({ path: "saveAddress", data: { ...priced(demoUser(), 1), cartTmerchantList: null } });
  const screen = await openCart();
  await vi.waitFor(() => expect(screen.store.getState().addresslist.data).not.toEqual([]));
  await screen.pick(LHASA);
  await screen.shows("扎西", "共2件", "应付金额：¥285.00");
});

test("of coupons that exclude each other only the largest is used, and may change the freight", async () => {
  const data = priced(demoUser(), 1);
  const reduced = { settlementAmount: 300, couponAmount: 30, freight: 3, usedCouponCodes: null };
  bend({ path: "cart-mapi/coupons", data: { ...data, ...reduced } });
  // Each coupon excludes all the codes, so no two of them can be used together.
  const excluCouponList = data.availableCoupons?.map(({ couponCode }) => couponCode) ?? [];
  const availableCoupons = data.availableCoupons?.map((coupon) => ({ ...coupon, excluCouponList }));
  const screen = await openCart({ data: { ...data, availableCoupons } });
  // Freight and discount are taken from the pricing's answer, not from the data the checkout
  // opened with: 327 plus 3 less 30 is 300.
  await screen.shows("已选1张", "运费:¥3.00优惠券:-¥30.00", "应付金额：¥300.00");
});

test("a tap before the picked address is saved orders nothing: the next one takes its freight", async () => {
  const [sent, screen] = [watchRequests(), await openWipers()];
  await screen.shows("无可用", "应付金额：¥87.00");
  // Waits until the home address is saved, so that the hold below catches the save of the pick and
  // not the first one.
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  const [release, releaseBook] = [hold({ path: "saveAddress" }), hold({ path: "address-mapi/list" })];
  await screen.pick(LHASA);
  // The address book is let through first; from here on the save is all that the checkout waits
  // for.
  await settle(releaseBook);
  await vi.waitFor(() => expect(screen.store.getState().addresslist.loading).toBe(false));
  await screen.tap("提交订单");
  release();
  // The tap was made on a bill of 87. Since the saved address makes it 104, the new bill is shown
  // and has to be confirmed by another tap.
  await screen.shows("商品信息已更新，请确认后再提交", "扎西", "应付金额：¥104.00", "提交订单");
  await screen.tap("提交订单");
  const { fee, orders } = await atCashier();
  expect(fee).toBe("104.00");
  expect(orders).toMatchObject([
    { orderAmount: 104, orderExtendInfo: { deliveryInfo: { contacts: "扎西" } } },
  ]);
  expect(bodiesTo(sent, "/order")).toMatchObject([{ cityName: "拉萨市" }]);
});

// After a refusal the service still has the old address; after a lost answer it has the new one
// already. The screen can't tell which, so in both cases the next tap has to save again and show
// the bill of 104 before anything is ordered.
test.each([
  ["is refused", { refuse: refuse("9", "该地区暂不配送"), times: 1 }, "该地区暂不配送"],
  ["loses its answer", { actsFirst: true, status: 500, times: 1 }, "收货地址保存失败"],
])("when a pick %s, the address stays, and the next tap asks again", async (_, failure, told) => {
  const screen = await openWipers();
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  bend({ path: "saveAddress", ...failure });
  await screen.pick(LHASA);
  await screen.shows(told, "扎西");
  await screen.tap("提交订单");
  await screen.shows("商品信息已更新，请确认后再提交", "应付金额：¥104.00");
  await screen.tap("提交订单");
  const { fee, orders } = await atCashier();
  expect([fee, orders[0]?.orderExtendInfo?.deliveryInfo?.contacts]).toEqual(["104.00", "扎西"]);
});

// The tap comes while both the save and the validation are held. The save is then refused and
// asked for again, which brings a bill of 104 that the buyer hadn't seen when he tapped, so the
// validation's answer mustn't lead to an order.
test("a pick that fails between the tap and the order is asked for again, and its bill waits", async () => {
  const [sent, screen] = [watchRequests(), await openWipers()];
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  const release = hold({ path: "saveAddress", refuse: refuse("9", "该地区暂不配送"), times: 1 });
  const releaseCheck = hold({ path: "validateGoodsList" });
  await screen.pick(LHASA);
  await screen.tap("提交订单");
  await settle(release);
  await screen.shows("商品信息已更新，请确认后再提交", "应付金额：¥104.00", "请求中");
  await settle(releaseCheck);
  await screen.shows("扎西", "提交订单");
  expect(bodiesTo(sent, "/order")).toEqual([]);
});

test("coupons that hang count as lost after some seconds, and hold up no checkout that is opened anew", async () => {
  // Two pricings hang: that of the first checkout and that of the one opened after it. The third
  // is answered.
  bend({ path: "cart-mapi/coupons", silent: true, times: 2 });
  stopTimers();
  const data = priced(demoUser(), 1);
  const screen = await drawScene("RealgoodsSettlement", { data, shoppingType: 1 });
  await screen.shows("正在加载");
  await pass(8000);
  // Without coupons the bill is 327 plus 8 freight, 335.
  await screen.shows("优惠券使用出错！", "未使用", "应付金额：¥335.00");
  for (const _ of ["hangs too", "is answered"]) {
    await settle(back);
    // Each new checkout gets 2.5 seconds, less than the 8 after which the first pricing was given
    // up. The last one therefore has to show 285 without waiting for the hanging request before
    // it.
    await settle(() => openScene("RealgoodsSettlement", { data, shoppingType: 1 }));
    // Several turns, since an answer takes more than timers.
    for (const ms of [500, 500, 500, 500, 500]) await pass(ms);
  }
  expect(screen.text()).toContain("应付金额：¥285.00");
});

// The save is released after the choice is confirmed. Its answer would be a reason to pick the
// best two coupons again; the one that the buyer chose has to stay.
test("coupons that are chosen before the picked address is saved stay chosen", async () => {
  const screen = await openCart();
  await screen.shows("已选2张", "应付金额：¥285.00");
  await vi.waitFor(() => expect(settlementOf(demoUser(), 1).delivery).toBeDefined());
  const release = hold({ path: "saveAddress" });
  await screen.pick(LHASA);
  await screen.tap("已选2张");
  await arrivalAt("CouponWholeUsePage");
  await screen.tap("车品通用满减券");
  await screen.tap("确认");
  release();
  await arrivalAt("RealgoodsSettlement");
  await screen.shows("扎西", "已选1张");
});

// The answer names two used coupons and the reduced total of 285, but no discount. Taken as it is,
// it would leave the bill without its 50 off.
test("an address save that doesn't tell the discount leaves it on the bill", async () => {
  const { couponAmount: _, ...plain } = priced(demoUser(), 1);
  const usedCouponCodes = ["PT0307001", "ZY0207003"];
  const sent = watchRequests();
  const release = hold({ path: "saveAddress", data: { ...plain, usedCouponCodes, settlementAmount: 285 } });
  const screen = await openCart();
  // The answer is released once the save has really been sent, so it arrives after the checkout
  // has opened with its own data.
  await vi.waitFor(() => expect(bodiesTo(sent, "saveAddress")).toHaveLength(1));
  await settle(release);
  await settle();
  await screen.shows("优惠券:-¥50.00", "应付金额：¥285.00");
});

// Empty data in a successful answer means that the address was saved, not that the settlement is
// empty: goods, coupons and total have to stay.
test("an address save that answers no settlement leaves the coupons in the order", async () => {
  bend({ path: "saveAddress", data: null });
  const screen = await openCart();
  await screen.shows("已选2张", "应付金额：¥285.00");
  await screen.tap("提交订单");
  expect((await atCashier()).fee).toBe("285.00");
});

test("goods that the buyer hasn't seen are shown before they are ordered", async () => {
  const [sent, release] = [watchRequests(), hold({ path: "saveAddress" })];
  // The screen shows the wipers but names type 1, under which the service holds the cart. The
  // address save answers that cart, so the first tap has to show its two pieces instead of
  // ordering them.
  const screen = await openWipers({ shoppingType: 1 });
  await screen.tap("提交订单");
  release();
  await screen.shows("商品信息已更新", "共2件", "提交订单");
  expect(bodiesTo(sent, "/order")).toEqual([]);
  await screen.tap("提交订单");
  expect((await atCashier()).orders).toHaveLength(2);
});

test("a price that has changed since it was shown is told before the order", async () => {
  const screen = await openWipers();
  await screen.shows("应付金额：¥87.00");
  // Raises the wipers by 10 behind the checkout's back: 87 becomes 97, which has to be shown
  // before it can be ordered.
  raise(90003, 10);
  await screen.tap("提交订单");
  await screen.shows("商品信息已更新", "应付金额：¥97.00", "提交订单");
});

// The service holds one settlement of each type, so a second purchase of type 6 replaces the
// wipers there. Back on the first checkout, a tap has to show the goods that the service would now
// order, and send no order.
test("a purchase begun over the checkout is not ordered in its place", async () => {
  const sent = watchRequests();
  const screen = await openWipers();
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  const item = { itemType: 4, skuId: 90021, merchantId: 12, quantity: 1 };
  const data = dataOf(await settleAtOnce(6, item));
  await settle(() => openScene("RealgoodsSettlement", { data, shoppingType: 6 }));
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  await settle(back);
  // Waits until the upper checkout is gone, since its goods would otherwise satisfy the check
  // after the tap.
  await vi.waitFor(() => expect(screen.text()).not.toContain("洗车海绵毛巾套装"));
  await screen.tap("提交订单");
  await screen.shows("商品信息已更新", "洗车海绵毛巾套装");
  expect(bodiesTo(sent, "/order")).toEqual([]);
});

test("nor is one that is begun while the checkout asks what it would order", async () => {
  const [sent, screen] = [watchRequests(), await openWipers()];
  await vi.waitFor(() => expect(settlementOf(demoUser(), 6).delivery).toBeDefined());
  // The service saves the address at once and just the answer waits. The other purchase then
  // begins in between, so the checkout has to notice it although its own question was asked
  // before.
  const release = hold({ path: "saveAddress", actsFirst: true, times: 1 });
  await screen.tap("提交订单");
  await settleAtOnce(6, { itemType: 4, skuId: 90021, merchantId: 12, quantity: 1 });
  await settle(release);
  await screen.shows("商品信息已更新", "洗车海绵毛巾套装");
  expect(bodiesTo(sent, "/order")).toEqual([]);
});

test("an address that was left by an earlier checkout, or deleted, doesn't get the parcel", async () => {
  // Leaves a delivery in the settlement before the checkout opens, as an earlier one would. The
  // total of 285 shows that it was replaced by the home address.
  settlementOf(demoUser(), 1).delivery = { contacts: "旧地址", provinceName: "西藏自治区" };
  const screen = await openCart();
  await screen.shows("应付金额：¥285.00");
  await screen.pick(LHASA);
  await screen.shows("扎西", "共2件", "运费:¥50.00", "应付金额：¥327.00");

  // Deletes the picked address from the book. Once the list is fetched anew, the checkout has to
  // fall back to the default address and save that too, or the parcel would still go to the
  // deleted one.
  addressBooks.get(demoUser()).pop();
  await settle(() => screen.store.dispatch(fetchAddressList()));
  await screen.shows(HOME, "应付金额：¥285.00");
  expect(settlementOf(demoUser(), 1).delivery?.address).toBe(HOME);
});

test("an address that is deleted while its pick is being saved leaves no freight behind", async () => {
  const [sent, screen] = [watchRequests(), await openCart()];
  await vi.waitFor(() => expect(settlementOf(demoUser(), 1).delivery).toBeDefined());
  const release = hold({ path: "saveAddress", times: 1 });
  await screen.pick(LHASA);
  addressBooks.get(demoUser()).pop();
  // Fetches the list twice while the save is held, so the checkout learns of the deletion before
  // the pick is answered.
  for (const _ of ["the book's", "the checkout's"]) {
    await settle(() => screen.store.dispatch(fetchAddressList()));
  }
  await settle(release);
  await vi.waitFor(() => expect(settlementOf(demoUser(), 1).delivery?.address).toBe(HOME));
  await screen.shows(HOME, "应付金额：¥285.00");
  const saved = bodiesTo(sent, "saveAddress").map((body) => Object(body).address);
  // The third save undoes the second: the service took the deleted address, so the default one has
  // to be sent after it.
  expect(saved).toEqual([HOME, LHASA.address, HOME]);
});

test("goods that are short are taken out of the order, which can then be submitted", async () => {
  // Ticks the tyres in the service's cart before the checkout opens, which raises the order from 2
  // pieces to 4.
  Object.assign(settlementOf(demoUser(), 1).lines[1] ?? {}, { isChecked: true });
  const screen = await openCart();
  // Taken after the checkout has opened, so the shortage comes to light at the tap and not before.
  takeStock([{ skuId: 90004, quantity: 3 }]);
  await screen.shows("共4件");
  await screen.tap("提交订单");
  await screen.shows("以下商品库存不足或已失效", "静音舒适轮胎");
  await screen.tap("移除异常商品");
  await screen.shows("共2件", "提交订单");
  await screen.tap("提交订单");
  const { fee, orders } = await atCashier();
  // The removal has to reach the service as well: the orders hold the two other goods and no
  // tyres, at the usual 285.
  expect(orders.flatMap(({ items }) => items.map(({ skuId }) => skuId))).toEqual([90001, 90006]);
  expect(fee).toBe("285.00");
});

test("an add-price purchase is checked by its own lines, and offers no removal", async () => {
  // Empties the cart, so the warning about stock can come from nothing but the lines of this
  // purchase.
  settlementOf(demoUser(), 1).lines = [];
  const data = buy(demoUser(), 6, [
    { skuId: 90002, quantity: 1 },
    { skuId: 90003, quantity: 1, price: 59 },
  ]);
  takeStock([{ skuId: 90003, quantity: 120 }]);
  // Waits for the warning itself, which has to appear on opening, without a tap on the submit
  // button.
  const screen = await open({ data, shoppingType: 6 }, "库存不足或已失效");
  expect(screen.text()).not.toContain("移除异常商品");
  await screen.tap("返回购物车");
  await arrivalAt("Opener");
});

test("refusals are told, and leave the button ready", async () => {
  bend({ path: "cart-mapi/coupons", status: 500 }, { path: "cart-mapi/order", refuse: refuse("9", "") });
  const screen = await openCart();
  await screen.shows("优惠券使用出错！", "未使用", "应付金额：¥335.00");
  // The first tap tries the failed pricing again, the second accepts the bill without coupons. The
  // order is then refused with an empty message, so the checkout has to supply its own text.
  for (const _ of ["asks for them once more", "goes without them"]) await screen.tap("提交订单");
  await screen.shows("提交订单失败");
  expect(await screen.told()).toBe("温馨提示");

  // With an empty book there is no default address to fall back to, and a tap has to say so.
  addressBooks.set(demoUser(), []);
  await settle(() => screen.store.dispatch(fetchAddressList()));
  await screen.shows("添加收货地址");
  await screen.tap("提交订单");
  expect(await screen.told()).toBe("没有收货地址");
});

// The coupon row mustn't appear in any of its forms, and no request for validation may be sent.
test("a flash sale has no coupons and no validation", async () => {
  const sent = watchRequests();
  const screen = await open({
    data: buy(demoUser(), 5, [{ skuId: 90001, quantity: 1, price: 199 }]),
    shoppingType: 5,
  });
  expect(screen.text()).not.toMatch(/无可用|张可用|已选/);
  await screen.tap("提交订单");
  expect((await atCashier()).fee).toBe("199.00");
  expect(sent.filter(({ url }) => url.includes("validateGoodsList"))).toEqual([]);
});

// The first SKU is sold as a group purchase, the second isn't. The same invented name and price
// come with both, and neither may reach the screen.
test.each([
  [91005, ["四季通用透气座垫 米棕色 前排两座", "应付金额：¥163.90"]],
  [90001, ["商品已下架"]],
])(
  "a link's group purchase of SKU %i shows what the service sells, not what it claims",
  async (id, texts) => {
    const screen = await drawScene("RealgoodsSettlement", {
      isCarLiveGroupPurchase: true,
      isFromH5: true,
      activityApplyId: 6101,
      carLiveGroupPurchaseSku: { sku: { id, name: "真皮座椅", salePrice: 1 } },
    });
    await screen.shows(...texts);
    expect(screen.text()).not.toContain("真皮座椅");
  },
);

// Three pieces at 329.90 without freight make 989.70. The address travels in the submission
// itself, so picking one must send no `saveAddress`.
test("a group purchase sends its own address, and reports a payment but no failure", async () => {
  const [paySuccess, sent] = [vi.fn(), watchRequests()];
  bend({ path: "carLifeGroupBuy/submit", data: "G7" }, { path: "createPayment", silent: true });
  const screen = await open({
    isCarLiveGroupPurchase: true,
    carLiveGroupPurchaseAmount: 3,
    activityApplyId: 6101,
    paySuccess,
    carLiveGroupPurchaseSku: { id: 90005 },
  });
  await screen.shows("颜色:米棕色 款式:五座全套", "不可用", "运费:¥0.00", "应付金额：¥989.70");
  await screen.pick(LHASA);
  await screen.tap("提交订单");
  const { order, callBack } = await arrivalAt("ConfirmPay");
  expect(order).toMatchObject({ targetId: "G7", fee: "989.70", type: "21" });
  expect(bodiesTo(sent, "saveAddress")).toEqual([]);
  expect(bodiesTo(sent, "/submit")).toMatchObject([
    {
      contacts: "扎西",
      provinceId: 54,
      cityId: 5401,
      countyId: 540102,
      streetName: "",
      quantity: 3,
      goodsSkuId: 90005,
      channel: "LIFE_GROUP_BUY",
      groupBuyOrderExtendInfo: { attributesName: "颜色:米棕色 款式:五座全套", salePrice: 329.9 },
    },
  ]);
  // Scene parameters have no known type; the check narrows it, so the calls below compile and a
  // missing callback fails with a clear message.
  if (typeof callBack !== "function") throw new Error("the cashier can't call back");
  // Only `false` means that the payment failed. The call without an argument counts as paid, so
  // `paySuccess` hears of the order once.
  callBack(false);
  callBack();
  expect(paySuccess.mock.calls).toEqual([["G7"]]);
});
