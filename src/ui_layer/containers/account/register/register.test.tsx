/*
 * Plays the three registration steps against the test service and checks what the user is told,
 * which scene opens or closes, and which requests go out. `bend` makes the service answer a path
 * differently; without it the service answers by its own data. Most cases draw one screen alone,
 * while the sign-in cases also fill the router's stack to see what is left of it. `beforeEach`
 * starts the router afresh, so a case that needs other scenes starts it again itself.
 */
import { followUser } from "@app/services/user/followUser";
import { HelperUtils, ofUser, User } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { addUser } from "@service/features/account";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { watchRequests } from "@test/requests";
import { allowQuickTaps } from "@test/taps";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import UserRegisterCode from "./UserRegisterCode";
import UserRegisterPassword from "./UserRegisterPassword";
import UserRegisterPhone from "./UserRegisterPhone";

/**
 * Holds one line for each push: the scene's key, a space and its params as JSON. It is emptied in
 * place before each case, because the router's listener writes to this same array.
 */
const opened: string[] = [];
beforeEach(() => {
  opened.length = 0;
  // The handlers give up when `checkQuick` says no, so cases that tap soon after one another need
  // this.
  allowQuickTaps();
  const keys = ["MainScreen", "UserLogin", "UserRegisterPhone", "UserRegisterCode", "UserRegisterPassword"];
  // The scenes draw nothing: the router needs their keys, while the screen under test is drawn
  // apart by `drawScreen`.
  router.start(
    keys.map((key) => [key, async () => ({ default: () => null })]),
    (action) => action.type === "push" && opened.push(`${action.key} ${JSON.stringify(action.params)}`),
  );
});

const checkMobile = "register-mapi/checkMobile";
// The columns are the case, the number typed, the bends, the title of the alert and how often the
// screen closes. The three refusals share the code 9999 and differ in `msg` alone, which shows
// that the wording decides between closing and staying.
it.each([
  ["a number that has an account", "13800138000", [], "提示", 1],
  ["an outage", "13900139000", [{ path: checkMobile, status: 502 }], "验证出错", 0],
  [
    "a busy moment",
    "13900139000",
    [{ path: checkMobile, refuse: { code: "9999", msg: "系统繁忙", success: false } }],
    "系统繁忙",
    0,
  ],
  [
    "an account that is told in other words",
    "13900139000",
    [{ path: checkMobile, refuse: { code: "9999", msg: "该用户已存在", success: false } }],
    "提示",
    1,
  ],
  [
    "a registration that rests",
    "13900139000",
    [{ path: checkMobile, refuse: { code: "9999", msg: "注册服务维护中", success: false } }],
    "注册服务维护中",
    0,
  ],
  ["half a number", "1390013900", [], "请输入正确的手机号码", 0],
])("stays on the first step for %s", async (_name, mobile, bends, title, closes) => {
  bend(...bends);
  const form = await drawScreen(<UserRegisterPhone />);
  await form.fill({ 请输入手机号码: mobile });
  await form.tap("获取验证码");
  expect(await form.told()).toBe(title);
  // `closeScene` hangs on the alert's button in `leadToSignIn`, so it counts 1 just for a number
  // that is taken. No case may push a scene.
  expect([opened, form.closeScene.mock.calls.length]).toEqual([[], closes]);
});

it("doesn't take a sign-in that has run out for a number that has an account", async () => {
  const heard = vi.fn();
  const stop = events.on("USER_LOGIN_NOTIFY", heard);
  // This refusal has to end in the event USER_LOGIN_NOTIFY, and not in the alert for a registered
  // number.
  bend({ path: checkMobile, refuse: { code: "APBAE3003", msg: "", success: false } });
  const form = await drawScreen(<UserRegisterPhone />);
  await form.fill({ 请输入手机号码: "13900139000" });
  await form.tap("获取验证码");
  // Waiting for the event comes first: before the answer is in, the check for a missing dialog
  // would pass for nothing.
  await settle(() => vi.waitFor(() => expect(heard).toHaveBeenCalled()));
  stop();
  expect(form.place.querySelector("[role=alertdialog]")).toBeNull();
});

// Nothing is tapped here: opening the step sends for the code, and the bent refusal brings up the
// captcha. The end of the picture's address proves that the number reached the captcha row.
it("asks for the captcha of the number that the code is for", async () => {
  bend({ path: "getMessageVerifyCode", refuse: { code: "APCSM150001", msg: "", success: false } });
  const form = await drawScreen(<UserRegisterCode mobile="13900139000" jumpType={0} />);
  expect(await form.told()).toBe("需要输入验证码");
  expect(form.place.querySelector("[src*='captchaImg']")?.getAttribute("src")).toMatch(/mobile=13900139000$/);
});

// `jumpType` has to arrive as 1, the value given, and not as the default that the screen fills in
// when it is left out.
it("hands a free number and what follows to the next step", async () => {
  const form = await drawScreen(<UserRegisterPhone jumpType={1} />);
  await form.fill({ 请输入手机号码: "13900139000" });
  await form.tap("获取验证码");
  await vi.waitFor(() => expect(opened).toEqual(['UserRegisterCode {"mobile":"13900139000","jumpType":1}']));
});

it("never registers twice when the first sign-in fails", async () => {
  const steps = ["UserLogin", "UserRegisterPhone", "UserRegisterCode", "UserRegisterPassword"];
  // With UserLogin in the stack, `backTo` finds it, so the end of the case can expect that scene
  // on top.
  for (const key of steps) router.push(key);
  const heard = vi.fn();
  const stop = events.on("HAS_REGIST_NOTIFY", heard);
  // `times: 1` refuses the first sign-in alone; the second press gets the service's own answer.
  bend({ path: "api/login", refuse: { code: "CBCSS12004", msg: "", success: false }, times: 1 });
  const sent = watchRequests();
  // Draws a new screen at each call, so nothing that the second press knows can come from the
  // first screen's fields.
  const press = async () => {
    const form = await drawScreen(<UserRegisterPassword mobile="13900139000" jumpType={0} />);
    await form.fill({ 请设置密码: "abc_123" });
    await form.tap("注册成功并登陆");
    return form;
  };
  const first = await press();
  expect(await first.told()).toBe("账号已失效");
  // The user has stepped back and comes again.
  await first.close();
  await press();
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith({ regist: true }));
  stop();
  // Keeps the last part of each POST address, in the order sent.
  const orders = sent.filter(({ method }) => method === "POST").map(({ url }) => url.split("/").at(-1));
  // One `register` and two `login`: the second press knows that the account is made and goes
  // straight to the sign-in.
  expect(orders).toEqual(["register", "login", "login"]);
  expect([router.shown?.key, Boolean(User.token)]).toEqual(["UserLogin", true]);
});

// Here no UserLogin lies below, so the three steps go by count through `backMany`. Of BuyCar and
// Form, just Form is wrapped in `ofUser`, and it alone must go when the new user signs in.
it("closes a former user's form below, and nothing below that", async () => {
  onTestFinished(followUser());
  const screen = async () => ({ default: () => null });
  const steps = ["UserRegisterPhone", "UserRegisterCode", "UserRegisterPassword"];
  router.start([
    ...["MainScreen", "BuyCar", ...steps].map((key) => [key, screen] as const),
    ["Form", ofUser(async () => screen())],
  ]);
  // Signs somebody in and lets that sign-in lapse, so that Form, pushed next, belongs to a former
  // user when the registration ends.
  SessionStore.saveLoginInfo({ token: "t" });
  SessionStore.lapse();
  for (const key of ["BuyCar", "Form", ...steps]) router.push(key);
  const form = await drawScreen(<UserRegisterPassword mobile="13600136000" jumpType={0} />);
  await form.fill({ 请设置密码: "abc_123" });
  await form.tap("注册成功并登陆");
  await vi.waitFor(() => expect(User.token).toBeTruthy());
  expect(router.stack.map(({ key }) => key)).toEqual(["MainScreen", "BuyCar"]);
});

// The account exists before the screen opens, so making it fails in both rows. The form sends
// abc_123 each time: it fits the first account and signs in, while the second has other_1 and
// leaves 注册失败.
it.each([
  ["signs in to an account that an unanswered try has made", "abc_123", "HAS_REGIST_NOTIFY"],
  ["fails on somebody else's account", "other_1", "注册失败"],
])("%s", async (_name, password, outcome) => {
  addUser("13700137000", password);
  const heard = vi.fn();
  // One mock hears both the alert and the event, so a single entry in its calls proves that one
  // came and the other didn't.
  vi.spyOn(HelperUtils, "alert").mockImplementationOnce(heard);
  onTestFinished(events.on("HAS_REGIST_NOTIFY", () => heard("HAS_REGIST_NOTIFY")));
  const form = await drawScreen(<UserRegisterPassword mobile="13700137000" jumpType={0} />);
  await form.fill({ 请设置密码: "abc_123" });
  await form.tap("注册成功并登陆");
  await vi.waitFor(() => expect(heard.mock.calls).toEqual([[outcome]]));
});
