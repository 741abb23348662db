/*
 * Tests the coupon scenes through what the user sees and taps, with the service's answers bent or
 * held where a case needs it. The wording of rules is tested directly on `ruleLines`. The last
 * test walks from the wallet to the exchange page and back.
 */
import { HelperUtils } from "@globals";
import { bend, hold } from "@service/control";
import { drawCaptcha } from "@service/drawing/captcha";
import { drawScene } from "@test/drawScene";
import { arrivalAt } from "@test/navigation";
import { watchRequests } from "@test/requests";
import { signInDemoUser } from "@test/signIn";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";
import { ruleLines } from "./ruleLines";

beforeEach(signInDemoUser);

it("opens on the asked tab, and leads from the warning to a coupon's details", async () => {
  const { shows, text, tap } = await drawScene("CouponManager", { index: 2 });
  await shows("davo自营旗舰店满减券", "金额满199可使用");
  expect(text()).not.toContain("平台专用");
  await tap("您有1张优惠券即将到期!");
  await shows("即将到期优惠券", "天河车品生活馆立减券");
  await tap("天河车品生活馆立减券");
  await shows("券号须知:", "TH0057004");
});

it.each([
  ["CouponManager", "没有可用优惠券~"],
  ["CouponHistoryPage", "您没有历史优惠券哦~"],
])("%s tells a failure from an empty list", async (key, empty) => {
  // The failure is limited to two answers, so that the reload gets the empty object, which has
  // none of the four lists.
  bend({ path: "coupon-mapi/list", status: 500, times: 2 }, { path: "coupon-mapi/list", data: {} });
  allowQuickTaps();
  const { shows, text, tap } = await drawScene(key);
  await shows("加载失败");
  expect(text()).not.toContain(empty);
  await tap("重新加载");
  await shows(empty);
});

it("stamps the used coupons, then the expired ones", async () => {
  const { shows, text } = await drawScene("CouponHistoryPage");
  await shows("国庆洗车券");
  // The matches come in the order of the page, so this checks the number of stamps and their order
  // at once.
  expect(text().match(/已使用|已过期/g)).toEqual(["已使用", "已使用", "已过期"]);
});

// In the third row type 0 hides the brand list, and the space at the end shows that the category's
// text stops there.
it.each([
  [{}, "全渠道 不限制 全品牌 全品类 全类型"],
  [{ channel: [1, 2, 3], areaRange: [1, 2, 3, 4] }, "1、2、3 1、2、3、4等4个地区 全品牌 全品类 全类型"],
  [
    { brandRangeType: 0, brandRange: [1], catRangeType: 1, catRange: [1, 2, 3, 4, 5] },
    "全品牌 1、2、3、4等5等品类 ",
  ],
  [{ brandRangeType: 2, brandRange: [1, 2], catRangeType: 2, catRange: [] }, "1、2除外 除外"],
])("words the rule %j", (rule, words) => {
  const values = ruleLines(rule).map(([, value]) => value);
  expect(values.join(" ")).toContain(words);
});

it("redeems a code once, however often the user taps, and shows the coupon in the wallet below", async () => {
  const { fill, tap, shows, place } = await drawScene("CouponManager");
  await shows("洗车美容券");
  await tap("兑换");
  await arrivalAt("CouponExchangePage");
  // The captcha is drawn from the device id; without its tags, only the characters to type remain.
  const captcha = drawCaptcha(HelperUtils.getDeviceInfo().devid ?? "").text.replace(/<.*?>/g, "");
  await vi.waitFor(() => expect(document.activeElement).toBe(place.querySelector("input")));
  await fill({ 兑换码: "DAVO-2026" });
  await tap("兑换");
  await shows("请输入验证码！");
  await fill({ 验证码: "0000" });
  await tap("兑换");
  await shows("验证码错误");
  // A wrong captcha empties both fields, so the code has to be typed again below.
  expect([...place.querySelectorAll("input")].map(({ value }) => value)).toEqual(["", ""]);

  // Watching starts after the two refused attempts, which therefore don't count.
  const sent = watchRequests();
  // The answer is held back until both taps are made, so the second one meets a request still
  // under way.
  const release = hold({ path: "exchangeCoupon" });
  await fill({ 兑换码: "DAVO-2026", 验证码: captcha });
  await tap("兑换");
  await tap("兑换");
  release();
  await shows("兑换成功！");
  // This tap leads back to the wallet; the count at the end shows that it sends no second request.
  await tap("兑换");
  await arrivalAt("CouponManager");
  await shows("车主专享兑换券");
  expect(sent.filter(({ url }) => url.includes("exchangeCoupon"))).toHaveLength(1);
});
