/*
 * Checks which requests the coin page sends after a recharge, and what a row shows when its type
 * or countType is unusual. The page is drawn and left to load first; from then on the requests are
 * recorded and compared step by step.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { draw, settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";
import { CoinRow } from "./CoinRow";
import YJCoinManager from "./YJCoinManager";

it("reads the balance again after a recharge", async () => {
  router.start([
    ["MainScreen", vi.fn()],
    ["MyRecharge", vi.fn()],
  ]);
  signInDemoUser();
  const { text, place } = await draw(<YJCoinManager />);
  await vi.waitFor(async () => {
    await settle();
    expect(text()).toMatch(/286个 充值收支明细消费20.*- 12充值营销\(充返\)/);
  });
  const buttons = [...place.querySelectorAll<HTMLElement>("[role=button]")];
  await settle(() => buttons.find(({ textContent }) => textContent === "充值")?.click());
  // Recording starts only now, so that the requests of the first load are not among those compared
  // below.
  const sent = watchRequests();
  const { paySuccessFun } = router.shown?.params ?? {};
  await settle(() => typeof paySuccessFun === "function" && paySuccessFun());
  // Reading empties the record, so each look holds only what was sent since the look before.
  const asked = () => sent.splice(0).map(({ url }) => url.split("yjcoin-mapi/")[1]);
  await vi.waitFor(() => expect(asked()).toEqual(["balance"]));
  // The service has credited it.
  const order = { targetId: "1", fee: 10, type: 15 };
  // The event reloads the list, and its first page asks for the balance before the rows: hence two
  // requests in this order.
  await settle(() => events.emit("YJ_ORDER_CONFIRM_CONPLETE", { order, payStatus: true }));
  await vi.waitFor(() => expect(asked()).toEqual(["balance", "balance/history?pageNo=1&pageSize=20"]));
});

it.each([
  [{ tradeType: 102, amount: 8, countType: 1 }, "退还今天+ 8"],
  [{ tradeType: 7, amount: 8, countType: 0 }, "今天- 8"],
  [{ tradeType: 301, amount: 8 }, "消费今天"],
])("%o", async (transaction, shown) => {
  const { text } = await draw(<CoinRow {...transaction} tradeTime="今天" />);
  expect(text()).toBe(shown);
});
