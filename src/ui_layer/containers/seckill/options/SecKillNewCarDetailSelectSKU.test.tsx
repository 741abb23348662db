/*
 * Checks the choice of city, store and way to pay, once for a sale named by a link and once for
 * the sample that is shown when no ids are given. The store lists come from bent answers, and the
 * router's push and the callback show what the page hands on.
 */
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { salesOf } from "@service/data/carSales/offersOnSale";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";

const STORES = [1, 2, 3, 4, 5].map((id) => ({ id, name: `第${id}店`, address: { address: `${id}号` } }));
/**
 * The ids lead to a sale the service knows, but the name and price are false. If 假车 appeared on
 * the page, the link's own data would have been used.
 */
const goodsSku = { applyId: 10_300_100, goodsSkuId: 46_010_101, name: "假车", seckillPrice: 1 };

beforeEach(() => {
  signInDemoUser();
  allowQuickTaps();
});

it("orders the service's offer, not the link's, from the chosen store", async () => {
  const { price = 0, deposit = 0 } = salesOf("flash")[3] ?? {};
  bend({ path: "buycarMerchant", data: STORES });
  const callback = vi.fn();
  const { tap, shows, place } = await drawScene("SecKillNewCarDetailSelectSKU", {
    data: { activity: { goodsSku } },
    callback,
  });
  await shows("显示所有门店");
  expect(place.textContent).not.toMatch(/假车|第5店/);
  for (const text of ["显示所有门店", "第5店", "分期"]) await tap(text);
  const push = vi.spyOn(router, "push");
  await tap(`立即抢购 ￥${deposit}`);
  // The rest to pay is the price less the deposit: 1000 with a deposit of 100 leaves 900.
  const prices = { totalPrice: price, orderPrice: deposit, endPrice: price - deposit };
  const orderData = { type: 1, ...prices, buyTpye: 1, addressObj: { id: 5 } };
  expect(push.mock.calls[0]).toMatchObject(["BookOrder", { orderData }]);
  await settle(() => router.popTo("Opener"));
  // The choice is heard when the page closes, and the outer list with its single entry also
  // requires that it is heard only once.
  await vi.waitFor(() => expect(callback.mock.calls).toMatchObject([[{ isLoan: 1, addressObj: { id: 5 } }]]));
});

it("the sample can't be ordered, and a city whose stores failed has none", async () => {
  // The first request gets the five stores and the following ones fail with status 500, so the tap
  // on a city below runs into the failure.
  bend({ path: "buycarMerchant", data: STORES, times: 1 }, { path: "buycarMerchant", status: 500 });
  const { tap, shows, place } = await drawScene("SecKillNewCarDetailSelectSKU");
  await shows("第1店");
  await tap("立即抢购 ￥999");
  await shows("该商品信息异常");
  await settle(() => place.querySelector<HTMLElement>("[role=radio]")?.click());
  await shows("无法获取门店列表");
  await tap("立即抢购 ￥999");
  await shows("没有可选的门店地址");
});
