import { HelperUtils } from "@globals";

/** Counts a step of who has forgotten the password; a reset from the settings isn't counted. */
export function countStep(code: number, fromController: string | undefined): void {
  if (fromController === "UserLogin") HelperUtils.uploadAction(code);
}
