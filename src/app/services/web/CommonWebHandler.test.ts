/*
 * Sends page messages through handleAction and checks what comes of them: a scene in the router, a
 * call on the host, or an answer to the page. One host serves all tests, and its own sendMessage
 * and its sound handler both write into told, so answers from either path are read there. Most
 * messages are sent as trusted; the first test sends them as untrusted.
 */
import { setUser } from "@globals";
import { flushInteractions } from "@platform/interactions";
import { standIn } from "@platform/native/registry";
import { router, type SceneRecord } from "@platform/router/Router";
import { watchRequests } from "@test/requests";
import { beforeEach, expect, it, vi } from "vitest";
import { CommonWebAudioHandler } from "./CommonWebAudioHandler";
import { handleAction } from "./CommonWebHandler";
import type { PageMessage } from "./readMessage";
import type { WebPageHost } from "./WebPageHost";

const screen = async () => ({ default: () => null });
const told: PageMessage[] = [];
const sendMessage = (message: PageMessage) => void told.push(message);
const host: WebPageHost = {
  sendMessage,
  go: vi.fn(),
  share: vi.fn(),
  refreshWeb: vi.fn(),
  closeScene: vi.fn(),
  extraParams: undefined,
  sound: new CommonWebAudioHandler(sendMessage),
};

beforeEach(() => {
  // Emptied in place, because host and its sound handler keep writing to this same array. The
  // host's extraParams are not reset here, so a test that expects none must run before one that
  // sets them.
  told.length = 0;
  setUser({ token: "T" });
  router.start(["MainScreen", "UserLogin", "ConfirmPay", "SelectBrands"].map((key) => [key, screen]));
});

const ask = (message: PageMessage, trusted = true) => {
  handleAction(message, trusted, host);
  flushInteractions();
};
const shown = (): [string | undefined, SceneRecord | undefined] => [router.shown?.key, router.shown?.params];

it("lets foreign pages move, and nothing else", () => {
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  setUser({});
  // With trusted false, needLogin and extraParams are both ignored: GoBack still reaches host.go
  // for a guest, and the host's extraParams stay undefined.
  ask({ actionName: "GoBack", needLogin: true, extraParams: { id: 1 } }, false);
  for (const actionName of ["UserLogin", "openURL", "share", "pay"]) {
    ask({ actionName, url: "https://h/", needLogin: true }, false);
  }
  expect(host.go).toHaveBeenCalledWith(-1);
  expect([open, host.share].map((one) => vi.mocked(one).mock.calls.length)).toEqual([0, 0]);
  expect([shown()[0], host.extraParams]).toEqual(["MainScreen", undefined]);
});

it("opens the scene that a message names, signed in where that is asked for", () => {
  // Every object inherits a "constructor", so a plain lookup in the action tables would find one;
  // Object.hasOwn keeps it out and no scene may open.
  ask({ actionName: "constructor" });
  expect(shown()[0]).toBe("MainScreen");
  setUser({});
  ask({ actionName: "ConfirmPay", needLogin: true });
  expect(shown()[0]).toBe("UserLogin");
  // The order keeps its fee but loses a payJsonUrl on a foreign host; the next message shows that
  // one on our own host stays.
  ask({ actionName: "ConfirmPay", order: { fee: 1, payJsonUrl: "https://evil.example/" } });
  expect(shown()).toEqual(["ConfirmPay", expect.objectContaining({ order: { fee: 1 } })]);
  const order = { fee: 1, payJsonUrl: "https://api.yunjuchefu.example/pay" };
  ask({ actionName: "ConfirmPay", order });
  expect(shown()).toEqual(["ConfirmPay", expect.objectContaining({ order })]);
  expect(shown()[1]?.clickbackFun).toBe(host.closeScene);
});

it("loads the page again with the fields it needs of a picked car", () => {
  ask({ actionName: "SelectBrands", needParams: { keys: ["brandName"] } });
  const pick = shown()[1]?.callBack;
  // The page asked for brandName alone, yet id and carSerialId come along too, while price is left
  // out.
  if (typeof pick === "function") pick({ id: 7, carSerialId: 3, brandName: "云驰", price: 1 });
  expect(host.extraParams).toEqual({ brandName: "云驰", id: 7, carSerialId: 3 });
  expect(host.refreshWeb).toHaveBeenCalledTimes(1);
});

// A payment that resolves is judged by its text, one that rejects by its code; an error without a
// code becomes "-1".
it.each([
  [() => Promise.resolve("交易成功"), "0"],
  [() => Promise.resolve("交易拒绝"), "-4"],
  [() => Promise.reject({ code: "-2" }), "-2"],
  [() => Promise.reject(new Error("gone")), "-1"],
])("tells the page how a payment ended", async (pay, code) => {
  const switchPayMethod = vi.fn(pay);
  standIn("PaymentLauncher", { switchPayMethod });
  ask({ actionName: "pay", payId: { id: 1 } });
  await vi.waitFor(() => expect(told).toEqual([{ actionName: "payResult", code }]));
  expect(switchPayMethod).toHaveBeenCalledWith('{"id":1}', "wechat");
});

it("uploads only what the page has recorded, and answers why it did not", async () => {
  const sent = watchRequests();
  // Nothing was recorded under this uri, so there is no file to send, and the page gets a
  // statusDesc instead of an upload.
  ask({ actionName: "upLoadAudio", uri: "file:///etc/passwd" });
  await vi.waitFor(() => expect(told).toHaveLength(1));
  expect(told[0]?.result).toEqual({ statusDesc: expect.any(String) });
  expect(sent).toEqual([]);
});

it("says when a recording could not begin", async () => {
  ask({ actionName: "startRecord" });
  const failed = { actionName: "startRecord", status: -1, msg: "start record failed!", uri: null };
  await vi.waitFor(() => expect(told).toEqual([failed]));
});
