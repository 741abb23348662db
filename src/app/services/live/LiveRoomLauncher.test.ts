/*
 * Runs the launcher together with the real protocol, coupon, share and sign-in code, and fakes
 * only the edges: the phone's modules, the toast and the service's answers. What the app tells the
 * phone is read from `room` and `sdk`, and the scenes it opens from `opened`. The phone's side is
 * played by emitting `action_from_live`, `shareStatus` and `HAS_LOGIN_NOTIFY`.
 */
import { STORAGE, setUser } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { PATIENCE_MS } from "@platform/patience";
import { router } from "@platform/router/Router";
import { bend } from "@service/control";
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { enterLiveRoom } from "./enterLiveRoom";
import { startLive } from "./LiveRoomLauncher";

const showToast = vi.hoisted(() => vi.fn());
vi.mock("@platform/overlay/toast", () => ({ showToast }));

const room = { startHJLive: vi.fn(), setShareResult: vi.fn() };
const sdk = { singleShare: vi.fn(), singleShareImg: vi.fn() };
let opened: [key: string, params: Record<string, unknown>][];

beforeEach(async () => {
  opened = [];
  vi.clearAllMocks();
  window.phoneShell = { modules: { LiveRoomModule: room, MyShareSdk: sdk } };
  setUser({ token: "" });
  // The customer id is kept in storage between starts, so one test's id would otherwise serve the
  // next.
  await STORAGE.remove({ key: "YJCustomerId" });
  router.start(
    ["MainScreen", "UserLogin", "GoodsDetailsPage"].map((key) => [
      key,
      async () => ({ default: () => null }),
    ]),
    (action) => action.type === "push" && opened.push([action.key, { ...action.params }]),
  );
});
afterEach(() => {
  // The open room and its listeners live in modules and outlast a test; closing the room lets go
  // of them.
  events.emit("action_from_live", { action: "live_close" });
  window.phoneShell = undefined;
});

const answer = (path: string, data: object) => bend({ path, data, times: 1 });
/**
 * The 9 in the path is the article id that the tests pass to `startLive`. `fields` comes last, so
 * it can override or add to the offer.
 */
const offer = (fields: object) =>
  answer("findLiveSellCarEntrance/9", {
    btnSwitch: true,
    btnMsg: "领券",
    actiUrlh5: '{"pageId":"1803","goodsId":7}',
    ...fields,
  });
const ask = (action: "live_login" | "live_coupon" | "live_close") =>
  events.emit("action_from_live", { action });
const share = () => events.emit("action_from_live", { action: "live_share", platform: "share_qq" });
const frame = () => new Promise(requestAnimationFrame);
/** What the last of so many starts handed to the phone. */
const started = (times: number) =>
  vi.waitFor(() => {
    expect(room.startHJLive).toHaveBeenCalledTimes(times);
    return room.startHJLive.mock.lastCall;
  });

it("opens no room without an id", async () => {
  await startLive("");
  expect(room.startHJLive).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenCalledWith("无效的直播间，请联系客服");
});

it("opens one room for two taps, and the same one again later", async () => {
  const after = vi.spyOn(clock, "after");
  await enterLiveRoom("5");
  await enterLiveRoom("5");
  await started(1);
  // Runs the callback that forgets the entry, instead of waiting for `COMES_UP_MS`. Until then the
  // second call finds the same arguments in `entering` and returns.
  after.mock.lastCall?.[1]();
  await enterLiveRoom("5");
  await started(2);
});

it("opens the room for the customer, with the article's coupon", async () => {
  setUser({ token: "t" });
  offer({});
  answer("custInfo", { customerId: 42 });
  await startLive("5", undefined, 9);
  // The arguments are the room, the customer, the token and the coupon's title.
  expect(await started(1)).toEqual(["5", "42", "t", "领券"]);
});

it("starts each room from nothing, and asks only for what it needs", async () => {
  offer({ btnSwitch: false });
  await startLive("5", undefined, 9);
  expect(await started(1)).toEqual(["5", "", "", ""]);
  await startLive("6");
  // The second room has no article and so no coupon button. Had the first room's button been kept,
  // this tap would open its offer.
  ask("live_coupon");
  expect(await started(2)).toEqual(["6", "", "", ""]);
  expect(opened).toEqual([]);
});

it("opens the room without what doesn't come, and may be opened again", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  setUser({ token: "t" });
  for (const path of ["custInfo", "findLiveSellCarEntrance"]) bend({ path, silent: true, times: 1 });
  // Not awaited: under fake timers the start can't finish until the clock is moved on, past the
  // patience for both silent answers.
  startLive("5", undefined, 9);
  await vi.advanceTimersByTimeAsync(PATIENCE_MS);
  expect(await started(1)).toEqual(["5", "", "", ""]);
  // The failed question saved no id, so the next start asks again and gets 42.
  answer("custInfo", { customerId: 42 });
  await startLive("5");
  expect(await started(2)).toEqual(["5", "42", "t", ""]);
});

it("asks for the customer once, and again when another one signs in", async () => {
  setUser({ token: "t" });
  answer("custInfo", { customerId: 42 });
  await startLive("5");
  // `custInfo` is answered just once; this start reads the id that the first one has saved.
  await startLive("5");
  expect(await started(2)).toEqual(["5", "42", "t", ""]);
  SessionStore.saveLoginInfo({ token: "other" });
  answer("custInfo", { customerId: 43 });
  await startLive("5");
  expect(await started(3)).toEqual(["5", "43", "other", ""]);
});

it("leads a guest to sign in, and back to the room", async () => {
  await startLive("5");
  ask("live_login");
  expect(opened).toEqual([["UserLogin", { loginFail: expect.any(Function) }]]);
  events.emit("HAS_LOGIN_NOTIFY", {});
  // `askToSignIn` stops listening at the first notice, so the second one starts no third room.
  events.emit("HAS_LOGIN_NOTIFY", {});
  await started(2);
});

// Without `btnLoginSwitch` in the answer the default asks for a sign-in. A null is in the answer
// and isn't replaced by the default, so the guest goes straight to the offer.
it.each([
  [{}, true],
  [{ btnLoginSwitch: null }, false],
])("opens the offer %o", async (fields, signInFirst) => {
  offer(fields);
  await startLive("5", undefined, 9);
  ask("live_coupon");
  if (signInFirst) {
    // Taking the sign-in screen off the list leaves the offer at index 0 in both cases.
    expect(opened.pop()?.[0]).toBe("UserLogin");
    events.emit("HAS_LOGIN_NOTIFY", {});
  }
  await frame();
  const [key, { onRouterBackAction, ...params }] = opened[0] ?? ["", {}];
  expect([key, params]).toEqual(["GoodsDetailsPage", { pageId: "1803", goodsId: 7 }]);
  // Going back from the offer calls `startAgain`, which makes the second start.
  if (typeof onRouterBackAction === "function") onRouterBackAction();
  await started(2);
});

it.each([
  ["1", 1, "分享成功"],
  ["0", 0, "分享取消"],
  ["-1", -1, "分享失败"],
])("tells the room how a share ended: %s", async (code, result, text) => {
  await startLive("5", { url: "u", title: "直播" });
  // Nobody has shared yet, so this status must not reach the room. The one sent after the result
  // must not either, as the listener stops at the first status.
  events.emit("shareStatus", { code: "1" });
  share();
  expect(sdk.singleShare).toHaveBeenCalledWith("u", "直播", undefined, undefined, "QQ");
  events.emit("shareStatus", { code });
  events.emit("shareStatus", { code: "1" });
  expect(room.setShareResult).toHaveBeenCalledExactlyOnceWith(result, text);
});

it("shares nothing without an address", async () => {
  await startLive("5");
  share();
  expect(room.setShareResult).toHaveBeenCalledExactlyOnceWith(-1, "分享失败");
});

it("hears a closed room no more, and tells it nothing", async () => {
  await startLive("5", { url: "u" });
  share();
  // Closing stops both listeners, the room's and the share's, so the sign-in request and the late
  // status find nobody.
  ask("live_close");
  ask("live_login");
  events.emit("shareStatus", { code: "1" });
  expect([opened, room.setShareResult.mock.calls]).toEqual([[], []]);
});
