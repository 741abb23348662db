/*
 * Tests the developer menu's actions by tapping their labels, and the condition under which the
 * menu is declared at all.
 */
import { STORAGE, settings } from "@globals";
import { standIn } from "@platform/native/registry";
import { drawScreen } from "@test/drawScreen";
import { afterEach, expect, it, vi } from "vitest";
import TestRouter from "./TestRouter";

afterEach(() => {
  // The last test sets this on the window, where it would outlive the test.
  window.phoneShell = undefined;
});

it("clears the discover tab's lists and banners of all columns, and nothing else", async () => {
  const keys = ["DISCOVERYLISTDATA31", "DISCOVERYSWIPERDATA", "DISCOVERYTABS"];
  await Promise.all(keys.map((key) => STORAGE.save({ key, data: key })));
  const { tap, told } = await drawScreen(<TestRouter />);
  await tap("清除发现模块接口缓存");
  expect(await told()).toBe("清除配置");
  // Loading a removed key rejects, which is turned into "gone" so that all three results can be
  // compared at once.
  const left = await Promise.all(keys.map((key) => STORAGE.load({ key }).catch(() => "gone")));
  expect(left).toEqual(["gone", "gone", "DISCOVERYTABS"]);
});

it("opens the production group's chat for a guest", async () => {
  const openChatWithGoodId = vi.fn();
  standIn("Chat", { openChatWithGoodId, login() {}, logout() {} });
  await (await drawScreen(<TestRouter />)).tap("小能");
  expect(openChatWithGoodId).toHaveBeenCalledWith("90002", settings.chatGroups.production, "");
});

it.each([
  ["prod", false],
  ["pro-prod", false],
  ["uat", true],
])("a production build running in %s has the menu: %s", async (runtimeEnv, declared) => {
  // `testMenuScenes` is decided while its module loads. Without the reset a later case would get
  // the module, and the answer, of an earlier one.
  vi.resetModules();
  window.phoneShell = { modules: { DeviceInfoModule: { runtimeEnv } } };
  const { testMenuScenes } = await import("../scenes");
  expect("TestRouter" in testMenuScenes).toBe(declared);
});
