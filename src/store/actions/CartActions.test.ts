/*
 * Sends the cart's actions to a simulated service and checks what comes of them in the store, in
 * the global cartNum and in the callbacks or the message on the screen. Before each test a demo
 * user signs in and a new store loads the cart. Within a test, bend makes the service refuse or
 * fail, and hold delays its answer. The count lives outside the store: a listener on
 * YJ_CART_COUNT_CHANGED writes it to cartNum.
 */
import { cartNum, setCartNum, setCurrentCityName } from "@globals";
import { events } from "@platform/events";
import { RootLayer } from "@platform/overlay/rootLayer";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { createElement } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type AppStore, createAppStore } from "../createAppStore";
import {
  AddBuyCar,
  AddBuyCarAgain,
  changeCount,
  changeStatus,
  delItem,
  fetchBuyCar,
  getCartCount,
} from "./CartActions";

let store: AppStore;
/**
 * The spy calls through to setCartNum, so an event both updates cartNum and is recorded. It is
 * registered once for the whole file.
 */
const counted = vi.fn(setCartNum);
events.on("YJ_CART_COUNT_CHANGED", counted);

const lines = () =>
  store.getState().buycar.data.cartTmerchantList?.flatMap((group) => group.cartItemRecordList ?? []);
const lineOf = (skuId: number) => lines()?.find((line) => line.skuId === skuId);
/** A good code doesn't make it a cart. */
const soldOut = refuse("0000", "商品库存不足");
const perfume = { itemType: 4, skuId: 90006, merchantId: 12, quantity: 2 };

// The order matters: the cart is loaded for the signed-in user, and loading may tell a count of
// its own, so cartNum and the spy's calls are reset after it.
beforeEach(async () => {
  signInDemoUser();
  store = createAppStore({});
  await store.dispatch(fetchBuyCar());
  setCartNum(0);
  counted.mockClear();
});
afterEach(() => vi.useRealTimers());

test("adding puts the service's cart into the store, and tells the new count and the user", async () => {
  const screen = await draw(createElement(RootLayer));
  await settle(() => store.dispatch(AddBuyCar({ addItems: [perfume] })));
  // Two were sent and three are there: the line comes from the service's cart, not from the
  // request.
  expect(lineOf(90006)?.quantity).toBe(3);
  expect(cartNum).toBe(6);
  expect(screen.text()).toBe("添加购物车成功！");

  // The refusal meets all three requests below, and the line stays at 3. AddBuyCar shows the
  // service's own message, AddBuyCarAgain a fixed one.
  bend({ path: "addCar", refuse: soldOut });
  await settle(() => store.dispatch(AddBuyCar({ addItems: [perfume] })));
  expect(screen.text()).toBe("商品库存不足");
  await settle(() => store.dispatch(AddBuyCarAgain({ addItems: [perfume] })));
  expect(screen.text()).toBe("添加购物车失败！");
  const [onSuccess, onFailure] = [vi.fn(), vi.fn()];
  await store.dispatch(AddBuyCar({ addItems: [perfume] }, 1, onSuccess, onFailure));
  expect(onFailure).toHaveBeenCalledWith({ ...soldOut, data: undefined });
  expect(onSuccess).not.toHaveBeenCalled();
  expect(lineOf(90006)?.quantity).toBe(3);
  await screen.close();
});

test("goods bought at once leave the cart and its count alone", async () => {
  const [cart, onSuccess] = [lines(), vi.fn()];
  await store.dispatch(AddBuyCar({ addItems: [perfume] }, 6, onSuccess));
  // The answer counts only the two perfumes just bought, so telling it as the cart's count would
  // be wrong.
  expect(onSuccess.mock.lastCall?.[0].data.count).toBe(2);
  expect(lines()).toEqual(cart);
  expect(counted).not.toHaveBeenCalled();
});

test("every request names the shopping type and the city of its moment", async () => {
  const sent = watchRequests();
  // Created before the city changes but dispatched after, so the body proves that the city is read
  // on dispatch.
  const request = AddBuyCarAgain({ addItems: [perfume] }, 6, vi.fn());
  setCurrentCityName("深圳市");
  await store.dispatch(request);
  await store.dispatch(fetchBuyCar());
  setCurrentCityName("广州市");
  expect(JSON.parse(String(sent[0]?.body))).toEqual({
    list: [{ addItems: [perfume], shoppingType: 6, cityName: "深圳市" }],
  });
  expect(new URL(sent[1]?.url ?? "").search).toBe(`?cityName=${encodeURIComponent("深圳市")}&shoppingType=1`);
});

test("fast taps end on the last quantity, though the first answer comes last", async () => {
  const release = hold({ path: "quantity", actsFirst: true, times: 1 });
  const change = (quantity: number) => store.dispatch(changeCount({ cartItemId: 1, quantity }));
  const first = change(2);
  await settle();
  const second = change(3);
  await settle();
  // Only the first answer was held. It arrives now, after the change to 3 was sent, and its 2 must
  // not replace the 3.
  release();
  await Promise.all([first, second]);
  expect(lineOf(90001)?.quantity).toBe(3);
});

test("a refused tick goes back to what the service holds", async () => {
  bend({ path: "updateStatus", refuse: soldOut });
  const [onDone, onRefused] = [vi.fn(), vi.fn()];
  const body = { cartItemId: "2", isChecked: true, platform: 2 as const };
  const answered = store.dispatch(changeStatus(body, { 2: true }, true, onDone, undefined, onRefused));
  // The tick shows before the service has answered.
  expect(lineOf(90004)?.isChecked).toBe(true);
  await answered;
  expect(onRefused).toHaveBeenCalledOnce();
  expect(onDone).not.toHaveBeenCalled();
  // The dispatch settles with the refusal; the old tick and the single onDone call come later, so
  // both are waited for.
  await vi.waitFor(() => expect(lineOf(90004)?.isChecked).toBe(false));
  await vi.waitFor(() => expect(onDone).toHaveBeenCalledOnce());
});

test("deleting tells how it went", async () => {
  const [onAnswer, onFailure] = [vi.fn(), vi.fn()];
  await store.dispatch(delItem({ cartItemId: "1,2", platform: 2 }, onAnswer, onFailure));
  expect(lines()?.map(({ cartItemId }) => cartItemId)).toEqual([3]);
  expect(onFailure).not.toHaveBeenCalled();
  bend({ path: "delete", status: 500 });
  await store.dispatch(delItem({ cartItemId: "3", platform: 2 }, onAnswer, onFailure));
  // Two deletions, two calls: onAnswer also hears of the failed one, beside onFailure.
  expect(onAnswer).toHaveBeenCalledTimes(2);
  expect(onFailure).toHaveBeenCalledOnce();
});

test("a count is told only when it is whole and new", () => {
  const group = (...quantities: (number | string)[]) => ({
    merchantId: 1,
    merchantName: "",
    cartItemRecordList: quantities.map((quantity) => ({ quantity })),
  });
  const count = (...cartTmerchantList: object[]) =>
    getCartCount({ cartTmerchantList } as Parameters<typeof getCartCount>[0]);
  setCartNum(6);
  // Quantities may be text: "2", 1 and 3 add up to 6, which cartNum already holds, so nothing is
  // told.
  expect(count(group("2", 1), group(3))).toBe(6);
  // A group without its lines makes the count incomplete: 2 is returned but not told, though it
  // differs from 6.
  expect(count(group(2), {})).toBe(2);
  expect(getCartCount({})).toBe(0);
  expect(counted).not.toHaveBeenCalled();
  // An empty list, unlike the missing one above, is a whole cart: its 0 is told.
  expect(count()).toBe(0);
  expect(counted).toHaveBeenCalledWith(0);
});
