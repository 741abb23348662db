/*
 * Taps the Alipay button and checks which of three things follows: a finished sign-in, the binding
 * screen or an alert. The login module, the desk and the alert are replaced, and each writes what
 * it hears into `seen`, which is compared as a whole.
 */
import { HelperUtils } from "@globals";
import type { LoginResult } from "@network/SessionStore";
import { events } from "@platform/events";
import { standIn } from "@platform/native/registry";
import { router } from "@platform/router/Router";
import { type Bend, bend } from "@service/control";
import { settle } from "@test/draw";
import { drawScreen } from "@test/drawScreen";
import { allowQuickTaps } from "@test/taps";
import { expect, it, vi } from "vitest";
import { OutsideAccounts } from "./OutsideAccounts";

/**
 * An answer in the service's form; `success` is true for the code "0000" alone.
 */
const answer = (code: string, data: unknown = null) => ({ code, msg: "", success: code === "0000", data });
const IDENTITY = "auth_code=a&user_id=u&alipay_open_id=o";
const signIn = { token: "t" };

// The columns are the case, what the login module returns, the bend and the expected outcome. An
// accepted answer without data means an identity that has no user yet: `user_id=u` then turns up
// as the binding screen's `openId`.
it.each<[string, string, Partial<Bend>, object]>([
  ["signs in who is known", IDENTITY, { refuse: answer("0000", signIn) }, { result: signIn }],
  ["lets who is new bind a number", IDENTITY, { refuse: answer("0000") }, { bound: "u" }],
  ["binds nothing without an identity", "", { refuse: answer("0000") }, { told: "登录失败" }],
  ["tells of an outage", IDENTITY, { status: 502 }, { told: "登录失败" }],
  ["keeps silent about a refusal", IDENTITY, { refuse: answer("SNS0001") }, {}],
])("%s", async (_name, result, bent, outcome) => {
  // An outcome of `{}` proves that nothing was told, opened or signed in.
  const seen: { result?: LoginResult | null | undefined; bound?: unknown; told?: string } = {};
  router.start(
    ["MainScreen", "MobileBind"].map((key) => [key, async () => ({ default: () => null })]),
    (action) => {
      if (action.type === "push") seen.bound = action.params.openId;
    },
  );
  allowQuickTaps();
  vi.spyOn(HelperUtils, "alert").mockImplementation((message) => {
    seen.told = message;
  });
  // Answers at once through the event, as `loginWithPlatformInfo` itself returns no result to use.
  standIn("MyALiLogin", {
    loginWithPlatformInfo: () => events.emit("myAliLogin", { code: "9000", result }),
  });
  // Tells the caller by its result whether there was a sign-in to finish with.
  const finish = (found?: LoginResult | null) => {
    if (found) seen.result = found;
    return Boolean(found);
  };
  // Keeps the request that the component asks for, so the case can wait until it is answered and
  // drawn before it compares.
  let answered: Promise<unknown> | undefined;
  const ask = <T,>(request: Promise<T>) => {
    answered = request;
    return request;
  };
  bend({ path: "sns-validate", ...bent });

  const form = await drawScreen(<OutsideAccounts desk={{ ask, isAsking: () => false, finish }} />);
  await form.tap("支付宝");
  await vi.waitFor(() => expect(answered).toBeDefined());
  await settle(() => answered);
  expect(seen).toEqual(outcome);
});
