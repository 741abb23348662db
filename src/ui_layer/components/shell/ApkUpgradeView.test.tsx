/*
 * Drives the upgrade box as a user would, by the text it shows and the buttons tapped. Each test
 * draws a new view over wifi with no stored delay, sets the service's answer with `offer`, runs
 * `check`, then taps. Downloads, the browser and the device module are replaced, so a test decides
 * how each of them ends.
 */
import type { ApkUpgradeInfo } from "@app/services/upgrade/InstallerOffer";
import { HelperUtils } from "@globals";
import { SettingStorage } from "@network/SettingStorage";
import { standIn } from "@platform/native/registry";
import { downloads } from "@platform/storage/downloads";
import { bend } from "@service/control";
import { draw, settle } from "@test/draw";
import { pass, stopTimers } from "@test/time";
import { createRef } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ApkUpgradeView } from "./ApkUpgradeView";

const HOUR = 3_600_000;
/**
 * Fields in `data` win over those of `OFFER`, being spread last. Null stays null, which is how a
 * test says that there is no update.
 */
const offer = (data: ApkUpgradeInfo | null) =>
  bend({
    path: "isUpgrade",
    refuse: { code: "1", msg: "", success: true, data: data && { ...OFFER, ...data } },
  });
const OFFER = { markedWords: "修复了一些问题", downloadUrl: "https://example.com/new.apk" };

let view: ApkUpgradeView;
let page: Awaited<ReturnType<typeof draw>>;

// The view reads the connection type for its first state, so `navigator` has to be replaced before
// the drawing.
beforeEach(async () => {
  await SettingStorage.delete("NEXT_UPDATE_DATETIME");
  vi.stubGlobal("navigator", Object.assign(Object.create(navigator), { connection: wifi }));
  const held = createRef<ApkUpgradeView>();
  page = await draw(<ApkUpgradeView ref={held} />);
  if (!held.current) throw new Error("nothing was drawn");
  view = held.current;
});
afterEach(async () => {
  await page.close();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
/**
 * One object serves all tests, so a test that changes its type has to set it back.
 */
const wifi = Object.assign(new EventTarget(), { type: "wifi" });

const check = (manual?: boolean) => settle(() => view.checkUpdate(manual));
const shown = () => page.text();

// The columns after the name: the answer, how many ms from now the delay ends, whether the user
// asked, and whether the box is expected. A delay of 0 has run out by the time of the check.
it.each([
  ["an optional offer", { upgradeType: 2 }, 0, false, true],
  ["an optional offer that was put off", { upgradeType: 2 }, HOUR, false, false],
  ["the same when the user asks", { upgradeType: 2 }, HOUR, true, true],
  ["a forced offer that was put off", { upgradeType: "1" }, HOUR, false, true],
  ["type 0 as text", { upgradeType: "0" }, 0, false, true],
  ["type 0", { upgradeType: 0 }, 0, false, false],
  ["no answer", null, 0, false, false],
])("decides on %s", async (_, data, putOff, manual, offered) => {
  await SettingStorage.set("NEXT_UPDATE_DATETIME", { netUpdateDateTime: Date.now() + putOff });
  offer(data);
  await check(manual);
  expect(shown().includes("发现新版本")).toBe(offered);
  // A forced offer shows no button for later, so the two texts are checked apart.
  expect(shown().includes("以后再说")).toBe(offered && data?.upgradeType !== "1");
});

it("puts an optional offer off for as long as the service says", async () => {
  offer({ upgradeType: 2, remindTime: "24" });
  await check();
  await page.tap("以后再说");
  const stored = await SettingStorage.get("NEXT_UPDATE_DATETIME");
  // The 24 counts as hours: 86,400,000 ms, less 5 seconds for the time that passes between storing
  // and comparing.
  expect((stored?.netUpdateDateTime ?? 0) - Date.now()).toBeGreaterThan(24 * HOUR - 5000);
});

it("loads the installer over wifi and hands its address to the browser", async () => {
  const open = vi.spyOn(HelperUtils, "openUrl").mockReturnValue();
  vi.spyOn(downloads, "start").mockReturnValue({ id: 1, done: Promise.resolve() });
  offer({ upgradeType: 1 });
  await check();
  await page.tap("立即更新");
  expect(shown()).toContain("下载完成");
  expect(open).toHaveBeenCalledWith(OFFER.downloadUrl);
  expect(shown()).not.toContain("取消");
});

it("leaves all of it to a shell that installs, and tells of no progress", async () => {
  const InstallApk = vi.fn();
  standIn("DeviceInfoModule", { InstallApk });
  const download = vi.spyOn(downloads, "start");
  offer({ upgradeType: 1 });
  await check();
  await page.tap("立即更新");
  expect(InstallApk).toHaveBeenCalledWith(OFFER.downloadUrl);
  expect(download).not.toHaveBeenCalled();
  // The whole text is compared: title and body with no button, because the offer is forced and
  // nothing has failed yet.
  expect(shown()).toBe("正在更新安装包下载完成后，请按提示安装");
});

const broken = () => {
  throw new Error("broken");
};
// The waits of 60,000 and 3000 ms match the view's two time limits. The last case needs two taps,
// since cancelling a download asks for confirmation first.
it.each([
  ["the download fails", { download: async () => broken() }, 0, ["以后再说"]],
  ["the shell fails", { InstallApk: broken }, 0, ["以后再说"]],
  ["nothing comes of the shell's work", { InstallApk: vi.fn() }, 60_000, ["以后再说"]],
  ["nothing comes of the installation", {}, 3000, ["取消", "确定"]],
])("lets the user out of a forced offer when %s", async (_, faults, waitMs, wayOut) => {
  // Without a `download` of its own a case gets one that succeeds. What remains is the device
  // module, and without `InstallApk` there the view downloads by itself.
  const {
    download = async () => {},
    ...device
  }: { download?: () => Promise<void>; InstallApk?: () => void } = faults;
  standIn("DeviceInfoModule", device);
  vi.spyOn(HelperUtils, "openUrl").mockReturnValue();
  // The promise is made when the download starts. A rejected one made earlier would have nobody to
  // handle it yet.
  vi.spyOn(downloads, "start").mockImplementation(() => ({ id: 1, done: download() }));
  offer({ upgradeType: 1 });
  await check();
  // The clock is replaced before the tap, so that the time limit set by the tap runs on it.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  await page.tap("立即更新");
  await settle(() => vi.advanceTimersByTime(waitMs));
  for (const button of wayOut) await page.tap(button);
  await settle(() => vi.advanceTimersByTime(250));
  expect(shown()).toBe("");
});

it("asks before it uses another network, and comes back to the offer when the download fails", async () => {
  vi.spyOn(downloads, "start").mockImplementation(() => ({ id: 1, done: Promise.reject(new Error("404")) }));
  offer({ upgradeType: 1 });
  await check();
  await settle(() => {
    wifi.type = "cellular";
    wifi.dispatchEvent(new Event("change"));
  });
  await page.tap("立即更新");
  expect(shown()).toContain("流量费用");
  // The network is still cellular here, but retrying counts as consent and starts the download
  // without asking again.
  await page.tap("重试");
  expect(shown()).toContain("立即更新");
  wifi.type = "wifi";
});

it("refuses an installer that comes over http", async () => {
  const download = vi.spyOn(downloads, "start");
  offer({ upgradeType: 1, downloadUrl: "http://example.com/new.apk" });
  await check();
  await page.tap("立即更新");
  expect(shown()).toContain("立即更新");
  expect(download).not.toHaveBeenCalled();
});

it("says nothing of a download that the user stopped", async () => {
  // The promise below runs its function at once, so `fail` is the real rejection before anything
  // can stop the download.
  let fail: (error: Error) => void = () => {};
  const done = new Promise<void>((_, failed) => {
    fail = failed;
  });
  vi.spyOn(downloads, "start").mockReturnValue({ id: 7, done });
  // Stopping rejects the pending download, which leads `downfile` into its catch while it already
  // counts as stopped.
  const stop = vi.spyOn(downloads, "stop").mockImplementation(() => fail(new Error("stopped")));
  offer({ upgradeType: 2 });
  await check();
  stopTimers();
  for (const button of ["立即更新", "取消", "确定"]) await page.tap(button);
  await pass(250);
  expect(stop).toHaveBeenCalledWith(7);
  expect(shown()).toBe("");
});
