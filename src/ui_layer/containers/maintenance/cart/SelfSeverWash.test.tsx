/*
 * Plays the self-service maintenance page through its drawn scene, from the loaded plan to the
 * payment. Each test compares what the screen shows with what the service was asked or now stores.
 * Answers are held back to fix their order, or bent to bring a refusal or other data. The totals
 * carry most of the proof: each change of package, store, part or coupon has its own sum.
 */
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { ordersOf } from "@service/data/orders/orders";
import { carsOf, defaultCarOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, test, vi } from "vitest";

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

/**
 * Watches requests before drawing, so that those of the opening are recorded too. It waits for
 * both the count of packages and the total, so a test starts from a loaded plan.
 */
async function open() {
  const sent = watchRequests();
  const screen = await drawScene("SelfSeverWash");
  await screen.shows("你的爱车有 3 项需要保养", "实付款： ￥473.00");
  return { screen, sent };
}

test("further pages add stores, undo no choice, and end at an empty one", async () => {
  const sent = watchRequests();
  const release = hold({ path: "maintenanceIndex", times: 1 });
  const screen = await drawScene("SelfSeverWash");
  // Laid once the first page has been asked for, so it catches the second. The empty store list
  // below then meets the third.
  const releaseSecond = hold({ path: "maintenanceIndex", times: 1 });
  bend({ path: "maintenanceIndex", data: { merchants: [] } });
  await settle(release);
  await screen.shows("￥473.00");
  // Unticking takes 94 off, 473 to 379, while the second page is still on its way. The same 379
  // beside the new store shows that the late page left the tick alone.
  await screen.tap("勾选更换空调滤清器");
  await settle(releaseSecond);
  await screen.shows("黄埔店", "实付款： ￥379.00");
  await settle();
  // The third page adds no store, so no fourth is asked for.
  expect(sent.flatMap(({ url }) => url.match(/start=\d+/) ?? [])).toEqual(["start=1", "start=2", "start=3"]);
});

test("another kind of store brings its own prices; when they fail, the former store stays", async () => {
  const { screen } = await open();
  await screen.tap("社区店");
  await screen.shows("实付款： ￥452.00");
  // Refuses one pricing only, the one that the tap on the next store sets off.
  bend({ path: "maintenanceView", refuse: refuse("X", "门店繁忙"), times: 1 });
  await screen.tap("车小匠快修快保（天河店）");
  await screen.shows("门店繁忙");
  await screen.tap("选择时段");
  // The amount and the store must belong together: 452 is the sum of the store that was shown
  // before the refusal, and its id goes along.
  expect(await arrivalAt("SelectTime")).toMatchObject({
    data: { amount: 452, cartTmerchantList: [{ merchantId: 27846010 }] },
  });
});

test("a package whose prices fail is taken out again", async () => {
  const { screen } = await open();
  await screen.tap("添加深度保养");
  // The package is priced before it joins the list, so a refusal leaves nothing to take back. Its
  // card, found by the label of its tick, must never have stayed.
  bend({ path: "maintenanceView", refuse: refuse("X", "门店繁忙"), times: 1 });
  await screen.tap("更换火花塞");
  await screen.shows("门店繁忙", "实付款： ￥473.00");
  expect(screen.place.querySelector("[aria-label=勾选更换火花塞]")).toBeNull();
});

test("a mileage is laid over the stored car, which stays as it is when another is picked", async () => {
  const { screen } = await open();
  const field = screen.place.querySelector("input");
  // Focus swaps the text with its unit for the bare digits, and blur is what saves them.
  await settle(() => field?.focus());
  expect(field?.value).toBe("12600");
  await screen.type("13000");
  await settle(() => field?.blur());
  // The save is answered later, hence the wait. The untouched plate number shows that the rest of
  // the record was sent along with the mileage.
  await vi.waitFor(() =>
    expect(defaultCarOf(demoUser())).toMatchObject({ mileage: "13000", plateNum: "8K62Q" }),
  );
  expect(field?.value).toBe("13000KM");

  await screen.tap("更换车型");
  await screen.shows("安澜");
  // Changes the stored car behind the page's back. Were the page to write its own older copy when
  // another car is picked, the plate would fall back to 8K62Q.
  Object.assign(defaultCarOf(demoUser()) ?? {}, { plateNum: "9K999" });
  await screen.tap(carsOf(demoUser())[1]?.carModelName ?? "");
  await screen.shows("你的爱车有 5 项需要保养");
  expect(carsOf(demoUser())).toMatchObject([
    { myDefault: false, mileage: "13000", plateNum: "9K999" },
    { myDefault: true },
  ]);
});

test("a replaced part, a coupon and the contact that is shown all reach the order", async () => {
  const { screen, sent } = await open();
  await screen.tap("更换");
  await screen.shows("防雾霾双效滤芯");
  await screen.tap("防雾霾双效滤芯");
  await screen.tap("确定");
  // The other filter is 49 dearer: 473 becomes 522. The coupon further down takes off 50, which
  // leaves the 472 of the order.
  await screen.shows("实付款： ￥522.00");
  await screen.tap("选择时段");
  await screen.shows("明天");
  await screen.tap("明天");
  await screen.tap("下单");
  await screen.shows("车牌：粤A8K62Q", "联系电话：13800138000", "已选3项", "无可用店铺优惠券");
  await screen.tap("去支付");
  // Payment stops at the missing contact name, before any order is sent.
  expect(await screen.told()).toBe("请输入联系人");

  await screen.tap("编辑用户信息");
  await screen.shows("提交");
  await screen.fill({ 请输入联系人: "林晓", 请输车牌号码: "12345" });
  await screen.tap("提交");
  expect(await screen.told()).toBe("修改成功");
  const data = { settlementAmount: 472, totalDiscount: 50 };
  bend({ path: "cart-mapi/coupons", actsFirst: true, data });
  await screen.tap("1张可用");
  await screen.shows("到店保养券");
  await screen.tap("到店保养券");
  await screen.tap("确定");
  await screen.shows("¥ 472.00(已抵扣50元)", "车牌：粤A12345");
  // Holds the order back so that the waiting message can be seen before the payment page opens.
  const release = hold({ path: "cart-mapi/order" });
  await screen.tap("去支付");
  await screen.shows("拼命处理中...");
  await settle(release);

  expect(await arrivalAt("ConfirmPay")).toMatchObject({ order: { fee: "472.00", type: "9" } });
  // Exactly one order of this amount may exist, although 去支付 was tapped twice.
  expect(ordersOf(demoUser()).filter(({ orderAmount }) => orderAmount === 472)).toHaveLength(1);
  expect(bodiesTo(sent, "cart-mapi/order")).toMatchObject([
    {
      customerInfo: {
        customerName: "林晓",
        mobile: "13800138000",
        plateNumber: "粤A12345",
        carModelId: 30102,
      },
    },
  ]);
  // One step back from the payment leads to the packages, not to the booking pages passed on the
  // way.
  await settle(() => router.pop());
  expect(router.shown?.key).toBe("SelfSeverWash");
});
