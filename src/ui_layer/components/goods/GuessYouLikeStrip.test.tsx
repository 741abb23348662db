/*
 * Checks the strip as a user meets it: which car it leaves out, that it draws nothing without
 * items, and how its cart button treats a guest and a user. `bend` must set the answer before the
 * strip is drawn, since the strip sends its request by itself.
 */
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { createAppStore } from "@store/createAppStore";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { GuessYouLikeStrip, type GuessYouLikeStripProps } from "./GuessYouLikeStrip";

const strip = (props: GuessYouLikeStripProps) =>
  draw(
    <Provider store={createAppStore({})}>
      <GuessYouLikeStrip {...props} />
    </Provider>,
  );

beforeEach(() => {
  router.start(["MainScreen", "UserLogin"].map((key) => [key, vi.fn()]));
});

// The page's own car is 42, given as text while the jump holds a number, so only car 43 may be
// left. 120000 yuan reads 12.00万 at position 6, while 5000 stays as it is at position 7.
it.each([
  [6, "goodsId", 120_000, "猜您喜欢另一辆¥12.00万一口价"],
  [7, "productId", 5000, "猜您喜欢另一辆平均节省 ¥ 5000"],
])("position %i recommends other cars than the page's own", async (typeCode, idField, price, shown) => {
  const car = (text: string, id: number) => ({ text, price, jump: { [idField]: id } });
  bend({ path: "index-recommand", data: [car("这一辆", 42), car("另一辆", 43)] });
  const screen = await strip({ typeCode, id: "42" });
  await screen.shows("另一辆");
  expect(screen.text()).toBe(shown);
});

it.each([{ data: [] }, { status: 500 }])("draws nothing after %o", async (answer) => {
  const sent = watchRequests();
  bend({ path: "index-recommand", ...answer });
  const screen = await strip({});
  // Without a `typeCode` the strip asks for the cart's position. The wait matters: an empty screen
  // before the request was sent would prove nothing.
  await vi.waitFor(() =>
    expect(decodeURI(sent[0]?.url ?? "")).toMatch(/\?typeCode=MA-GWC-01&cityName=广州市$/),
  );
  await settle();
  expect(screen.text()).toBe("");
});

it("puts goods into the cart of a user, and leads a guest to sign in", async () => {
  const guard = allowQuickTaps();
  const onPress = vi.fn();
  const screen = await strip({ onPress });
  await screen.shows("为您推荐");
  // Watched only from here, so that the strip's own request is not in the list.
  const sent = watchRequests();
  await screen.tap("加入购物车");
  expect([router.shown?.key, sent, onPress.mock.calls]).toEqual(["UserLogin", [], []]);

  signInDemoUser();
  await screen.tap("加入购物车");
  // The third argument is the tapped item, whose `jump` tells what the request must hold.
  const { jump } = onPress.mock.calls[0]?.[2] ?? {};
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(JSON.parse(String(sent[0]?.body))).toMatchObject({
    addItems: [{ itemType: 4, skuId: jump.skuId, merchantId: jump.merchantId, quantity: 1 }],
    shoppingType: 1,
  });
  guard.mockRestore();
});
