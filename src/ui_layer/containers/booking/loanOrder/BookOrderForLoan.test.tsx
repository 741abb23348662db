/*
 * Drives the loan booking through its visible texts while the service's answers are held back,
 * bent or failed. What counts is the order that is posted, or that none is, so the requests are
 * watched from before the scene is drawn.
 */
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold, straighten } from "@service/control";
import { DEMO_LOAN } from "@service/data/loans/loans";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { registerCompany } from "@test/features/booking";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

const FIRST_PAIR = "外观颜色:远山蓝 内饰颜色:深空黑";

/**
 * The user is signed in before drawing because the application is loaded for a user. orders reads
 * the bodies at the time of the call, so it has to be called after the tap under test.
 */
async function open(applyId = DEMO_LOAN) {
  signInDemoUser();
  const sent = watchRequests();
  return { ...(await drawScene("BookOrderForLoan", { applyId })), orders: () => bodiesTo(sent, "/submit") };
}

it("books the chosen pair with its own deposit, whichever deposit comes last", async () => {
  // Holds only the first pair's deposit, with a wrong amount of 1. It is released after the second
  // pair has got its 999, and must not replace it.
  const release = hold({ path: "getPayPrice", data: 1, times: 1 });
  const scene = await open();
  const { tap, shows, told, orders } = scene;
  await shows(FIRST_PAIR, "分期：首付30% 3年还清", "davo广州交付中心");
  await tap(FIRST_PAIR);
  await tap("珍珠白");
  await tap("米驼色");
  // This pair has no SKU: it is told at once on the tap and again on confirming, and the sheet
  // stays open for another choice.
  expect(await told()).toBe("没有库存");
  await tap("确定");
  expect(await told()).toBe("没有库存");
  await tap("曜石黑");
  await tap("确定");
  await shows("外观颜色:曜石黑 内饰颜色:米驼色", "定金:￥999");
  await settle(release);

  await registerCompany(scene);
  await tap("提交订单");
  await vi.waitFor(() => expect(router.stack).toMatchObject([{}, { params: { order: { fee: "999.00" } } }]));
  expect(orders()).toMatchObject([
    {
      goodsSkuId: 36_020_206,
      amount: 999,
      merchantId: 1,
      isLoan: true,
      loanModel: { loanApplyNum: DEMO_LOAN },
    },
  ]);
});

it("keeps the chosen pair for a user who signs in again", async () => {
  const { tap, shows } = await open();
  await shows(FIRST_PAIR);
  for (const text of [FIRST_PAIR, "曜石黑", "米驼色", "确定"]) await tap(text);
  // With the colours held, the new sign-in is handled first and their answer arrives afterwards,
  // which is when the chosen pair could be lost.
  const colors = hold({ path: "getColor" });
  await settle(() => events.emit("userChanged", { signedIn: true }));
  await settle(colors);
  await shows("外观颜色:曜石黑 内饰颜色:米驼色", "定金:￥999");
});

it("names the first SKU's own colours, and confirms them untouched", async () => {
  const [red, grey, black] = ["红", "灰", "黑"].map((displayName, id) => ({ id, displayName }));
  // The only SKU is grey, the second exterior in the list. Taking the first entry of each list
  // would name red, a colour not sold with it.
  const colorModels = [{ goodsSkuId: 36_020_203, specificationMap: { a: grey, b: black } }];
  bend({ path: "getColor", data: { outer: [{ a: red }, { a: grey }], inner: [{ b: black }], colorModels } });
  const { tap, shows, text } = await open();
  await shows("外观颜色:灰 内饰颜色:黑");
  await tap("外观颜色:灰 内饰颜色:黑");
  await shows("已选择：灰");
  await tap("确定");
  expect(text()).not.toContain("没有库存");
});

// In each case one request fails while the page opens and the service is well again before the
// order is submitted. That tap must only repeat the failed request, not post an order.
it.each([
  ["getPayPrice", FIRST_PAIR],
  ["getColor", "外观颜色: 内饰颜色:"],
  ["buycarMerchant", FIRST_PAIR],
])("posts nothing without the answer of %s, and asks for it again", async (path, colors) => {
  bend({ path, status: 500 });
  const scene = await open();
  await scene.shows(colors);
  await registerCompany(scene);
  straighten();
  await scene.tap("提交订单");
  await scene.shows("网络异常", "定金:￥999", "davo广州交付中心");
  expect(scene.orders()).toEqual([]);
});

it("books no car that is sold in no colour", async () => {
  // The answer does arrive but is empty, so the user hears of missing stock and not of a network
  // error.
  bend({ path: "getColor", data: { outer: [], inner: [], colorModels: [] } });
  const scene = await open();
  await registerCompany(scene);
  await scene.tap("提交订单");
  expect([await scene.told(), scene.orders()]).toEqual(["没有库存", []]);
});

it("tells of an application that can't be had", async () => {
  expect(await (await open(1)).told()).toBe("错误");
});
