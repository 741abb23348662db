/*
 * Drives the painting page and its panel picker as a user would, against the simulated service,
 * and checks both the screen and the requests sent. The open helper signs in or out, starts
 * recording requests, draws the page and returns the screen with helpers bound to it. Those
 * helpers wait for the reload that a choice causes, so the tests can read prices straight after
 * them. Refusals and delays are switched on in a test at the point where they matter.
 */
import { back } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { carsOf } from "@service/data/users/garages";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { bodiesTo, watchRequests } from "@test/requests";
import { demoUser, signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, test, vi } from "vitest";
import { NOT_SOLD } from "./panels";

const INDEX = "/life-main-mapp/spray-mapi/indexNew";
const [OWN, DEALER, QUICK] = ["davo养车（天河店）", "驰安汽车服务中心（天河店）", "车小匠快修快保（天河店）"];

beforeEach(() => void allowQuickTaps());

async function open({ guest = false } = {}) {
  if (guest) SessionStore.clearLoginInfo();
  else signInDemoUser();
  // Recording starts before the page is drawn, so that its first load is among the requests
  // counted later.
  const sent = watchRequests();
  const screen = await drawScene("PrintDetail");
  const rest = () => vi.waitFor(() => expect(screen.place.querySelector("[role=progressbar]")).toBeNull());
  // The query strings of the price requests so far, oldest first, decoded so that city names can
  // be compared as text. Read afresh at each call.
  const loads = () =>
    sent.filter(({ url }) => url.includes(INDEX)).map(({ url }) => decodeURI(url.split("?")[1] ?? ""));
  if (!guest) await screen.shows(OWN);
  return {
    ...screen,
    loads,
    rest,
    carts: () => bodiesTo(sent, "addCar"),
    // Colours are radios as well and stand above the stores, so the last checked radio on the page
    // is the store.
    marked: () => [...screen.place.querySelectorAll("[role=radio][aria-checked=true]")].at(-1)?.textContent,
    /** Taps panels on one view, and leaves the picker without confirming. */
    async choose(view: string, ...panels: string[]) {
      // The page reloads half a second after the picker hands back its list. Waiting for exactly
      // one more request than before keeps the next step from reading old prices.
      const before = loads().length;
      await screen.tap(view);
      await screen.shows("确定");
      for (const panel of panels) await tapPanel(panel);
      await settle(back);
      await vi.waitFor(() => expect(loads()).toHaveLength(before + 1));
      await rest();
    },
    /** Answers for the picker that a tap opens. */
    async pick(button: string, key: string, ...picked: unknown[]) {
      // The answer is given straight to the function in the shown scene's params, which goes by
      // callBack for some scenes and callback for others. The scene is then left by the back
      // button, as it hasn't closed itself.
      await screen.tap(button);
      await arrivalAt(key);
      const { callBack, callback = callBack } = router.shown?.params ?? {};
      await settle(() => typeof callback === "function" && void callback(...picked));
      await settle(back);
    },
  };
}

/**
 * Clicks the first path with this label. When there is none nothing happens, and the expectation
 * after it has to notice.
 */
const tapPanel = (name: string) =>
  settle(() =>
    document
      .querySelector(`path[aria-label=${name}]`)
      ?.dispatchEvent(new MouseEvent("click", { bubbles: true })),
  );

test("the chosen panels are priced at every store and booked at the marked one, in the chosen colour", async () => {
  const screen = await open();
  await screen.tap("选时段");
  await screen.shows("请选择钣金部件位置");
  await screen.tap("选择喷漆颜色");
  const color = screen.place.querySelectorAll("[role=radio]")[1]?.textContent ?? "";
  await screen.tap(color);
  // The rear door is tapped twice and so drops out again, which leaves the front door and the
  // wing. At the first store they cost 360 + 320 = 680, at the dealer 450 + 400 = 850.
  await screen.choose("车身左侧", "左前门", "左后门", "左前翼子板", "左后门");
  await screen.shows("已选 2 个部位", "需支付： ￥680", `${DEALER}¥ 850`, `已选择:${color}`);

  await screen.tap(DEALER);
  await screen.shows("需支付： ￥850");
  expect(screen.loads().at(-1)).toBe(
    "cityName=广州市&merchantId=27846011&carModelId=30102&skuIds=108&skuIds=112",
  );
  // The answer to the first tap is held back while the second tap comes. One cart request at the
  // end proves that the page takes no second booking while one is under way.
  const release = hold({ path: "/life-main-mapp/cart-mapi/addCar" });
  await screen.tap("选时段");
  await screen.tap("选时段");
  release();
  // The cart lists the panels in the order they were tapped and by the sku ids of the marked
  // store, whereas the price request above names them by short ids in ascending order.
  const addItems = [2784601112, 2784601108].map((skuId) => ({
    itemType: 3,
    skuId,
    merchantId: 27846011,
    quantity: 1,
  }));
  expect(await arrivalAt("SelectTime")).toMatchObject({
    carName: "驰岳X5 2025款 2.0T 豪华型",
    colorName: color,
    carInfo: { carModelId: 30102 },
  });
  expect(screen.carts()).toEqual([{ shoppingType: 3, cityName: "广州市", carModelId: 30102, addItems }]);
});

test("a store that lacks a chosen panel takes no booking, and the totals are whole again at the next", async () => {
  const screen = await open();
  await screen.choose("车身顶部", "车顶", "引擎盖");
  await screen.tap(QUICK);
  // Just what this store sells of the two panels; at the store that has both they cost 1080.
  await screen.shows("需支付： ￥468");
  await screen.tap("选时段");
  await screen.shows(NOT_SOLD);
  expect(screen.carts()).toEqual([]);

  await screen.tap(OWN);
  await screen.shows(`${OWN}¥ 1080`, "需支付： ￥1080");
});

test("the whole car costs the store's price for it, or what its panels cost", async () => {
  const screen = await open();
  await screen.tap("全车翻新");
  // This store has a price of its own for the whole car. The next one has none, and its 7280 is
  // the sum of the panels.
  await screen.shows("已选 31 个部位", `${OWN}¥ 4980`, "需支付： ￥4980.00");
  await screen.tap("davo养车（越秀店）");
  await screen.shows("davo养车（越秀店）¥ 7280", "需支付： ￥7280");
  await screen.tap("全车翻新");
  await screen.shows("请选择部位", "需支付： ￥0");
});

test("a failed load brings store and city back; a new city starts at its first store without panels", async () => {
  const screen = await open();
  await screen.choose("车身左侧", "左前门");
  await screen.tap(DEALER);
  await screen.shows("需支付： ￥450");

  // From here on each price request is refused until straighten is called, so both the change of
  // store and the change of city below have to be undone.
  bend({ path: INDEX, refuse: refuse("9999", "系统繁忙") });
  await screen.tap(OWN);
  await screen.shows("系统繁忙");
  await screen.pick("广州市", "SelectCityV2", { name: "深圳市" });
  // The new city is shown while its load runs, and the old one returns once that load is refused.
  await screen.shows("深圳市");
  await screen.shows("广州市", "需支付： ￥450");
  expect(screen.marked()).toContain(DEALER);

  straighten();
  await screen.pick("广州市", "SelectCityV2", { name: "深圳市" });
  await screen.shows("davo养车（南山店）¥ 0", "请选择部位");
  expect(screen.marked()).toContain("davo养车（南山店）");
});

test("a car that is added in the list of cars is saved, shown and priced", async () => {
  const screen = await open();
  await screen.pick("换车", "MyCarList", { id: 30401 });
  await screen.shows("北冕");
  expect(screen.store.getState().mycar.data.carModelId).toBe(30401);
});

test("a guest chooses for a model, and keeps all of it when he signs in", async () => {
  const screen = await open({ guest: true });
  await screen.rest();
  await screen.shows("请更换钣金喷漆车辆");
  await screen.pick("换车", "SelectBrands", { id: 30401 });
  await screen.shows("北冕");
  await screen.choose("车身左侧", "左前门");
  await screen.tap(DEALER);
  await screen.shows("需支付： ￥450");

  await settle(signInDemoUser);
  // Signing in loads the prices again, still for the dealer and the model that the guest picked.
  await vi.waitFor(() => expect(screen.loads().at(-1)).toContain("merchantId=27846011&carModelId=30401"));
  await screen.rest();
  await screen.shows("北冕", `${DEALER}¥ 450`, "需支付： ￥450");
  // The guest's model has joined the two cars that the account already had.
  expect(carsOf(demoUser()).map(({ carModelId }) => carModelId)).toEqual([30102, 30204, 30401]);
});

test("the picker tells a panel's price, refuses what isn't sold, and answers once", async () => {
  const callback = vi.fn();
  // Sold at a price of zero, which must count as sold. The roof, chosen beforehand, isn't in this
  // list and is kept all the same.
  const skus = [{ id: 1, skuNumber: "right_front_door", name: "右前门", ecPrice: "0.00" }];
  const screen = await drawScene("PrintCarThereView", {
    touchIndex: 2,
    touchCarPrintArr: ["car_roof"],
    skus,
    callback,
  });
  // The third view is the last, so there is an arrow back and none forward.
  expect(screen.place.querySelectorAll("[aria-label^=查看]")).toHaveLength(1);
  await tapPanel("右前门");
  await screen.shows("右前门 ￥0.00", "已选 2 个部位");
  await tapPanel("暂不支持的部位");
  await screen.shows(NOT_SOLD, "已选 2 个部位");
  await screen.tap("查看车身顶部");
  expect(screen.text()).not.toContain("右前门 ￥");

  await screen.tap("确定");
  // Confirming closes the scene as well, yet the callback has run a single time.
  expect(callback.mock.calls).toEqual([
    [{ touchCarPrintArr: ["car_roof", "right_front_door"], isFullPrint: false }],
  ]);
});
