/*
 * Asks a host for a newer logic package, has the phone's updater download it, and then marks it
 * for the next start, reloads into it or lets the user choose. A check runs from askForDeployment
 * through downloadUpgrade to alertSwitchVersion, and an error on the way ends it with a log entry.
 * The updater's constants are read once, when the module loads. Where there is no updater, a check
 * ends at once and calls to the updater are skipped.
 */
import { LogErr, LogInfo } from "@globals";
import { JSON_HEADERS } from "@network/requestBody";
import { events } from "@platform/events";
import { isPaymentOpen } from "@platform/native/PaymentLauncher";
import { nativeModule } from "@platform/native/registry";
import type { BundleDownload, BundleName } from "@platform/native/shell";
import { showAlert } from "@platform/overlay/alert";
import { oneAtATime } from "@platform/patience";
import type { Stop } from "@platform/stop";
import { send } from "@platform/transport";

export interface BundleDeployment {
  downloadUrl?: string;
  isPatch: boolean;
  /**
   * Passed to the updater as hashName, which together with bundleV names the package in downloads
   * and switches alike.
   */
  bundleJsMd5: string;
  bundleV: string | number;
  /** 1: at the next start; 2: ask the user; 3: at once. */
  updateType: number;
  description?: string;
}

const updater = nativeModule("BundleUpdater");
const nameOf = ({ bundleJsMd5, bundleV }: BundleDeployment): BundleName => ({
  hashName: bundleJsMd5,
  currentBundleVersion: bundleV,
});

/** Asks for newer logic packages, has the phone's updater load them, and switches by their type. */
export const BundleAutoUpgrade = {
  APPVERSION: updater?.packageVersion,
  LASTBUNDLEVERION: updater?.currentVersion,
  APPVERSIONUPDATED: updater?.appVersionUpdated,
  CURRENTBUNDLEVERSION: updater?.currentBundleVersion,
  isFirstTime: updater?.isFirstTime === true,

  /** One check at a time; its failures are only logged. */
  checkAutoUpgradeWithAppkey: oneAtATime(async (host: string, key: string) => {
    if (!updater || !host || !key) return;
    LogInfo("====checkAutoUpgrade==");
    try {
      const deployment = await askForDeployment(host, key);
      if (!deployment) return;
      // The switch has to wait for this: a failed download throws, so the updater is not told to
      // start a package it did not get.
      await BundleAutoUpgrade.downloadUpgrade(deployment);
      BundleAutoUpgrade.alertSwitchVersion(deployment);
    } catch (error) {
      LogErr("checkAutoUpgrade", error);
    }
  }),

  async downloadUpgrade(deployment: BundleDeployment): Promise<void> {
    if (!deployment.downloadUrl) return;
    // Throwing, rather than returning, also keeps the check from going on to the switch.
    if (!deployment.downloadUrl.startsWith("https://"))
      throw new Error("logic packages come over https only");
    // A patch needs the right base. With APPVERSION "1.0.0", an APPVERSIONUPDATED of "1.0.0" means
    // the patch is for the running package; "0.9.0" or nothing means it is for the installed one.
    const { APPVERSION, APPVERSIONUPDATED } = BundleAutoUpgrade;
    if (!deployment.isPatch) await BundleAutoUpgrade.downloadFullPackage(deployment);
    else if (APPVERSIONUPDATED && APPVERSIONUPDATED === APPVERSION) {
      await BundleAutoUpgrade.downloadPatchFromPpk(deployment);
    } else await BundleAutoUpgrade.downloadPatchFromPackage(deployment);
  },

  downloadFullPackage: (deployment: BundleDeployment) => updater?.downloadFullPackage(downloadOf(deployment)),
  downloadPatchFromPackage: (deployment: BundleDeployment) =>
    updater?.downloadPatchFromPackage(downloadOf(deployment)),
  // Unlike the other downloads, this one also names the package that the patch builds on, as the
  // updater reported it when the module loaded.
  downloadPatchFromPpk: (deployment: BundleDeployment) =>
    updater?.downloadPatchFromPpk({
      ...downloadOf(deployment),
      originHashName: BundleAutoUpgrade.LASTBUNDLEVERION,
    }),

  alertSwitchVersion(deployment: BundleDeployment): void {
    const atNextStart = () => updater?.setNeedUpdate(nameOf(deployment));
    // The payment is looked at when this runs, not when the alert opens, so a payment that is open
    // at the moment of the tap still puts the reload off.
    const atOnce = () => (isPaymentOpen() ? atNextStart() : updater?.reloadUpdate(nameOf(deployment)));
    // The types are compared strictly with the numbers 1, 2 and 3; for any other value nothing is
    // switched.
    if (deployment.updateType === 1) atNextStart();
    if (deployment.updateType === 3) atOnce();
    if (deployment.updateType !== 2) return;
    showAlert({
      title: "提示",
      message: deployment.description || "您有新的更新,是否立即使用?",
      buttons: [
        { text: "立即使用", onPress: atOnce },
        { text: "下次启动使用", onPress: atNextStart },
      ],
      dismissable: false,
    });
  },

  // The callback is answered without an updater too, so a caller does not wait in vain.
  bundleISNeedReload(answer: (waits: boolean) => void): void {
    if (updater) updater.bundleNeedReloadKey(answer);
    else answer(false);
  },
  /** Under an open payment the package waits for the next start. */
  setBundleNeedRelaod: () => void (isPaymentOpen() || updater?.setBundleNeedRelaod()),
  markSuccess: () => updater?.markSuccess(),

  addUpgradeDownloadProgress: (listener: (progress: unknown) => void): Stop =>
    events.on("bundleDownloadProgress", listener),
  addUpgradeUnzipProgress: (listener: (progress: unknown) => void): Stop =>
    events.on("bundleUnzipProgress", listener),
};

/**
 * The empty address is only there for the type when the call comes through downloadUpgrade, which
 * returns early without a downloadUrl.
 */
const downloadOf = (deployment: BundleDeployment): BundleDownload => ({
  updateUrl: deployment.downloadUrl ?? "",
  ...nameOf(deployment),
});

/**
 * A failed status or a code other than "0000" counts as no deployment and ends the check quietly.
 * A body that is not JSON throws, and the check logs it.
 */
async function askForDeployment(host: string, key: string): Promise<BundleDeployment | undefined> {
  const { APPVERSION, CURRENTBUNDLEVERSION } = BundleAutoUpgrade;
  // An updater that reports no bundle version asks with lastBundleVersion=0.
  const query = `appKey=${key}&appVersion=${APPVERSION}&lastBundleVersion=${CURRENTBUNDLEVERSION || "0"}`;
  const answer = await send({
    url: `${host}/api/deployment/?${query}`,
    method: "GET",
    headers: JSON_HEADERS,
  });
  if (!answer.ok) return undefined;
  const { code, data } = JSON.parse(answer.text);
  return code === "0000" ? data : undefined;
}
