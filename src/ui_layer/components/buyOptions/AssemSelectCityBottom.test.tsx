/*
 * Draws the bar and the header and compares their whole text, so an extra or missing button fails
 * just as a wrong label does.
 */
import { setNetConfigs } from "@globals";
import { draw } from "@test/draw";
import { signInDemoUser } from "@test/signIn";
import { expect, it, onTestFinished } from "vitest";
import { AssemSelectCityBottom } from "./AssemSelectCityBottom";
import { AssemSelectCityHeader } from "./AssemSelectCityHeader";

// The two rows of type 2 differ in the free inquiries alone: with 3 left, the free offer replaces
// the price.
it.each([
  [1, 0, "去分期立即预定 ￥999"],
  [10, 0, "去分期支付定金 ￥999"],
  [4, 0, "去分期立即抢购 ￥999"],
  [6, 0, "申请分期"],
  [2, 0, "获得底价 ￥999"],
  [2, 3, "免费询价新用户享有3次免费询价机会"],
  [11, 0, "确认提交"],
] as const)("the bar of buy type %i with %i free inquiries", async (buytype, free, text) => {
  const bar = await draw(<AssemSelectCityBottom buytype={buytype} price={999} myFreeInquiryChance={free} />);
  expect(bar.text()).toBe(text);
});

it("offers no loan where the service has switched them off", async () => {
  setNetConfigs({ finance_visible: "1" });
  // The settings are shared by the tests, so they are put back even if the expectation fails.
  onTestFinished(() => setNetConfigs({}));
  expect((await draw(<AssemSelectCityBottom price={999} />)).text()).toBe("立即预定 ￥999");
});

it.each([
  [{ buytype: 1, priceStr: "14.60" }, "一口价：￥14.60万"],
  [{ buytype: 1, priceStr: 14.6825, isEcPrice: true }, "指导价：￥14.6825万"],
  [{ buytype: 9, priceStr: "9.90" }, "价格￥9.90万"],
  [{ buytype: 4, priceStr: "9.90" }, "价格￥9.90万您已获得抢购资格，请尽快完成订单"],
] as const)("the header of %j", async (carInfo, text) => {
  // The tip needs a signed-in user. Every row passes `qualification`, yet type 4 alone shows the
  // tip.
  signInDemoUser();
  expect((await draw(<AssemSelectCityHeader carInfo={carInfo} qualification />)).text()).toBe(text);
});
