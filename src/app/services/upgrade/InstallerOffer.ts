import { codeOf } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { isDone } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { SettingStorage } from "@network/SettingStorage";
import { clock } from "@platform/clock";

export interface ApkUpgradeInfo {
  /** Nothing or 0: no upgrade; 1: a forced one; anything else, "0" as text too: an optional one. */
  upgradeType?: number | string;
  /** What the offer says. */
  markedWords?: string;
  downloadUrl?: string;
  /** How many hours the user can put an optional offer off. */
  remindTime?: number | string;
}

const HOUR_MS = 3_600_000;
// Browsers trust this machine's own services like https.
const SAFE_SOURCE = /^(https:\/\/|http:\/\/(127\.0\.0\.1|localhost)[:/])/i;

export const InstallerOffer = {
  /** A newer installer than the running one, if there is any. */
  async find(): Promise<ApkUpgradeInfo | undefined> {
    const answer = await HttpClient.get<ApkUpgradeInfo>(ApiEndpoints.IS_UPGRADE, { clients: 1 });
    return isDone(answer) && answer.data?.upgradeType ? answer.data : undefined;
  },

  isForced: ({ upgradeType }: ApkUpgradeInfo): boolean => codeOf(upgradeType) === 1,

  /** Installers come over https only. */
  isSafe: ({ downloadUrl = "" }: ApkUpgradeInfo): boolean => SAFE_SOURCE.test(downloadUrl),

  async isPutOff(): Promise<boolean> {
    const until = (await SettingStorage.get("NEXT_UPDATE_DATETIME"))?.netUpdateDateTime;
    return until !== undefined && until > clock.now();
  },

  putOff({ remindTime }: ApkUpgradeInfo): void {
    const hours = Number(remindTime);
    if (!hours) return;
    SettingStorage.set("NEXT_UPDATE_DATETIME", { netUpdateDateTime: clock.now() + hours * HOUR_MS });
  },
};
