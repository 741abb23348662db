/*
 * Opens the model page against the demo service and checks what it shows, asks for and leads to as
 * the car, the city or the account changes. `open` draws the page and waits for a car; its `pick`
 * plays the part of a picker scene by calling the callback that the page handed over. Several
 * tests rest on timing, with an answer held back or requests watched from a chosen moment.
 */
import { cityKinds } from "@app/services/city/cities";
import { setNetConfigs } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it } from "vitest";

// The user, the service's settings and the new-car city are shared by the tests, and some of them
// change these. The city matters because offers and dealers depend on it: 一口价 is found in 广州市 but
// not in 西安市.
beforeEach(() => {
  SessionStore.clearLoginInfo();
  setNetConfigs({});
  cityKinds[1].hold({ id: 27846, name: "广州市" });
});

/**
 * Waits for a button that is drawn with a car, so the test of a car that can't be shown draws its
 * scene without this helper.
 */
async function open(params: Record<string, unknown>) {
  const page = await drawScene("CarModelDetailPage", params);
  await page.shows("更换车型");
  return {
    ...page,
    // Read at each call, because the set of tabs changes with the car.
    tabs: () => [...page.place.querySelectorAll("[role=tab]")].map((tab) => tab.textContent),
    /** Opens a picker, and answers in its place. */
    async pick(button: string, picked: object) {
      await page.tap(button);
      // Has to be read before the pop: afterwards `router.shown` is the model page again, whose
      // params hold no callback.
      const callback = router.shown?.params.callback;
      await settle(() => router.pop());
      await settle(() => typeof callback === "function" && callback(picked));
    },
  };
}

it("shows a guest a sold model as its product, and asks nothing that needs an account", async () => {
  const sent = watchRequests();
  // Both ids are given, and the page goes by the model's.
  const page = await open({ carModelId: "30101", spuId: 60201 });
  await page.shows(
    "驰岳X5 2025款 1.5T 舒适型",
    "指导价：16.98万",
    "距结束：",
    "￥15.78万",
    "月供3536*36期",
    "18张",
  );
  expect(page.tabs()).toEqual(["概要", "参数", "资讯", "经销商"]);
  expect(sent.filter(({ url }) => url.includes("favorite"))).toEqual([]);
  expect(router.shown?.key).toBe("CarModelDetailPage");
  await page.tap("客服");
  expect(router.shown?.key).toBe("UserLogin");
});

it("leaves nothing of a product behind when a model that isn't sold is picked", async () => {
  signInDemoUser();
  const page = await open({ spuId: 60102 });
  await page.shows("已收藏", "人已参团", "分期推荐");
  // Leaves the first tab, so that the check below means something: when four tabs become three,
  // the new car must start at its own first tab, 参数.
  await page.tap("经销商");
  await page.pick("更换车型", { id: 30107 });
  await page.shows("驰岳X5 2023款", "车身颜色");
  expect(page.text()).not.toMatch(/已收藏|人已参团|分期|一口价/);
  expect(page.tabs()).toEqual(["参数", "资讯", "经销商"]);
  expect(page.place.querySelector("[aria-selected=true]")?.textContent).toBe("参数");

  // Watching starts after the pick. This car has no product, so the favorite must carry the
  // model's id, 30107, and the type that goes with it.
  const sent = watchRequests();
  await page.tap("收藏");
  await page.shows("收藏成功");
  expect(bodiesTo(sent, "/add")).toMatchObject([{ itemType: "104", itemId: 30107, categoryId: 2 }]);
});

it("acts on the shown car until the next one is there, and only the last pick counts", async () => {
  const page = await open({ spuId: 60101 });
  // Keeps the first pick's car from arriving. The comparison must then take 30101, which is still
  // shown, and the late answer must not displace 30103, picked after it.
  const answer = hold({ path: "/product/60102" });
  await page.pick("更换车型", { id: 30102 });
  await page.tap("对比");
  expect(page.store.getState().carpk.data).toMatchObject([{ id: 30101, brandName: "驰岳", checked: true }]);
  await settle(() => router.pop());
  await page.pick("更换车型", { id: 30103 });
  await page.shows("指导价：22.08万");
  await settle(answer);
  expect(page.text()).toContain("指导价：22.08万");
});

it("follows another city with its offers and dealers, and keeps the car where it isn't offered", async () => {
  allowQuickTaps();
  const page = await open({ spuId: 60101 });
  await page.shows("一口价", "广州华盛驰岳");
  await page.pick("广州市", { id: 36505, name: "西安市" });
  await page.shows("西安华盛驰岳");
  expect(page.text()).not.toMatch(/一口价|广州华盛/);

  // The bar names the new city at once, while the car and its dealers stay those of the last city
  // where it was offered.
  await page.pick("西安市", { id: 38003, name: "拉萨市" });
  await page.shows("拉萨市");
  expect(page.text()).toContain("西安华盛驰岳");
});

// The two cases stop the offer at different points: without `oncePayment` the strip draws nothing,
// while the setting "1" makes the page drop the loan before the strip is reached.
it.each([
  [
    "lacks its monthly payment",
    () => bend({ path: "getProductLoan", data: { downPayment: 42280, period: 36 } }),
  ],
  ["is hidden by the service", () => setNetConfigs({ finance_visible: "1" })],
])("offers no loan that %s", async (_, arrange) => {
  arrange();
  expect((await open({ spuId: 60101 })).text()).not.toContain("分期推荐");
});

it("says why a car can't be shown, and shows no other in its place", async () => {
  const page = await drawScene("CarModelDetailPage", { spuId: 0 });
  await page.shows("该车型已下架", "重新加载");
});

it.each([
  ["限时抢购", 60101, "SecKillNewCarDetail", "驰岳X5 2025款 1.5T 舒适型"],
  ["一口价", 60101, "BuyItNowPage", "驰岳X5 2025款 1.5T 舒适型"],
  ["分期推荐", 60101, "CommonLoanPage", "驰岳X5 2025款 1.5T 舒适型"],
  ["团购", 60102, "GroupPurchaseDetail", "驰岳X5 2025款 2.0T 豪华型"],
])("leads from the row %s to the same car's offer", async (row, spuId, scene, car) => {
  const page = await open({ spuId });
  await page.tap(row);
  const { key = "", params } = router.shown ?? {};
  expect(key).toBe(scene);
  // Draws the opened scene with the very params that the row handed over. The right scene name
  // alone wouldn't prove that they lead to the same car.
  await (await drawScene(key, params)).shows(car);
});
