import { cartNum, setCartNum } from "@globals";
import { events } from "@platform/events";
import { hold } from "@service/control";
import { AddBuyCar } from "@store/actions/CartActions";
import { createAppStore } from "@store/createAppStore";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished } from "vitest";
import { announceCartCount } from "./cartCount";

it("counts goods that are put into the cart while an older count is on its way", async () => {
  signInDemoUser();
  onTestFinished(events.on("YJ_CART_COUNT_CHANGED", setCartNum));
  await announceCartCount();
  const before = cartNum;
  const release = hold({ path: "cartCount", data: before, times: 1 });
  const late = announceCartCount();
  const perfume = { itemType: 4, skuId: 90006, merchantId: 12, quantity: 2 };
  await createAppStore({}).dispatch(AddBuyCar({ addItems: [perfume] }));
  release();
  await late;
  expect(cartNum).toBe(before + 2);
});
