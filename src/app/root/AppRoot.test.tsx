/*
 * Draws `AppRoot` with its content and toasts mocked, and checks its three duties: telling
 * uncaught errors, taking over a developer's servers, and upgrading the logic package. `start`
 * mounts it and waits for idle work and lazy imports; the hook after each test unmounts it and
 * puts mode and servers back.
 */
import { BundleAutoUpgrade } from "@app/services/upgrade/BundleAutoUpgrade";
import { Cnf, RunEnvironment, setCnf } from "@globals";
import { LocalKey, LocalStore } from "@network/LocalStore";
import { flushInteractions } from "@platform/interactions";
import { standIn } from "@platform/native/registry";
import type { BundleUpdater } from "@platform/native/shell";
import { showToast } from "@platform/overlay/toast";
import { draw, settle } from "@test/draw";
import { afterEach, expect, it, vi } from "vitest";
import { AppRoot } from "./AppRoot";

vi.mock("./MainProvider", () => ({ MainProvider: () => null }));
vi.mock("@platform/overlay/toast", () => ({ showToast: vi.fn() }));

/**
 * Kept before any test calls for an override, since `setCnf` changes what `Cnf` gives.
 */
const servers = Cnf;
let close = async () => {};
const start = async () => {
  ({ close } = await draw(<AppRoot />));
  await settle(flushInteractions);
  await vi.dynamicImportSettled();
};
afterEach(async () => {
  RunEnvironment.mode = "prod";
  await close();
  setCnf(servers);
});

it("tells each new uncaught error once, and nothing of the browser's own notices", async () => {
  await start();
  const [one, other] = [new Error("one"), new Error("other")];
  // The third event carries no error object, so the count must stay at 1.
  const told = [one, one, undefined, other].map((error) => {
    window.dispatchEvent(new ErrorEvent("error", { error, message: "ResizeObserver loop" }));
    return vi.mocked(showToast).mock.calls.length;
  });
  expect(told).toEqual([1, 1, 1, 2]);
});

// Empty text, broken JSON and "null" all leave the built-in servers; in prod even a valid override
// is passed over.
it.each([
  ["uat", '{"API_DOMAIN":"https://own.example"}', "https://own.example"],
  ["uat", "", servers.API_DOMAIN],
  ["uat", "{", servers.API_DOMAIN],
  ["uat", "null", servers.API_DOMAIN],
  ["prod", '{"API_DOMAIN":"https://own.example"}', servers.API_DOMAIN],
] as const)("in %s, a developer's own servers %s lead to %s", async (mode, text, address) => {
  // Mode and stored text must be set before `start`, as the override is read on mounting.
  RunEnvironment.mode = mode;
  await LocalStore.set(LocalKey.DEV_SETTING_HTTP, text);
  await start();
  expect(Cnf.API_DOMAIN).toBe(address);
});

it("comes back from the background with the package that waits, else asks for a newer one", async () => {
  const load = vi.spyOn(BundleAutoUpgrade, "setBundleNeedRelaod");
  const ask = vi.spyOn(BundleAutoUpgrade, "checkAutoUpgradeWithAppkey");
  const waits = vi.spyOn(BundleAutoUpgrade, "bundleISNeedReload");
  const hidden = vi.spyOn(document, "hidden", "get");
  standIn("BundleUpdater", {} as BundleUpdater);
  await start();
  const comeBack = async (waiting: boolean) => {
    waits.mockImplementationOnce((answer) => answer(waiting));
    // Hidden, then shown: the step from background to active that counts as a return.
    for (const away of [true, false]) {
      hidden.mockReturnValue(away);
      document.dispatchEvent(new Event("visibilitychange"));
    }
    flushInteractions();
    await vi.dynamicImportSettled();
    return [load.mock.calls.length, ask.mock.calls.length];
  };
  expect(ask).toHaveBeenCalledWith(servers.CODE_PUSH_URL, servers.ANDROID_CODE_PUSH_KEY);
  // Mounting has already asked once. The first return loads the waiting package, giving [1, 1];
  // the second finds none and asks again, giving [1, 2].
  expect([await comeBack(true), await comeBack(false)]).toEqual([
    [1, 1],
    [1, 2],
  ]);
});
