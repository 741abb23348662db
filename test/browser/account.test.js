/*
 * Plays through registering, signing in and out and resetting a password in a real browser,
 * against a local service running in this process. userOf extends the phone's hand with answers to
 * alerts and a sign-out, and isSignedIn asks the app's own module. The tests share one app and so
 * one service: a number registered in one is still known in the next, unless app.bend() brings
 * back the first day. Later tests close, reload or double the tab to see what the browser has
 * kept.
 */
import { describe, expect, it, vi } from "vitest";
import { runningApp } from "./app.js";
import { handOf } from "./hand.js";
import { askModule, openScene } from "./phone.js";

const NUMBER = "13900139000";
const PHONE = "请输入手机号码";
const SMS_CODE = "123456";

// The local service tells there what its captchas say.
const printed = vi.spyOn(console, "log").mockImplementation(() => {});
const app = runningApp();

/**
 * The spy sees the captchas because the service runs in this same process. Lines without one yield
 * an empty list and drop out, so the result is the code printed last, or undefined before the
 * first.
 */
const captcha = () => printed.mock.calls.flatMap(([line]) => /Captcha: (\w{4})/.exec(line)?.[1] ?? []).at(-1);

function userOf(page) {
  const hand = handOf(page);
  const user = {
    ...hand,
    // Stands after the spread, so it takes precedence over an answer that the hand brings. The
    // message is the alert's accessible name, and the button's text has to match whole.
    async answer(message, button = "确定") {
      const alert = page.getByRole("alertdialog", { name: message });
      await alert.getByText(button, { exact: true }).tap();
    },
    async signOut() {
      await openScene(page, "UserSetting");
      await hand.press("退出登录");
      await user.answer("提示", "退出");
      await user.isBackHome();
    },
    // Home is reached when a single scene is left in the document, the others having been closed.
    isBackHome: () => page.waitForFunction(() => document.querySelectorAll("[data-scene]").length === 1),
  };
  return user;
}

/**
 * Asks the module inside the given page, so the answer is that tab's own view and not the
 * service's.
 */
const isSignedIn = (page) => askModule(page, "/src/app/globals/HelperUtils.ts", "HelperUtils.isLogin()");

it("registers a new user, who signs out, in by both ways, and resets the password", async () => {
  const { page, faults } = await app.phone();
  const user = userOf(page);
  const orders = [];
  page.on("request", (request) => {
    // Keeps the last part of each matching path, so the sequence of calls can be checked at the
    // end: /register-mapi/register gives register.
    if (request.method() === "POST" && /-mapi\/register|api\/(quick-)?login\b/.test(request.url()))
      orders.push(new URL(request.url()).pathname.split("/").at(-1));
  });

  await openScene(page, "UserLogin");
  await user.press("立即注册");
  // This number is met with an alert, after which registration is begun again with another one.
  await user.fill(PHONE, "13800138000");
  await user.press("获取验证码");
  await user.answer("提示");
  await user.press("立即注册");
  await user.fill(PHONE, NUMBER);
  await user.press("获取验证码");
  // A wrong code must bring an alert and leave the field open for a second try.
  await user.fill("请输入短信验证码", "000000");
  await user.press("提交验证码");
  await user.answer("验证码错误,请重新输入");
  await user.fill("请输入短信验证码", SMS_CODE);
  await user.press("提交验证码");
  await user.fill("请设置密码", "first_1");
  await user.press("注册成功并登陆");
  await user.isBackHome();
  expect(await isSignedIn(page)).toBe(true);

  await user.signOut();
  expect(await isSignedIn(page)).toBe(false);
  await openScene(page, "UserLogin");
  await user.fill(PHONE, NUMBER);
  await user.press("获取验证码");
  await user.see("已发送验证码(60)");
  await user.fill("请输入验证码", SMS_CODE);
  await user.press("登 录");
  await user.isBackHome();
  expect(await isSignedIn(page)).toBe(true);

  await openScene(page, "UserSetting");
  await user.press("重置密码");
  await user.fill(PHONE, NUMBER);
  await user.fill("请输入图形验证码", captcha());
  await user.press("下一步");
  await user.see("已发送验证码(60)");
  await user.fill("请输入手机验证码", SMS_CODE);
  await user.press("下一步");
  await user.fill("请输入新密码", "second_2");
  await user.fill("请再次输入新密码", "second_2");
  await user.press("提 交");
  await user.answer("密码更新成功,请重新登录");

  await openScene(page, "UserLogin");
  await user.press("账号登录");
  await user.fill(PHONE, NUMBER);
  await user.fill("请输入密码", "second_2");
  await user.press("登 录");
  await user.isBackHome();
  expect(await isSignedIn(page)).toBe(true);
  // Registering also signs in, which gives the first login; the SMS code gives quick-login, and
  // the new password gives the last login.
  expect(orders).toEqual(["register", "login", "quick-login", "login"]);
  expect(faults).toEqual([]);
});

it("counts the gift's coupons in 我的, which has led a newcomer to it", async () => {
  // The first test has registered NUMBER already; going back to the service's first day lets it
  // register anew.
  await app.bend();
  const { shown, press, fill, see, tab, back } = await app.phone();
  const inPage = (text) => shown().frameLocator("iframe").getByText(text, { exact: true });
  await tab("我的");
  await press("登录/注册");
  await press("立即注册");
  await fill(PHONE, NUMBER);
  await press("获取验证码");
  await fill("请输入短信验证码", SMS_CODE);
  await press("提交验证码");
  await fill("请设置密码", "first_1");
  await press("注册成功并登陆");
  await inPage("立即领取").click();
  await inPage("已领取，查看优惠券").waitFor();
  await back();
  await see("4张未使用");
});

it("takes every touch while a sign-in waits, and frees the back arrow when no answer comes", async () => {
  const { page, faults } = await app.phone();
  const user = userOf(page);
  // The handler neither fulfils nor continues the request, so the sign-in stays pending.
  await page.route("**/api/quick-login*", () => {});
  await openScene(page, "UserLogin");
  await user.fill(PHONE, NUMBER);
  await user.fill("请输入验证码", SMS_CODE);
  await user.press("登 录");
  await page.getByRole("progressbar").first().waitFor();
  // The tap has to fail because something lies over the label. The short timeout keeps the test
  // from waiting out the default of 20 seconds.
  await expect(page.getByText("账号登录").tap({ timeout: 500 })).rejects.toThrow("intercepts pointer events");
  // The tap waits until the arrow can be reached.
  await page.getByRole("button", { name: "返回" }).tap();
  await user.isBackHome();
  expect(faults).toEqual([]);
});

const SECOND = { mobile: "13911112222", password: "second_1" };
/**
 * Goes past the screens. The response isn't checked, so registering SECOND again in a later test
 * doesn't fail that test here.
 */
const register = (page) =>
  page.request.post(`${app.origin}/customer-main-mapp/register-mapi/register`, { data: SECOND });

describe("on a full phone", () => {
  /** It refuses every write, and no removal. Chromium itself notices a full phone only after half a minute. */
  const fill = (page) =>
    page.evaluate(() => {
      // The patched prototype covers stores that are already open, and the abort undoes the whole
      // transaction. It belongs to this document, so a tab opened later writes normally.
      IDBObjectStore.prototype.put = function () {
        this.transaction.abort();
      };
    });

  // With writes and the logout call both failing, the sign-out rests on removing what was stored.
  // The new tab shares the browser's storage and would find a session left behind.
  it("a user who has signed out, and closed the app at once, stays out", async () => {
    const { page, signIn, openTab } = await app.phone();
    const user = userOf(page);
    await signIn();
    await user.see("云车主");
    await fill(page);
    // The service may not hear of it.
    await page.route("**/api/logout", (route) => route.abort());
    await openScene(page, "UserSetting");
    await user.press("退出登录");
    await user.answer("提示", "退出");
    // The tap has arrived.
    await page.getByRole("alertdialog").waitFor({ state: "detached" });
    await page.close();
    const again = await openTab();
    await again.tab("我的");
    await again.see("登录/注册");
    expect(await isSignedIn(again.page)).toBe(false);
  });

  // SECOND can't be stored either, so after closing the right outcome is that nobody is signed in:
  // the first user's stored session must not come up again.
  it("nobody is back in place of who has signed in after him", async () => {
    const { page, signIn, openTab } = await app.phone();
    const user = userOf(page);
    await register(page);
    await signIn();
    await user.see("云车主");
    await fill(page);
    await askModule(page, "/src/network/SessionStore.ts", "SessionStore.lapse()");
    await openScene(page, "UserLogin");
    await user.signInWhenAsked(SECOND);
    await user.see("车主2222");
    await page.close();
    const again = await openTab();
    await again.tab("我的");
    await again.see("登录/注册");
  });
});

it("follows in one tab who signs out and in in another", async () => {
  const { page, faults, signIn, openTab, ...one } = await app.phone();
  await register(page);
  await signIn();
  await one.see("云车主");
  const other = await openTab();
  await other.tab("我的");
  await other.see("云车主");
  // Puts the first tab into a scene of the user's own, so the sign-out in the other tab has to
  // bring it home.
  await openScene(page, "ChangeName", { username: "云车主" });
  await userOf(other.page).signOut();
  await userOf(page).isBackHome();
  await one.press("登录/注册");
  // The first tab has the sign-in page open by now and must take over the new user without a touch
  // of its own.
  await other.signIn(SECOND);
  await one.see("车主2222");
  expect(faults).toEqual([]);
});

it("starts where the browser keeps no data, and forgets at closing", async () => {
  const { page, faults, signIn, ...user } = await app.phone({ keepsData: false });
  // Both labels turn up again after the reload, which shows that the first visit wasn't remembered
  // either.
  const enter = async () => {
    for (const label of ["跳过", "关闭活动"]) await page.getByLabel(label).tap();
  };
  await enter();
  await signIn();
  await user.see("云车主");
  await page.reload();
  await enter();
  await user.tab("我的");
  await user.see("登录/注册");
  expect(faults).toEqual([]);
});
