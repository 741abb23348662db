import { customerid, settings, User } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { deliver, events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { signIn, userOfTicket } from "@service/state";
import { settle } from "@test/draw";
import { watchRequests } from "@test/requests";
import { demoUser } from "@test/signIn";
import { beforeEach, expect, it, vi } from "vitest";
import { finishSignIn } from "./finishSignIn";
import { KapoSignOn } from "./KapoSignOn";
import { JUMP_TYPE_Default, JUMP_TYPE_NEW_USER_GIFT, LoginController } from "./LoginController";
import { SocialLogin } from "./SocialLogin";
import { signOut } from "./signOut";

const opened: [string, unknown][] = [];
beforeEach(() => {
  opened.length = 0;
  router.start(
    ["MainScreen", "CommonWebView", "NewCarChannel", "YJWebPage"].map((key) => [
      key,
      async () => ({ default: () => null }),
    ]),
    (action) => action.type === "push" && opened.push([action.key, action.params]),
  );
});

function demoSignIn() {
  return signIn(demoUser());
}

it("signs in whole: token, customer and outside identity; a record without a token signs nobody in", async () => {
  const social = { accessToken: "t", openID: "o", unionid: "u", authType: "4" } as const;
  expect(finishSignIn({}, { social })).toBe(false);
  const result = demoSignIn();
  expect(finishSignIn(result, { social })).toBe(true);
  expect(User.token).toBe(result.token);
  await vi.waitFor(() => expect(customerid).toBe("10001"));
  expect(JSON.parse((await SessionStore.getWechatInfo()) ?? "")).toEqual(social);
});

it("signs out with the ticket of the one who leaves", async () => {
  const result = demoSignIn();
  finishSignIn(result);
  const heard = vi.fn();
  const stops = [events.on("YJ_CART_COUNT_CHANGED", heard), events.on("HAS_LOGOUT_NOTIFY", heard)];
  signOut();
  for (const stop of stops) stop();
  expect([User.token, heard.mock.calls]).toEqual(["", [[0], [{}]]]);
  await vi.waitFor(() => expect(userOfTicket(result.tgt)).toBeUndefined());
});

it.each<[string, unknown, unknown[]]>([
  ["a target of the app", { jump: { pageId: "0801" } }, ["NewCarChannel"]],
  ["a page", "https://m.example/gift", ["CommonWebView"]],
  ["a record that names no target", { jump: {} }, []],
  ["an address that would run as code", "javascript:alert(1)", []],
])("leads a new user to %s", async (_name, data, keys) => {
  bend({ path: "isNewCustRegisterInMinutes", data });
  const sent = watchRequests();
  LoginController.jumpAfterLoginSuccess(JUMP_TYPE_Default, { mobile: "13800138000" });
  expect(sent).toEqual([]);
  LoginController.jumpAfterLoginSuccess(JUMP_TYPE_NEW_USER_GIFT, { mobile: "13800138000" });
  await settle();
  await settle(vi.dynamicImportSettled);
  expect(opened.map(([key]) => key)).toEqual(keys);
});

const END = `${settings.mobileSite}/yjcf.native`;
it.each([
  [
    "a sign-in, each value decoded once",
    `${END}?token=a%2Bb%2541+c&tgt=t%&tokenExpSecs=7200&tgtExpSecs=x`,
    {
      result: { token: "a+b%41+c", tgt: "t%", session_key: undefined, token_exp_secs: 7200, tgt_exp_secs: 0 },
    },
  ],
  [
    "an identity in an address that is encoded as a whole",
    encodeURIComponent(`${END}?access_token=k&openId=o#x`),
    { identity: { access_token: "k", openId: "o", authType: "6" } },
  ],
  ["nothing", `${END}?error=denied`, {}],
])("reads %s from the end of a partner's sign-on", (_name, address, expected) => {
  expect(KapoSignOn.read(address)).toEqual(expected);
});

it("lets only the newest attempt hear what WeChat answers", async () => {
  standIn("DeviceInfoModule", { getAppIsInstall: (_name, answer) => answer(true) });
  standIn("MyWXLogin", { registerApp: () => {}, login: () => {} });
  const [first, second] = [vi.fn(), vi.fn()];
  vi.useFakeTimers();
  SocialLogin.wxlogin(first, first);
  SocialLogin.wxlogin(second, second);
  await vi.advanceTimersByTimeAsync(300);
  vi.useRealTimers();
  deliver("myWeChatLogin", { code: "c1", errCode: 0 });
  deliver("myWeChatLogin", { code: "c2", errCode: 0 });
  const identity = { accessToken: "wx-c1", openID: "wx-open-1", unionid: "wx-union-1", authType: "1" };
  await vi.waitFor(() => expect(second.mock.calls).toEqual([[identity]]));
  expect(first).not.toHaveBeenCalled();
});
