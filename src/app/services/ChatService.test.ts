/*
 * Runs ChatService against a mocked native chat and checks the group and item text handed over,
 * the sign-in gate and the upgrade notice.
 */
import { settings, setUser } from "@globals";
import { standIn } from "@platform/native/registry";
import type { Chat } from "@platform/native/shell";
import { RootLayer } from "@platform/overlay/rootLayer";
import { router } from "@platform/router/Router";
import { draw, settle } from "@test/draw";
import { createElement } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ChatService } from "./ChatService";

const own = settings.chatGroups.production;
const chat = { openChatWithGoodId: vi.fn(), login: vi.fn(), logout: vi.fn() } satisfies Chat;
beforeEach(() => standIn("Chat", chat));
// Clearing forgets the calls but keeps implementations, so the logout that throws in the last test
// would still throw in a test added after it.
afterEach(() => {
  vi.clearAllMocks();
  setUser({});
});

// 250000 is over 10000 and becomes 25.00万元; 10000 itself is not, and stays in 元. The text "0" is
// truthy and gives 0.0元, while the number 0 adds no price.
it.each([
  [1024, "fixed", 250000, "yj_1024_9999", "fixedYJ25.00万元"],
  ["88", "c2b", 10000, "yj_88_9999", "c2bYJ10000.00元"],
  ["5430000", "help", "9999", own, "helpYJ9999.00元"],
  [0, "", "0", own, "YJ0.0元"],
  ["", "seckill", 0, own, "seckill"],
  [undefined, "group", undefined, own, "group"],
])("merchant %s and item %s at %s open group %s on %s", (merchant, item, price, group, about) => {
  setUser({ token: "token" });
  ChatService.openChatWithGoodId(7, merchant, item, price);
  expect(chat.openChatWithGoodId).toHaveBeenCalledWith("7", group, about);
});

it("takes a signed-out user to the sign-in screen, unless the chat needs no sign-in", () => {
  router.start([
    ["MainScreen", vi.fn()],
    ["UserLogin", vi.fn()],
  ]);
  // With needLogin false the sign-in isn't asked for; the next call stops there, so the count
  // stays at one.
  ChatService.openChatWithGoodId("", "", "", "", false);
  expect(chat.openChatWithGoodId).toHaveBeenCalledTimes(1);
  ChatService.openChatWithGoodId("7", "88", "fixed", 1);
  expect([chat.openChatWithGoodId.mock.calls.length, router.shown?.key]).toEqual([1, "UserLogin"]);
});

it("tells when the installed app is too old for the chat", async () => {
  const screen = await draw(createElement(RootLayer));
  chat.logout.mockImplementation(() => {
    throw new Error("no such method");
  });
  // callChat catches the throw and opens the same dialog as for a missing module.
  await settle(ChatService.logout);
  expect(screen.text()).toContain("版本过低，请升级后再尝试该功能。");
});
