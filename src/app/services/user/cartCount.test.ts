/*
 * Checks that cartNum still includes two goods added through the store when a count requested
 * before them is answered only afterwards.
 */
import { cartNum, setCartNum } from "@globals";
import { events } from "@platform/events";
import { hold } from "@service/control";
import { AddBuyCar } from "@store/actions/CartActions";
import { createAppStore } from "@store/createAppStore";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished, vi } from "vitest";
import { announceCartCount } from "./cartCount";

it("counts goods that are put into the cart while an older count is on its way", async () => {
  signInDemoUser();
  onTestFinished(events.on("YJ_CART_COUNT_CHANGED", setCartNum));
  await announceCartCount();
  const before = cartNum;
  const release = hold({ path: "cartCount", data: before, times: 1 });
  const sent = watchRequests();
  const late = announceCartCount();
  // announceCartCount awaits restoreUser before it asks, so the test waits for the request;
  // otherwise the goods could be added before the older count is on its way.
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  const perfume = { itemType: 4, skuId: 90006, merchantId: 12, quantity: 2 };
  await createAppStore({}).dispatch(AddBuyCar({ addItems: [perfume] }));
  release();
  await late;
  expect(cartNum).toBe(before + 2);
});
