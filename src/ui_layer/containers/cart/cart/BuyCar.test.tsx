/*
 * Plays through the cart scene: a guest's view, failed loads, ticks, quantities, deletion and the
 * move to the favourites. openCart signs in a demo user and waits until two goods are checked, the
 * start from which the later counts follow. The tests then bend or hold single requests and look
 * at the screen, the store, the route or the bodies sent. Quick taps are allowed before each test
 * because the taps here come in close succession.
 */
import { back, openScene } from "@globals";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { pass, stopTimers } from "@test/time";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";

const PERFUME = "车载香薰 木质淡香";

async function openCart() {
  signInDemoUser();
  const screen = await drawScene("BuyCar", { needBack: true });
  await screen.shows("结算(2)");
  return screen;
}

beforeEach(() => void allowQuickTaps());
afterEach(() => vi.restoreAllMocks());

it("is empty for a guest, without asking, and full once he has signed in", async () => {
  // Watching starts before the scene is drawn, so that its first requests are seen too.
  const sent = watchRequests();
  const screen = await drawScene("BuyCar");
  await screen.shows("购物车空空如也~", "为您推荐");
  expect(sent.filter(({ url }) => url.includes("cart-mapi"))).toEqual([]);
  await settle(signInDemoUser);
  await screen.shows("¥ 327.00", "库存剩余4件", "加油漏斗", "失效商品1件");
});

// The second answer arrives as a success, but its merchant list is an object and not an array; it
// has to count as a failure as well.
it.each([{ status: 500, times: 2 }, { data: { cartTmerchantList: {} } }])(
  "takes %o for a failed load, not an empty cart",
  async (answer) => {
    signInDemoUser();
    // The spread comes last, so the first row's times: 2 replaces the 1 given here. Once the bent
    // answers are used up, the reload gets the ordinary cart.
    bend({ path: "cartInfoView", times: 1, ...answer });
    const screen = await drawScene("BuyCar");
    await screen.shows("加载失败");
    expect(screen.text()).not.toContain("空空如也");
    await screen.tap("重新加载");
    await screen.shows("结算(2)");
  },
);

it("checks all, then none, and settles only what has a checked line", async () => {
  const screen = await openCart();
  await screen.tap("全选");
  await screen.shows("结算(4)");
  await screen.tap("全选");
  await screen.shows("结算(0)");
  await screen.tap("结算(0)");
  await screen.shows("请至少选择一项");
  await screen.tap("确定");
  await screen.tap("选择天河车品生活馆");
  await screen.shows("结算(1)", "¥ 59.00");
  await screen.tap("结算(1)");
  // The settlement scene has to get the cart as the store holds it, not just the checked line.
  const data = screen.store.getState().buycar.data;
  expect(router.shown).toMatchObject({
    key: "RealgoodsSettlement",
    params: { data, count: 1, shoppingType: 1 },
  });
});

it("takes a refused quantity back and says why, also when the cart can't be loaded again", async () => {
  const screen = await openCart();
  const release = hold({ path: "update/quantity", refuse: refuse("CART0001", "每人限购一件") });
  // With the reload failing too, the old quantity can't come from a fresh cart; it has to be put
  // back from what was known before.
  bend({ path: "cartInfoView", status: 500 });
  await screen.tap("增加");
  // Price and quantity run together in the text: "¥ 59.00" followed by 2. The new quantity is
  // shown while the request is still held, and the refusal turns it back into 1.
  await screen.shows("¥ 59.002");
  await settle(release);
  await screen.shows("¥ 59.001", "每人限购一件");
});

it("is open to who comes anew, though a tick still hangs", async () => {
  const screen = await openCart();
  // This request never gets an answer, so the tick would stay pending when the scene is left.
  bend({ path: "updateStatus", silent: true });
  stopTimers();
  await screen.tap("选择天河车品生活馆");
  await settle(back);
  await settle(() => openScene("BuyCar", { needBack: true }));
  // Six seconds in all, passed in steps so that a timer started during one step can run out in a
  // later one.
  for (const ms of [500, 500, 4000, 500, 500]) await pass(ms);
  await screen.shows("结算(2)");
  expect(screen.store.getState().buycar).toMatchObject({ loading: false, postLoading: false });
});

it("tells a failed reload only when it is the shown page", async () => {
  const screen = await openCart();
  await screen.tap("结算(2)");
  await screen.shows("已选2张");
  // The callback is taken from what the cart handed to the settlement scene, and calling it
  // reloads the cart while that scene covers it.
  const { succFunc: reload } = await arrivalAt("RealgoodsSettlement");
  const release = hold({ path: "cartInfoView", refuse: refuse("9", "系统繁忙") });
  if (typeof reload !== "function") throw new Error("the cart hears of no order");
  reload();
  await settle(release);
  // Gives a message shown too early the time to appear; without the wait the next check could pass
  // for the wrong reason.
  await settle(() => new Promise((later) => setTimeout(later, 100)));
  expect(screen.text()).not.toContain("系统繁忙");
  await settle(back);
  await screen.shows("系统繁忙");
});

it("sends a typed quantity, but not 0", async () => {
  const screen = await openCart();
  const sent = watchRequests();
  for (const typed of ["0", "12"]) {
    await screen.tap("1");
    await screen.shows("*同一商品最多购买99件");
    await screen.type(typed);
    await screen.tap("确定");
  }
  // Two goods were checked at first, one on each line; one line going from 1 to 12 makes 12 + 1 =
  // 13. The 0 typed first sends nothing, as the single request below shows.
  await screen.shows("结算(13)");
  expect(
    sent.filter(({ url }) => url.includes("quantity")).map(({ body }) => JSON.parse(String(body))),
  ).toEqual([{ cartItemId: 3, platform: 2, quantity: 12, shoppingType: 1, cityName: "广州市" }]);
});

it("deletes the checked and the invalid lines, and the app's count follows", async () => {
  const counted = vi.fn();
  onTestFinished(events.on("YJ_CART_COUNT_CHANGED", counted));
  const screen = await openCart();
  await screen.tap("编辑");
  await screen.tap("删除");
  await screen.shows("确定删除吗？");
  await screen.tap("确定");
  await vi.waitFor(() => expect(counted).toHaveBeenLastCalledWith(2));
  await screen.tap("清除失效商品");
  await screen.tap("确定");
  // The perfume goes with the checked lines and the notice with the invalid ones, while the tyre,
  // which was not checked, has to stay.
  await vi.waitFor(() => expect(screen.text()).not.toMatch(/失效商品1件|香薰/));
  expect(screen.text()).toContain("静音舒适轮胎");
});

it("moves a line to the favourites once, and only when they have taken it", async () => {
  const screen = await openCart();
  // Looks the line up anew on each call, as it may have been redrawn, and holds the pointer down
  // on it until the menu opens.
  const move = async () => {
    const line = screen.place.querySelector(`[aria-label="${PERFUME}"]`);
    await settle(() =>
      line?.parentElement?.dispatchEvent(new PointerEvent("pointerdown", { bubbles: true })),
    );
    await screen.shows("移入收藏夹");
    await screen.tap("移入收藏夹");
  };
  bend({ path: "favorite-mapi/add", status: 500 });
  await move();
  await screen.shows("移入收藏夹失败", PERFUME);

  straighten();
  const sent = watchRequests();
  // Held so that the second move starts while the first is unanswered; only one request may go
  // out.
  const release = hold({ path: "favorite-mapi/add" });
  await move();
  await move();
  release();
  await screen.shows("结算(1)");
  expect(sent.filter(({ url }) => url.includes("favorite-mapi/add"))).toHaveLength(1);
  const favorite = JSON.parse(String(sent.find(({ url }) => url.includes("favorite"))?.body));
  expect(favorite).toMatchObject({ itemType: 201, itemId: 90006, channel: "LIFE" });
  // The snapshot is JSON text inside the JSON body, hence the second parse.
  expect(JSON.parse(favorite.itemSnapshot)).toMatchObject({ goodsId: 80006, merchantId: 12, fixPrice: 59 });
});
