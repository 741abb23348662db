/*
 * Plays whole visits to the item selection against a simulated service, from the first prices to
 * the booking scene. Most visits begin with open, which signs in, starts recording requests and
 * waits for the recommended items. The tests then tap by visible text and use bend to change
 * answers, hold to delay them and straighten to restore the service. Between them they check that
 * the prices shown, the choice and the car belong together, also when answers come late, fail or
 * are refused.
 */
import { TOKEN_REFUSED } from "@network/envelope";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { bend, hold, straighten } from "@service/control";
import { carsOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { pick, pickedModel, typeMileage } from "@test/features/maintenance";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInAgain, signInDemoUser } from "@test/signIn";
import { beforeEach, expect, test, vi } from "vitest";

const ITEMS = "getRecommendMerchantItems";
/**
 * Stands on the page once the first answer for the demo user's car is drawn, so it serves as the
 * sign that the rows are there.
 */
const DUE = "您的爱车有 3 项需要保养";

// Each test starts as a guest; open signs in where a user is needed.
beforeEach(() => SessionStore.clearLoginInfo());

/**
 * Recording has to start before the scene is drawn, or the page's first request would be missing
 * from sent.
 */
async function open(params = {}) {
  signInDemoUser();
  const sent = watchRequests();
  const screen = await drawScene("NSelfMainTainPage", params);
  await screen.shows(DUE);
  return { screen, sent };
}

// Three items are due and five ids are handed on, so the single tap on the brake pads has added
// two; the brake fluid in the bill was never tapped.
test("prices every choice, and hands it on with what it has pulled in", async () => {
  const { screen } = await open();
  await screen.shows("总计:¥ 386.00", "原价: ¥542.00", "为您节省:¥156.00");
  await screen.tap("前刹车片 ");
  await screen.shows("总计:¥ 907.00");
  await screen.tap("费用明细");
  await screen.shows("刹车油 DOT4 1L¥ 78.00工时费¥ 260.00vu优惠-¥ 52.00保养优惠券-¥ 50.00");
  await screen.tap("选时段");
  expect(await arrivalAt("NSelfMainSelectTimePage")).toMatchObject({
    partGroupIds: [101, 201, 401, 701, 801],
    car: { id: 701, mileage: "12600" },
  });
});

// The total rises from 907.00 to 957.00 because the order has used up the coupon of 50.00.
test("an order takes its coupon out of the total; the choice stays, also when its price can't be had", async () => {
  const { screen } = await open();
  await screen.tap("前刹车片 ");
  await screen.shows("总计:¥ 907.00");
  for (const name of ["选时段", "下单 09:00-10:00"]) await screen.tap(name);
  await screen.shows("已选5项");
  await screen.fill({ 请输入联系人: "林晓", 请输入联系电话: "13900139000", 请输入车牌号码: "12345" });
  await screen.tap("去支付");
  await screen.shows("总计:¥ 957.00");
  // Bent after the new total is shown, so the failure meets the request that the event sets off,
  // not the one after the order.
  bend({ path: ITEMS, status: 500 });
  await settle(() => events.emit("OrderDeviceEventKey", undefined));
  await screen.shows(DUE, "网络异常");
});

test("without coupons to take, nothing stands in place of their button", async () => {
  bend({ path: "findCoupons", data: [] });
  const { screen } = await open();
  await screen.shows(`${DUE}机油`);
});

test("with nothing chosen nothing is asked, and nothing can be booked", async () => {
  const { screen, sent } = await open();
  // Holding the first answer makes the second tap build on a choice that has no price yet.
  const release = hold({ path: ITEMS });
  await screen.tap("机油 全合成 5W-30 4L");
  await screen.tap("空调滤清器 活性炭滤芯");
  await settle(release);
  await screen.tap("选时段");
  expect(await screen.told()).toBe("暂无支持的保养项");
  // The null is the opening request, where the service chooses; [401] follows the first tap. The
  // second tap empties the choice, which is settled on the page without a request.
  expect(bodiesTo(sent, ITEMS).map(({ partGroupIds }) => partGroupIds)).toEqual([null, [401]]);
});

test("a late answer for the former car is not booked for the next", async () => {
  const { screen } = await open();
  // Limited to one request, so the former car's answer waits while the next car's gets through.
  const release = hold({ path: ITEMS, times: 1 });
  await screen.tap("前刹车片 ");
  await screen.tap("更换车型");
  await pick(carsOf(demoUser())[1], true);
  await screen.shows("28400km", "您的爱车有 5 项需要保养");
  // The old answer arrives after the new rows are shown, and before the booking that it must not
  // reach.
  await settle(release);
  await screen.tap("选时段");
  expect(await arrivalAt("NSelfMainSelectTimePage")).toMatchObject({
    partGroupIds: [101, 201, 301, 401, 601],
  });
});

// The three entries go through every outcome: an empty one is stopped on the page, 40000 is saved,
// and the last is refused by the service.
test("a new mileage is saved and reported; a refused one is told and taken back", async () => {
  const beforMainteCallback = vi.fn();
  const car = { ...carsOf(demoUser())[0], mileage: 12600 };
  const { screen, sent } = await open({ beforMainteCallback, car });
  await typeMileage(screen, "12600km", "");
  await screen.shows("行驶里程不能为空，请设置行驶里程！");
  for (const key of [..."40000", "确定"]) await screen.tap(key);
  await screen.shows("您的爱车有 7 项需要保养");
  // The mileage before the change, 12600, goes along as lastMaintenanceMileage.
  expect(bodiesTo(sent, "updateCarByItem")).toEqual([
    { mileage: "40000", id: 701, myDefault: true, lastMaintenanceMileage: "12600" },
  ]);
  expect(screen.store.getState().mycar.data.mileage).toBe("40000");

  bend({ path: "updateCarByItem", refuse: refuse("X", "里程有误") });
  await typeMileage(screen, "40000km", "5");
  await screen.shows("里程有误", "40000km");
  // One report for three entries: neither the empty nor the refused one reaches the callback. The
  // 3 is CarChange.MILEAGE.
  expect(beforMainteCallback.mock.calls).toEqual([["40000", 3]]);
});

test("a guest without a car picks one here", async () => {
  // Drawn directly, because open would sign the user in.
  const screen = await drawScene("NSelfMainTainPage");
  await screen.tap("请选择您的爱车");
  await pick(pickedModel);
  await screen.shows(pickedModel.name, "您的爱车有 2 项需要保养");
});

test("a city without the service says so in the bar", async () => {
  const { screen } = await open();
  await screen.tap("广州市");
  // While the answer is held the old city must still be shown, since the name follows the answer
  // and not the pick.
  const release = hold({ path: ITEMS });
  await pick({ name: "鄂州市" });
  await screen.shows("广州市");
  await settle(release);
  // This text comes with the service's refusal, whereas the one in the bar below is the page's own
  // for that code.
  expect(await screen.told()).toBe("该城市暂未开通保养服务");
  await screen.shows("鄂州市", "所选城市不支持保养项");
  expect(screen.text()).not.toContain(DUE);
});

test("the manual marks the same items for the car's visit", async () => {
  const { screen } = await open();
  await screen.tap("保养手册");
  await screen.shows("12600 KM里程数", "15000KM换换一换一一一一一一20000KM");
});

// The failed choice is kept although the rows are gone: loading again asks for it, which the
// 907.00 proves, as the recommended items alone cost 386.00.
test("a choice that gets no answer takes the rows away, and counts when they are loaded again", async () => {
  const { screen } = await open();
  bend({ path: ITEMS, status: 500, times: 2 });
  await screen.tap("前刹车片 ");
  expect(await screen.told()).toBe("网络异常");
  expect(screen.text()).not.toMatch(/您的爱车有|暂无/);
  await screen.tap("重新加载");
  await screen.shows(DUE, "总计:¥ 907.00");
});

test("a choice whose token is refused counts once its user is back", async () => {
  const { screen } = await open();
  // The token request is refused as well, so the session can't be renewed and the user is asked to
  // sign in.
  bend(
    { path: ITEMS, refuse: refuse(TOKEN_REFUSED, "") },
    { path: "api/token", refuse: refuse("SSO0010", "") },
  );
  await screen.tap("前刹车片 ");
  await screen.shows("请先登录");
  // Must come before the sign-in, or the repeated request would be refused again.
  straighten();
  await settle(signInAgain);
  await screen.shows(DUE, "总计:¥ 907.00");
});

test("the next user, who has no car, is not left with the former one's", async () => {
  const { screen } = await open();
  // The second sign-in finds no default car, so the offer is dropped and the total falls back to
  // 0.00.
  bend({ path: "myDefaultCar", data: null });
  await settle(signInDemoUser);
  await screen.shows("请选择您的爱车", "总计:¥ 0.00");
  expect(screen.text()).not.toContain("驰岳");
});
