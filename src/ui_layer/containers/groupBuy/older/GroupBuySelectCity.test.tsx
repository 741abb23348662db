/*
 * Tries the scene where city, store and way of payment are chosen for a group buy. The first test
 * goes through to the order form with demo data, the second uses made-up places to reach long
 * lists and failures. Both steer the answer for the stores of a city by its path.
 */
import { askForGroupBuy } from "@components/groupBuy/activity";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { drawScene } from "@test/drawScene";
import { expect, it, vi } from "vitest";

const path = "goods/buycarMerchant";
/**
 * Ids count from 0 and names from 1, so the ninth city is 城市9 with id 8.
 */
const places = (count: number, kind: string) =>
  Array.from({ length: count }, (_, id) => ({ id, name: `${kind}${id + 1}` }));

it("hands back nothing before the stores are there, then the first one, and opens the order form", async () => {
  const carData = await askForGroupBuy({ activityApplyId: 20_000_100 });
  const callback = vi.fn();
  // Held before the scene is drawn, so that the first tap on 确定 surely comes while the stores are
  // missing.
  const release = hold({ path });
  const { tap, told, shows } = await drawScene("GroupBuySelectCity", { carData, callback, able: true });
  await tap("确定");
  expect(await told()).toBe("请选择4S店地址");
  release();
  await shows("已选择：广州市", "已选择：全款");
  await tap("分期");
  await tap("确定");
  const choice = { selectCityIndex: 0, selectPayIndex: 1, selectAddressObj: expect.stringContaining("店") };
  // Exactly one call: the tap without a store handed back nothing.
  expect(callback.mock.calls).toMatchObject([[choice]]);
  const data = { cityID: 27_846, brandId: carData.activitySku?.brandId, totalPrice: carData.actPrice };
  expect(router.shown).toMatchObject({ key: "GroupPurchase", params: { data } });
});

it("folds long lists, and has no store for a city whose stores can't be had", async () => {
  // Five stores and, below, nine cities are each one more than a folded list shows, so just 门店5
  // and 城市9 are hidden.
  bend({ path, data: places(5, "门店") });
  const carData = { activitySku: { cities: places(9, "城市") } };
  const { tap, told, shows, text } = await drawScene("GroupBuySelectCity", { carData });
  await shows("城市8", "门店4");
  expect(text()).not.toMatch(/城市9|门店5/);
  await tap("显示所有门店");
  await tap("显示所有城市");
  await shows("门店5");
  // Takes back the five stores first, so that the failure is the only thing bent on this path.
  straighten();
  bend({ path, status: 500 });
  await tap("城市9");
  expect(await told()).toBe("数据出错了");
  await shows("已选择：城市9", "加载出错");
  expect(text()).not.toContain("该城市没有商家");
  // With the failure gone the service answers again, and it has no store for the made-up city.
  // Only then may the page say so.
  straighten();
  await tap("加载出错，点击重试");
  await shows("该城市没有商家");
});
