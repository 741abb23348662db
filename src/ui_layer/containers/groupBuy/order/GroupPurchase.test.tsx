/*
 * Drives the order form of a group buy from the drawn screen to the request it sends and the
 * cashier it opens. Each test opens the form with a draft made from one activity, acts by the
 * words on the page, and then looks at the router's stack and the bodies sent. The cases cover a
 * full order, a caller without a paySuccess, a guest, and two answers that leave the order
 * unconfirmed.
 */
import { askForGroupBuy } from "@components/groupBuy/activity";
import { groupDraftOf } from "@components/groupBuy/draft";
import { SessionStore } from "@network/SessionStore";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { refuse } from "@service/types";
import { settle } from "@test/draw";
import { drawScene } from "@test/drawScene";
import { registerCompany } from "@test/features/booking";
import { bodiesTo, watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { expect, it, vi } from "vitest";

const path = "groupbuy/submit";

/**
 * The draft is made as the city page makes it, with a store already picked. The watch starts after
 * the activity has been fetched, and `orders` gives only the bodies sent to the submit path.
 */
async function open(params = {}, signedIn = true) {
  if (signedIn) signInDemoUser();
  else SessionStore.clearLoginInfo();
  const carData = await askForGroupBuy({ activityApplyId: 20_000_100 });
  const data = {
    ...groupDraftOf(carData),
    cityID: 27_846,
    merchantShopId: 7,
    address: "旧街1号",
    isLorn: false,
  };
  const sent = watchRequests();
  const scene = await drawScene("GroupPurchase", { data, ...params });
  await registerCompany(scene);
  return { ...scene, data, orders: () => bodiesTo(sent, path) };
}

it("orders once, for any holder's name and at the picked store, and closes before the cashier opens", async () => {
  const paySuccess = vi.fn();
  const { tap, fill, shows, orders, data } = await open({ paySuccess });
  await fill({ 请输入公司名称: "远帆（广州）" });
  await tap("旧街1号");
  // The store list gets its callback through the scene's params, so the test can pick a store by
  // calling it after the pop.
  const { commitFun } = router.shown?.params ?? {};
  await settle(() => typeof commitFun === "function" && router.pop() && commitFun({ id: 8, name: "新店" }));
  await shows("提车地址新店");
  await tap("davo电子合同");
  expect(router.shown?.params).toMatchObject({ carInfo: { address: "新店" } });
  await settle(() => router.pop());

  // The answer is held back so that the second tap falls while the first order is still under way.
  // The single body found below shows that it sent nothing.
  const release = hold({ path });
  await tap("去支付");
  await tap("去支付");
  // With another page on top, the answer must not push the cashier over it. The cashier comes only
  // after that page is popped.
  await settle(() => router.push("MyInquiryListReact"));
  await settle(release);
  expect(router.shown?.key).toBe("MyInquiryListReact");
  await settle(() => router.pop());
  await shows("vu收银台");
  // Two entries mean that the order form has left the stack and the cashier took its place.
  expect(router.stack).toMatchObject([{}, { params: { order: { fee: `${data.deposit}.00`, type: "3" } } }]);
  expect(orders()).toMatchObject([
    { groupBuyApplyId: 20_000_100, merchantShopId: 8, receiverName: "远帆（广州）" },
  ]);
  // No loan number was given, so the key itself has to be absent, not just undefined.
  expect(orders()[0]).not.toHaveProperty("loanModel");

  const { callBack } = router.shown?.params ?? {};
  // The cashier reports an unpaid end first and then a paid one. Only the second may reach
  // paySuccess.
  for (const paid of [false, true]) if (typeof callBack === "function") callBack(paid);
  expect(paySuccess).toHaveBeenCalledOnce();
});

it("tells of a paid deposit itself where its caller has nothing to show", async () => {
  const { tap, shows } = await open();
  await tap("去支付");
  await shows("vu收银台");
  const { callBack } = router.shown?.params ?? {};
  await settle(() => typeof callBack === "function" && callBack(true));
  expect(document.body.textContent).toContain("恭喜您参团成功！");
});

// The first tap does nothing because the terms are unticked. The second leads to sign-in although
// the company name is empty, which shows that the form's checks haven't run yet.
it("sends nothing without the terms, and leads a guest to sign in before any check", async () => {
  const { tap, fill, orders } = await open({}, false);
  await fill({ 请输入公司名称: "" });
  await tap("同意交易条款");
  await tap("去支付");
  expect(router.shown?.key).toBe("GroupPurchase");
  await tap("同意交易条款");
  await tap("去支付");
  expect(router.shown?.key).toBe("UserLogin");
  expect(orders()).toEqual([]);
});

// The first answer is a refusal with its own words. The second succeeds but carries no data, so
// nothing says which order was made.
it.each([
  [{ refuse: refuse("9999", "系统繁忙") }, "系统繁忙"],
  [{ data: null }, "网络异常，暂时无法确认是否提交成功，请先到“我的”中查看订单"],
])("after %j tells %s, and may be sent again", async (answer, words) => {
  const { tap, told, orders } = await open({ loanApplyNum: 5 });
  bend({ path, ...answer });
  // Two rounds with the same message and two bodies show that the button is freed after each
  // failure.
  for (const _ of [1, 2]) {
    await tap("去支付");
    expect(await told()).toBe(words);
  }
  expect(orders()).toMatchObject([{ loanModel: { loanApplyNum: 5 } }, {}]);
});
