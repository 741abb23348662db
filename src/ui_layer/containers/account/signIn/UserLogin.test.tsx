/*
 * Draws the whole sign-in screen against the test service and works it as a user would: fill in,
 * press, read the alert. The cases go from entries refused on the spot, through captcha and
 * service refusals, to a full sign-in and a user who leaves early. Recorded requests show how far
 * a press got, and the session token shows whether anyone was signed in. Before each test the
 * session is cleared and the router starts afresh.
 */
import { User } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend, hold } from "@service/control";
import { SMS_CODE } from "@service/data/users/smsCodes";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, vi } from "vitest";
import UserLogin from "./UserLogin";

const PHONE = "请输入手机号码";
const CODE = "请输入验证码";
const PASSWORD = "请输入密码";
const NUMBER = "13800138000";
/** Both tabs stand on the page; each has its own button. */
const tabs = { quick: 0, account: 1 };

/**
 * Keeps the last part of the path, so a request to a path ending in "/quick-login" is listed as
 * "quick-login".
 */
const requests = (sent: { url: string }[]) => sent.map(({ url }) => new URL(url).pathname.split("/").at(-1));

async function open(params = {}) {
  const form = await drawScreen(<UserLogin {...params} />);
  const press = (tab: keyof typeof tabs) =>
    settle(() => {
      // Both buttons carry the same text, so they are told apart by their order on the page, which
      // tabs mirrors. The click on the text bubbles up to the button.
      const buttons = [...form.place.querySelectorAll("span")].filter((text) => text.textContent === "登 录");
      buttons[tabs[tab]]?.click();
    });
  return { ...form, press };
}

beforeEach(() => {
  allowQuickTaps();
  router.start([["MainScreen", async () => ({ default: () => null })]]);
  SessionStore.clearLoginInfo();
});

it.each<[keyof typeof tabs, Record<string, string>, string]>([
  ["quick", { [PHONE]: "23800138000", [CODE]: "1234" }, "请输入正确的手机号码"],
  ["quick", { [PHONE]: NUMBER, [CODE]: "123" }, "验证码错误,请重新输入"],
  // The tabs share the number: it is typed on the first one, after the password.
  ["account", { [PASSWORD]: "abc123", [PHONE]: "1380013800" }, "请输入正确的手机号码"],
  ["account", { [PHONE]: NUMBER, [PASSWORD]: "abc12" }, "账号或密码错误"],
  ["account", { [PHONE]: NUMBER, [PASSWORD]: "abc-1234" }, "账号或密码错误"],
])("%s: %o is refused without a request", async (tab, entries, message) => {
  const form = await open();
  await form.fill(entries);
  // Watching starts after the filling, so the list holds what the press itself sends.
  const sent = watchRequests();
  await form.press(tab);
  expect([await form.told(), sent]).toEqual([message, []]);
});

it("demands a captcha from the fourth press with one number on", async () => {
  const form = await open();
  await form.fill({ [PHONE]: NUMBER, [CODE]: "000000" });
  // The code 000000 passes the local check, so these three alerts are the service's refusals,
  // though a code that is too short gets the same words.
  for (let press = 1; press <= 3; press++) {
    await form.press("quick");
    expect(await form.told()).toBe("验证码错误,请重新输入");
  }
  const sent = watchRequests();
  await form.press("quick");
  expect([await form.told(), sent]).toEqual(["请输入右侧图形验证码", []]);
  // The count falls back to 1 at the press, not while typing. Until then it stands at 4 and the
  // button wants a captcha, so one is filled in along with the new number.
  await form.fill({ [PHONE]: "13800138001", 请输入图形验证码: "abcd" });
  await form.press("quick");
  expect([await form.told(), requests(sent)]).toEqual(["验证码错误,请重新输入", ["quick-login"]]);
  // The new number has set the count to 1, which takes the captcha row away again.
  expect(form.place.querySelector("[placeholder=请输入图形验证码]")).toBeNull();
});

it("checks the captcha of the account tab with the service first", async () => {
  const form = await open();
  await form.fill({ [PHONE]: NUMBER, [PASSWORD]: "wrong_1" });
  // Four presses with one number bring out the captcha field that is filled in next.
  for (let press = 1; press <= 4; press++) {
    await form.press("account");
    await form.told();
  }
  await form.fill({ 请输入图形验证码: "abcd" });
  const sent = watchRequests();
  await form.press("account");
  // Just the captcha check went out: a captcha that is refused stops the press before the password
  // is sent.
  expect([await form.told(), requests(sent)]).toEqual(["验证码错误", ["verify"]]);
});

it.each([
  ["CBCSS12003", "该子账号被禁用，暂时无法登陆"],
  ["CBCSS12005", "验证码已失效,请重新获取"],
  ["SSO0002", "账号或密码错误"],
])("tells why the service refuses with %s", async (code, message) => {
  bend({ path: "api/login", refuse: { code, msg: "", success: false } });
  const form = await open();
  await form.fill({ [PHONE]: NUMBER, [PASSWORD]: "yunju2026" });
  await form.press("account");
  expect([await form.told(), User.token]).toEqual([message, ""]);
});

it("signs in, tells the app, and closes", async () => {
  const loginFail = vi.fn();
  const heard: string[] = [];
  const stops = (["HAS_LOGIN_NOTIFY", "LOGIN_VIEW_NOTIFY"] as const).map((name) =>
    events.on(name, (payload) => heard.push(`${name} ${JSON.stringify(payload)}`)),
  );
  const form = await open({ loginFail });
  // As a phone fills it in.
  await form.fill({ [PHONE]: "138 0013 8000", [CODE]: SMS_CODE });
  await form.press("quick");
  expect(User.token).toBeTruthy();
  expect(form.closeScene).toHaveBeenCalledTimes(1);
  // closeScene is a mock here, so the screen stays up until this line takes it down. That sends
  // the last notification, and would call loginFail if nobody were signed in.
  await form.close();
  for (const stop of stops) stop();
  expect(heard).toEqual([
    'LOGIN_VIEW_NOTIFY {"show":true}',
    "HAS_LOGIN_NOTIFY {}",
    'LOGIN_VIEW_NOTIFY {"show":false}',
  ]);
  expect(loginFail).not.toHaveBeenCalled();
});

it("does nothing more for a user who leaves before the answer", async () => {
  const release = hold({ path: "api/login" });
  const loginFail = vi.fn();
  const form = await open({ loginFail });
  await form.fill({ [PHONE]: NUMBER, [PASSWORD]: "yunju2026" });
  await form.press("account");
  await form.close();
  // The answer is let go after the screen is gone, so a late session would show up in the token
  // below.
  await settle(release);
  // The screen doesn't try to close itself, and loginFail has been called once, without arguments.
  expect([User.token, form.closeScene.mock.calls, loginFail.mock.calls]).toEqual(["", [], [[]]]);
});
