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
  const sent = watchRequests();
  const { paySuccessFun } = router.shown?.params ?? {};
  await settle(() => typeof paySuccessFun === "function" && paySuccessFun());
  await vi.waitFor(() =>
    expect(sent.map(({ url }) => new URL(url).pathname)).toEqual(["/transaction-mapp/yjcoin-mapi/balance"]),
  );
});

it.each([
  [{ tradeType: 102, amount: 8, countType: 1 }, "退还今天+ 8"],
  [{ tradeType: 7, amount: 8, countType: 0 }, "今天- 8"],
  [{ tradeType: 301, amount: 8 }, "消费今天"],
])("%o", async (transaction, shown) => {
  const { text } = await draw(<CoinRow {...transaction} tradeTime="今天" />);
  expect(text()).toBe(shown);
});
