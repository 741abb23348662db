/*
 * Draws the older user centre over a fresh store and checks what a signed-in user sees, where the
 * card links lead and what is sent to the cart. Tests open the screen through one helper, which
 * also leaves its closing function for the clean-up. The card tests sign in and bend the service's
 * answer before opening; the cart test opens signed out and signs in midway.
 */
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import UserCenter from "./UserCenter";

/**
 * Starts as a no-op so that the clean-up can run even when the first test fails before its screen
 * is drawn.
 */
let close = async () => {};

async function open() {
  const store = createAppStore({});
  const view = await drawScreen(
    <Provider store={store}>
      <UserCenter />
    </Provider>,
  );
  close = view.close;
  return view;
}

beforeEach(() => {
  // Mock loaders are enough here, since the tests read only the key of the scene that is shown.
  router.start(["MainScreen", "UserLogin", "HistoryCardList"].map((key) => [key, vi.fn()]));
  // A sign-in from the test before would otherwise carry over, and the cart test has to start
  // signed out.
  SessionStore.clearLoginInfo();
});
afterEach(() => close());

it("shows all of the user, though his tab was never opened", async () => {
  signInDemoUser();
  const { shows } = await open();
  await shows("云车主VIP8优惠券286vu币14收藏夹0浏览历史", "驰岳X512600km", "您有 2张可用保养卡");
});

// Both values must give the same block, because the card block takes a null count as 0.
it.each([0, null])("offers a new card when %s of the old ones can be used", async (count) => {
  signInDemoUser();
  bend({ path: "myAnnualcard-mapi/entry", data: { hasCard: true, count } });
  const { shows, tap } = await open();
  await shows("再次购买>");
  await tap("我的保养卡");
  expect(router.shown?.key).toBe("MainScreen");
  await tap("您的保养卡已全部过期");
  expect(router.shown?.key).toBe("HistoryCardList");
});

it("puts goods into the cart once for two quick taps, and only what can be bought", async () => {
  const items = [
    { text: "整价", ecPrice: 35, jump: { skuId: 90001, merchantId: 11 } },
    { text: "零价", ecPrice: 35.5 },
    { text: "一元", ecPrice: 1 },
    { text: "无价" },
  ];
  bend({ path: "getAdvPositionInfoNew", data: { "MA-YHZ-01": { items } } });
  const { shows, place } = await open();
  await shows(
    "登录 / 注册-优惠券-vu币-收藏夹-浏览历史添加您的爱车vu年卡499",
    "整价¥35.00 零价¥35.5 一元¥1 无价¥",
  );

  const now = allowQuickTaps();
  // Looks the button up at each call, so a redraw in between leaves no stale element. The optional
  // click lets an index without a button pass quietly.
  const buy = (index: number) =>
    settle(() => place.querySelectorAll<HTMLElement>("[aria-label=加入购物车]")[index]?.click());
  // Nobody is signed in yet, so this tap must lead to the login scene.
  await buy(0);
  expect(router.shown?.key).toBe("UserLogin");

  signInDemoUser();
  const sent = watchRequests();
  // The second item has no jump and so no skuId; tapping it must send nothing.
  await buy(1);
  // Taps are timed for real again from here on, so the second of the next two comes too soon to
  // count.
  now.mockRestore();
  await buy(0);
  await buy(0);
  await shows("添加购物车成功！");
  const added = sent.filter(({ url }) => url.includes("cart-mapi/addCar"));
  expect(added.map(({ body }) => JSON.parse(String(body)).addItems)).toEqual([
    [{ itemType: 4, skuId: 90001, merchantId: 11, quantity: 1 }],
  ]);
});
