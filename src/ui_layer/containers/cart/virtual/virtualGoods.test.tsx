/*
 * Drives the purchase of virtual goods from the confirmation page to the cashier, against the
 * in-memory service. Each test opens the page with a settlement that the service also holds, acts
 * through visible texts and placeholders, and then checks the screen, the requests sent or the
 * stored order. Answers are held back or made to fail to bring about late, lost and outdated data.
 */
import { heldSettlement } from "@app/services/order/HeldSettlement";
import { storedContact } from "@components/address/storedRecords";
import { back, openScene, setApp } from "@globals";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { orderById } from "@service/data/orders/orders";
import { settle as buy, priced } from "@service/data/settlements/settlements";
import { addressBooks } from "@service/data/users/addresses";
import { redeemable } from "@service/data/wallet/kinds";
import { grant } from "@service/data/wallet/wallet";
import { changeMyDefaultCar } from "@store/actions/MyCarActions";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, test, vi } from "vitest";

/**
 * The plate is kept in three parts, which the order joins to "粤A12345".
 */
const CAR = {
  id: 1,
  brandName: "云驰",
  carSerialName: "云驰星河",
  mileage: 8000,
  plateNumP: "粤",
  plateNumC: "A",
  plateNum: "12345",
};
const [NAME, MOBILE, MILEAGE] = ["请输入您的真实姓名", "请输入您的手机号码", "里程数"];

// The connection is set anew each time because one test below switches it off, and quick taps are
// allowed because the pages would otherwise ignore taps in close succession.
beforeEach(() => {
  signInDemoUser();
  setApp({ isConnected: true });
  allowQuickTaps();
});

/** A service for 199 yuan. */
async function open(shoppingType: 5 | 9 | 10, showType?: string, more = {}) {
  // Type 9 is the one that is carried out at a store, so it gets a service of its own; 5 and 10
  // share the other SKU.
  const skuId = shoppingType === 9 ? 90026 : 90029;
  // The same data goes to the held settlement and to the page, because the page shows what it is
  // handed while the order is made from what the service holds. Fields in more replace those of
  // the settlement, such as a settlementAmount of null.
  const data = { ...buy(demoUser(), shoppingType, [{ skuId, quantity: 1 }]), ...more };
  await heldSettlement(shoppingType).begin(async () => ({ code: "0000", data }));
  const screen = await drawScene("VirtualGoodOrderConfirmPage", { data, shoppingType, showType });
  return {
    ...screen,
    // Changes the car through the store, as a choice elsewhere in the app would, so the page
    // learns of it by its props.
    drive: (car: object) => settle(() => screen.store.dispatch(changeMyDefaultCar(car))),
    // The value of the field with that placeholder, or undefined if the page doesn't show one.
    entry: (hint: string) => screen.place.querySelector<HTMLInputElement>(`[placeholder="${hint}"]`)?.value,
    // Taps confirm and returns the message that the page gives in reply.
    async refusal() {
      await screen.tap("确认");
      return screen.told();
    },
  };
}

test("a service is ordered at the picked store, with car, coupon, remark and invoice", async () => {
  // Grants a second coupon, of the platform, next to the merchant's own, so that both coupon rows
  // have something to offer.
  const other = redeemable.get("DAVO2026");
  if (other) grant(demoUser(), other);
  const sent = watchRequests();
  const screen = await open(9, "1,2,3");
  await screen.drive(CAR);
  await screen.shows("小保养套餐 含机油机滤工时 半合成 1件", "云驰-云驰星河", "davo养车（天河店）");
  await screen.tap("驰安汽车服务中心（天河店）");
  // The emoji is filtered out, which leaves "林晓". The mileage stays text, so its leading zeros are
  // still there in the order.
  await screen.fill({ [NAME]: "林😀晓", [MILEAGE]: "00012" });
  await screen.tap("确认");
  await screen.shows("店铺优惠有1张可用优惠券", "运费:+¥ 0.00", "应付金额：¥ 199.00");
  // The typed name is stored together with the region of the default address.
  expect(await storedContact.load()).toMatchObject({ name: "林晓", county: "天河区" });

  await screen.tap("优惠券");
  await screen.shows("车品通用满减券");
  await screen.tap("车品通用满减券");
  await screen.tap("确定");
  // 199.00 less the coupon's 30 leaves 169.00, which is also the fee at the cashier and the amount
  // of the stored order.
  await screen.shows("已优惠30", "优惠券:-¥ 30.00", "应付金额：¥ 169.00");
  await screen.tap("设置发票信息");
  await screen.shows("纸质发票");
  for (const choice of ["纸质发票", "单位"]) await screen.tap(choice);
  await screen.shows("广东省广州市天河区");
  await screen.fill({ 请填写单位名称: "星河科技", 请填写纳税人识别码: "9144X" });
  await screen.tap("保存");
  await screen.shows("纸质（单位-星河科技）");
  // The trailing space is there to be trimmed: the order is expected to hold "周六到店".
  await screen.fill({ 选填: "周六到店 " });
  await screen.tap("提交订单");

  const { order } = await arrivalAt("ConfirmPay");
  expect(order).toMatchObject({ fee: "169.00", type: "7", shoppingType: 9 });
  // Neither goods page was open, so two scenes were left and only the opener remains under the
  // cashier.
  expect(router.stack.map(({ key }) => key)).toEqual(["Opener", "ConfirmPay"]);
  // The deliveryTemplate is filled from the invoice's receiver, as nothing else is delivered. The
  // address under customerInfo is empty because showType has no 4.
  expect(bodiesTo(sent, "/order")).toMatchObject([
    {
      deliveryTemplate: {
        cityName: "广州市",
        countyName: "天河区",
        contacts: "林晓",
        mobileNum: "13800138000",
      },
      invoiceTemplate: { invoiceType: 0, invoiceTitle: "星河科技", invoiceTaxpayerCode: "9144X" },
      customerInfo: {
        address: "",
        carModelName: "云驰-云驰星河",
        prevMaintailMileage: "00012",
        plateNumber: "粤A12345",
      },
    },
  ]);
  expect(orderById(demoUser(), Object(order).targetId)).toMatchObject({
    orderAmount: 169,
    remark: "周六到店",
    performMerchant: { name: "驰安汽车服务中心（天河店）" },
    orderExtendInfo: { reserveInfo: { contactName: "林晓", contactPhone: "13800138000" } },
  });
});

test("what is missing is told in the order of the checks", async () => {
  // With no address the name starts empty, and the mobile can only come from the account.
  addressBooks.set(demoUser(), []);
  const screen = await open(10, "1,2,3");
  // Waits for the account's late answer, so that clearing the field really removes a number.
  await vi.waitFor(() => expect(screen.entry(MOBILE)).toBe("13800138000"));
  await screen.fill({ [MOBILE]: "" });
  expect(await screen.refusal()).toBe("请输入您的联系人姓名");
  await screen.fill({ [NAME]: "林晓" });
  expect(await screen.refusal()).toBe("请输入正确的联系人电话");
  await screen.fill({ [MOBILE]: "13900139000" });
  expect(await screen.refusal()).toBe("请输入您爱车的车型车款");
  await screen.drive(CAR);
  await screen.tap("行驶里程km");
  expect(document.activeElement?.getAttribute("placeholder")).toBe(MILEAGE);
  // Zero, nothing, a fraction and letters are each refused with the same message.
  for (const mileage of ["0", "", "1.5", "12a"]) {
    await screen.fill({ [MILEAGE]: mileage });
    expect(await screen.refusal()).toBe("请输入您爱车的正确行驶里程");
  }
});

test("who may have a car picks it among his own, and none is added", async () => {
  const sent = watchRequests();
  const screen = await open(10, "1,2,3");
  await screen.tap("我的爱车");
  await screen.shows("安澜L7");
  await screen.tap("安澜L7");
  await screen.shows("车辆确认我的爱车安澜-安澜L7");
  // The car was already his, so choosing it must not send a request to add one.
  expect(bodiesTo(sent, "addMyCar")).toEqual([]);
});

test("late answers fill only what is untouched, and a typed mileage stays with its car", async () => {
  // Keeps the address book waiting, so that the car and the typed entries are there before it
  // answers.
  const release = hold({ path: "address-mapi/list" });
  const screen = await open(10, "1,2,3,4");
  await screen.drive(CAR);
  await screen.fill({ [NAME]: "林晓", [MILEAGE]: "9000" });
  release();
  await screen.shows("广东省 广州市 天河区 石牌街道 龙口西路82号8栋1203房");
  // An equal car in a new object triggers another prefill. The typed 9000 must outlast it,
  // although the car itself says 8000.
  await screen.drive({ ...CAR });
  expect([NAME, MOBILE, MILEAGE].map(screen.entry)).toEqual(["林晓", "13800138000", "9000"]);
  // Shows that the address did carry another name, so "林晓" was kept and not just filled in.
  expect(screen.store.getState().addresslist.data[0]?.name).toBe("陈伟");
  // A car with another id brings its own mileage, and the 9000 typed for the earlier car gives way
  // to 300.
  await screen.drive({ ...CAR, id: 2, mileage: 300 });
  expect(screen.entry(MILEAGE)).toBe("300");
});

test("no store of an earlier city is ordered at", async () => {
  const screen = await open(9);
  await screen.shows("davo养车（天河店）");
  // Holds only the next store request, the one for 深圳市. While it is pending, the store of 广州市 must
  // no longer count as picked.
  const release = hold({ path: "findComplianceMerchants", times: 1 });
  await screen.tap("广州市");
  await screen.tap("深圳市");
  await screen.shows("vu正在努力加载中..");
  expect(await screen.refusal()).toBe("请选择您需要服务的门店");

  // Makes the stores of 北京市 fail, while the answer for 深圳市 is still held.
  bend({ path: "findComplianceMerchants", status: 500, times: 2 });
  await screen.tap("广东省");
  await screen.tap("北京市");
  await screen.shows("加载失败");
  // The answer for 深圳市 arrives after the city was changed again, and must not supply a store.
  await settle(release);
  expect(await screen.refusal()).toBe("请选择您需要服务的门店");
  // Tapping the failure loads the stores again, and the first one is picked without a tap. The
  // contactName is empty because this page was opened without a showType.
  await screen.tap("加载失败");
  await screen.shows("davo养车（朝阳店）");
  await screen.tap("确认");
  expect((await arrivalAt("VirtialGoodsSettlement")).reserveInfo).toMatchObject({
    merchantName: "davo养车（朝阳店）",
    contactName: "",
  });
});

test("offline nothing is sent, and a coupon that was left behind is not used up unseen", async () => {
  const [screen, sent] = [await open(10), watchRequests()];
  await vi.waitFor(() => expect(screen.entry(MOBILE)).toBe("13800138000"));
  await screen.tap("确认");
  await screen.shows("店铺优惠");
  await screen.tap("店铺优惠");
  await screen.shows("天河车品生活馆立减券");
  await screen.tap("天河车品生活馆立减券");
  await screen.tap("确定");
  await screen.shows("已优惠5");
  setApp({ isConnected: false });
  await screen.tap("提交订单");
  expect(await screen.told()).toBe("网络已断开,请检查网络连接");
  // Going back drops the coupon choice with the checkout. The new one offers the coupon again and
  // must charge 199, not the 194 that it would leave.
  await settle(back);
  setApp({ isConnected: true });
  await screen.tap("确认");
  await screen.shows("有1张可用优惠券", "应付金额：¥ 199.00");
  await screen.tap("提交订单");
  const { order } = await arrivalAt("ConfirmPay");
  expect(orderById(demoUser(), Object(order).targetId)).toMatchObject({ orderAmount: 199 });
  // A single order went out, so the offline tap sent none. Without an invoice there is no one to
  // deliver to, hence null.
  expect(bodiesTo(sent, "/order")).toMatchObject([{ deliveryTemplate: null }]);
});

test("a coupon that another order has spent meanwhile is taken off the screen before this one goes out", async () => {
  const screen = await open(10);
  await vi.waitFor(() => expect(screen.entry(MOBILE)).toBe("13800138000"));
  for (const text of ["确认", "优惠券", "车品通用满减券", "确定"]) {
    await screen.shows(text);
    await screen.tap(text);
  }
  await screen.shows("应付金额：¥ 169.00");
  // Opens a second checkout on top, whose order uses up the coupon chosen in the first.
  await settle(() => openScene("RealgoodsSettlement", { data: priced(demoUser(), 1), shoppingType: 1 }));
  await screen.shows("应付金额：¥285.00");
  await screen.tap("提交订单");
  await arrivalAt("ConfirmPay");
  await settle(back);

  // The first tap only brings the new total of 199.00 and the reason for it; the second one places
  // the order.
  await screen.tap("提交订单");
  await screen.shows("优惠券已失效或不满足使用条件", "应付金额：¥ 199.00", "提交订单");
  await screen.tap("提交订单");
  const { order } = await arrivalAt("ConfirmPay");
  expect(orderById(demoUser(), Object(order).targetId)).toMatchObject({ orderAmount: 199 });
});

test("an amount that the service has not told is asked for before the order goes out", async () => {
  // The null amount is drawn as 0.00. The first submit must fetch the real 199.00 and stop, so
  // that nobody orders at a price he hasn't seen.
  const screen = await open(10, undefined, { settlementAmount: null });
  await vi.waitFor(() => expect(screen.entry(MOBILE)).toBe("13800138000"));
  await screen.tap("确认");
  await screen.shows("应付金额：¥ 0.00");
  await screen.tap("提交订单");
  await screen.shows("商品信息已更新，请确认后再提交", "应付金额：¥ 199.00", "提交订单");
  await screen.tap("提交订单");
  expect((await arrivalAt("ConfirmPay")).order).toMatchObject({ fee: "199.00" });
});

test("goods of a flash sale, which takes no coupons, are ordered", async () => {
  const screen = await open(5);
  // The number is typed, so this test needn't wait for the account to supply it.
  await screen.fill({ [MOBILE]: "13900139000" });
  await screen.tap("确认");
  await screen.shows("应付金额：¥ 199.00");
  await screen.tap("提交订单");
  expect((await arrivalAt("ConfirmPay")).order).toMatchObject({ fee: "199.00" });
});
