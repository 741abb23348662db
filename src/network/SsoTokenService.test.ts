/*
 * Drives the renewal of refused tokens with a fake transport and a fake clock. signOn queues the
 * answers and each try takes the next one, while SessionStore supplies the ticket and receives the
 * new token. The session, the renewal under way and the sign-in flag outlive a single call, so
 * several tests change the session or ask twice to see what carries over.
 */
import { User } from "@globals";
import { secureStore } from "@platform/storage/secureStore";
import { setTransport } from "@platform/transport";
import { storeElsewhere } from "@test/otherPage";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { follow } from "./otherPages";
import { SessionStore } from "./SessionStore";
import { SsoTokenService } from "./SsoTokenService";

const ORDERS = "https://api.yunjuchefu.example/orders";
const SIGNED_IN = { token: "old", tgt: "TGT-1", token_exp_secs: 60, tgt_exp_secs: 3600 };

/** What the sign-on service answers, try after try. */
function signOn(...answers: (string | Promise<string>)[]) {
  // Each call takes one answer, and a pending promise keeps its try open. Once the answers run out
  // the body is "{}", which holds no token and so costs a try.
  const transport = vi.fn(async () => ({ ok: true, status: 200, text: (await answers.shift()) ?? "{}" }));
  setTransport(transport);
  return transport;
}
const renewed = (token: string) => JSON.stringify({ code: "0000", data: { token, token_exp_secs: 7200 } });

beforeEach(() => {
  // Pauses and timeouts pass only when a test advances the clock. The start is a whole second,
  // 1700000000, which keeps the expiry sums readable.
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  // Signing out first also ends the session of the test before, so a renewal left over from it is
  // not joined.
  SessionStore.clearLoginInfo();
  SessionStore.saveLoginInfo(SIGNED_IN);
});
afterEach(() => {
  vi.useRealTimers();
});

test("the ticket is exchanged for a token, which is kept", async () => {
  // In a form body a bare & would end the field and a bare + would read as a space, so both are
  // escaped; / and = may stay, and 中 becomes its three UTF-8 bytes.
  SessionStore.saveTGT("TGT-1&x=/+中");
  const transport = signOn("{}", renewed("new"));
  expect(await SsoTokenService.getToken(ORDERS)).toEqual({ showLoginView: false, token: "new", url: ORDERS });
  expect(transport).toHaveBeenCalledTimes(2);
  expect(transport).toHaveBeenLastCalledWith(
    expect.objectContaining({
      url: "https://api.yunjuchefu.example/customer-sso-mapp/api/token",
      body: "device_id=1111&seq_num=4835932225312966944880&tgt=TGT-1%26x=/%2B%E4%B8%AD",
    }),
  );
  expect(User.token).toBe("new");
  // The lifetime is kept as a point in time: 1700000000 + 7200 seconds.
  expect(await SessionStore.getTokenExpireTime()).toBe("1700007200");
});

test("a token that another page has renewed is taken over, and a ticket of another page never used", async () => {
  const transport = signOn(renewed("new"));
  // This page reads its ticket before the other one writes, so that it goes on holding TGT-1.
  await SessionStore.getTGT();
  await storeElsewhere({ token: "renewed", tgt: "TGT-1" });
  // After following the other page the token held is "renewed", not the refused "old", so getToken
  // returns before any request.
  expect(await SsoTokenService.getToken(ORDERS, "old")).toMatchObject({ token: "renewed", wasHeld: true });
  expect(transport).not.toHaveBeenCalled();
  // A different ticket means a different sign-in. Its token is not taken over, so the token held
  // still equals the refused one and a renewal with TGT-1 follows.
  await storeElsewhere({ token: "hers", tgt: "TGT-2" });
  expect(await SsoTokenService.getToken(ORDERS, "renewed")).toMatchObject({ token: "new" });
  expect(transport).toHaveBeenCalledWith(
    expect.objectContaining({ body: expect.stringMatching(/tgt=TGT-1$/) }),
  );
});

test("an older token that a full phone has kept is not taken for a renewed one", async () => {
  await follow();
  // From here the new token can't reach the secure store, and the second follow must not put what
  // is stored there over it.
  vi.spyOn(secureStore, "set").mockRejectedValue(new Error("no room"));
  signOn(renewed("new"));
  await SsoTokenService.getToken(ORDERS, "old");
  await follow();
  expect(User.token).toBe("new");
});

// The expiry must be greater than the current second: 1700000000 is not greater than itself, and
// "soon" becomes NaN, which fails every comparison.
test.each([
  ["no ticket", () => SessionStore.saveTGT("")],
  ["a ticket that expires this second", () => SessionStore.saveTGTExpireTime("1700000000")],
  ["an expiry that is no number", () => SessionStore.saveTGTExpireTime("soon")],
])("%s leads to sign-in without a try", async (_case, prepare) => {
  prepare();
  const transport = signOn();
  expect(await SsoTokenService.getToken(ORDERS)).toEqual({ showLoginView: true, token: "old", url: ORDERS });
  // The first report has cleared the flag, so the user is sent to sign in once and not again by
  // the next request.
  expect(await SsoTokenService.checkURL(ORDERS)).toMatchObject({ showLoginView: false });
  expect(transport).not.toHaveBeenCalled();
});

test("after three lost tries one of those who waited says so, and the next renewal starts anew", async () => {
  const transport = signOn();
  // Both callers share one renewal and get its empty token. The flag is set once, and the first to
  // report takes it.
  const answers = await Promise.all([SsoTokenService.getToken(ORDERS), SsoTokenService.getToken(ORDERS)]);
  expect(answers.map(({ showLoginView }) => showLoginView)).toEqual([true, false]);
  expect(transport).toHaveBeenCalledTimes(3);

  signOn(renewed("new"));
  expect(await SsoTokenService.getToken(ORDERS)).toMatchObject({ showLoginView: false, token: "new" });
});

test("a sign-on service that is down for some seconds signs nobody out", async () => {
  // No pause follows the last try, so the two pauses between the three tries must together outlast
  // these 5 seconds.
  const backAt = Date.now() + 5000;
  setTransport(async () => {
    const ok = Date.now() > backAt;
    // The body is good even during the outage; the status alone has to mark the answer as lost.
    return { ok, status: ok ? 200 : 502, text: renewed("new") };
  });
  const answer = SsoTokenService.getToken(ORDERS);
  await vi.advanceTimersByTimeAsync(15_000);
  expect(await answer).toMatchObject({ showLoginView: false, token: "new" });
});

test("who signs out while that service is down has no more asked in his name", async () => {
  const transport = vi.fn(async () => ({ ok: false, status: 502, text: "" }));
  setTransport(transport);
  const answer = SsoTokenService.getToken(ORDERS);
  // Long enough for the first try to fail, so the sign-out falls into the pause. The session is
  // compared after that pause, which ends the renewal without a second try or a call to sign in.
  await vi.advanceTimersByTimeAsync(100);
  SessionStore.clearLoginInfo();
  await vi.advanceTimersByTimeAsync(15_000);
  expect(await answer).toMatchObject({ showLoginView: false, token: "" });
  expect(transport).toHaveBeenCalledTimes(1);
});

test("a try without an answer counts as lost after 30 seconds", async () => {
  signOn(new Promise(() => {}), renewed("new"));
  const answer = SsoTokenService.getToken(ORDERS);
  // The clock stops at exactly 30 seconds, so the second try has to follow without a further
  // pause.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await answer).toMatchObject({ token: "new" });
});

test.each([
  ["sign-out", "", () => SessionStore.clearLoginInfo()],
  [
    "another sign-in",
    "hers",
    () => SessionStore.saveLoginInfo({ ...SIGNED_IN, token: "hers", tgt: "TGT-2" }),
  ],
])("a token that comes after %s is dropped", async (_case, token, change) => {
  let answerLate = (_text: string) => {};
  const late = new Promise<string>((answer) => {
    answerLate = answer;
  });
  // The second answer would be used if the loop went on after the change of session.
  const transport = signOn(late, renewed("for her"));
  const answer = SsoTokenService.getToken(ORDERS);
  // The session is noted when the renewal starts. A change made before the request is out could go
  // unnoticed.
  await vi.waitFor(() => expect(transport).toHaveBeenCalled());
  change();
  answerLate(renewed("for him"));
  expect(await answer).toMatchObject({ showLoginView: false, token: "" });
  expect(User.token).toBe(token);
});
