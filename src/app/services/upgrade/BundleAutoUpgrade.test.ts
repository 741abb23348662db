/*
 * Checks which download an offered package leads to and how the app then switches to it, with the
 * phone's updater mocked and the deployment answered by a transport set up here. The service reads
 * the updater's constants while its module loads, so each test first puts the phone shell in place
 * and then imports the service afresh.
 */
import { setTransport } from "@platform/transport";
import { afterEach, expect, it, vi } from "vitest";
import type { BundleDeployment } from "./BundleAutoUpgrade";

// Hoisted above the imports, so the version already stands in the document when the imported
// modules run.
vi.hoisted(() => {
  document.documentElement.dataset.version = "1.0.0";
});

const deployment: BundleDeployment = {
  downloadUrl: "https://update.example/b.zip",
  isPatch: false,
  bundleJsMd5: "hash-2",
  bundleV: 2,
  updateType: 1,
};

const updater = (constants: object) => ({
  packageVersion: "1.0.0",
  ...constants,
  downloadFullPackage: vi.fn(async () => {}),
  downloadPatchFromPackage: vi.fn(async () => {}),
  downloadPatchFromPpk: vi.fn(async () => {}),
  setNeedUpdate: vi.fn(),
  reloadUpdate: vi.fn(),
  bundleNeedReloadKey: vi.fn(),
  setBundleNeedRelaod: vi.fn(),
  markSuccess: vi.fn(),
});

/** Loads the service in a phone whose updater reports these constants. */
async function load(constants: object, offered: Partial<BundleDeployment>) {
  // Without the reset, the import below would hand back the service of an earlier test, still
  // holding that test's constants.
  vi.resetModules();
  const module = updater(constants);
  window.phoneShell = { modules: { BundleUpdater: module } };
  const asked: string[] = [];
  // Imported again on purpose: after the reset the service gets a new transport module, and the
  // one imported at the top is no longer the one it sends through.
  const { setTransport } = await import("@platform/transport");
  setTransport(async ({ url }) => {
    asked.push(url);
    return {
      ok: true,
      status: 200,
      text: JSON.stringify({ code: "0000", data: { ...deployment, ...offered } }),
    };
  });
  const { BundleAutoUpgrade } = await import("./BundleAutoUpgrade");
  const check = () => BundleAutoUpgrade.checkAutoUpgradeWithAppkey("https://update.example", "key");
  return { module, asked, check };
}

afterEach(() => {
  window.phoneShell = undefined;
  setTransport();
});

// The installed version is "1.0.0" throughout. A patch goes onto the running package only when
// appVersionUpdated equals it; with "0.9.0" it goes onto the installed one.
it.each([
  ["a whole package", {}, { isPatch: false }, "downloadFullPackage"],
  [
    "a patch of the installed package",
    { appVersionUpdated: "0.9.0" },
    { isPatch: true },
    "downloadPatchFromPackage",
  ],
  [
    "a patch of the running package",
    { appVersionUpdated: "1.0.0" },
    { isPatch: true },
    "downloadPatchFromPpk",
  ],
] as const)("downloads %s", async (_what, constants, offered, operation) => {
  const { module, check } = await load({ ...constants, currentVersion: "hash-1" }, offered);
  await check();
  expect(module[operation]).toHaveBeenCalledWith(
    expect.objectContaining({ hashName: "hash-2", currentBundleVersion: 2 }),
  );
  // The deployment's updateType is 1, so the package is marked for the next start.
  expect(module.setNeedUpdate).toHaveBeenCalledWith({ hashName: "hash-2", currentBundleVersion: 2 });
});

it("runs one check at a time, and another after a failed one", async () => {
  const { module, asked, check } = await load({}, { updateType: 3 });
  // Only the first download fails; the later check gets through.
  module.downloadFullPackage.mockRejectedValueOnce(new Error("no space"));
  // The second call comes while the first is still running, so a single request goes out. It
  // reports bundle version 0 because the updater names none.
  await Promise.all([check(), check()]);
  expect(asked).toEqual([
    "https://update.example/api/deployment/?appKey=key&appVersion=1.0.0&lastBundleVersion=0",
  ]);
  expect(module.reloadUpdate).not.toHaveBeenCalled();
  await check();
  expect(module.reloadUpdate).toHaveBeenCalledTimes(1);
});

it("loads no package that comes unprotected", async () => {
  // The refusal is thrown before the updater is called, and it skips the switch as well.
  const { module, check } = await load({}, { downloadUrl: "http://update.example/b.zip" });
  await check();
  expect(module.downloadFullPackage).not.toHaveBeenCalled();
  expect(module.setNeedUpdate).not.toHaveBeenCalled();
});
