import { followLink } from "@app/services/links/followLink";
import { SchemeListener } from "@app/services/links/SchemeListener";
import { isAndroid, LogInfo } from "@globals";
import { maskSecrets } from "@network/secrets";
import { clock } from "@platform/clock";
import { launchLink, onLink } from "@platform/links";
import { type Stop, stopAll } from "@platform/stop";

const LAUNCH_LINK_DELAY_MS = 6000;

/** Follows the link that launched the app, after the launch pictures, and later ones as they come. */
export function hearLinks(): Stop {
  const stops = [onLink(followLink)];
  if (isAndroid) stops.push(SchemeListener.start());
  const link = launchLink();
  if (link) {
    LogInfo("launchLink", maskSecrets(link));
    stops.push(clock.after(LAUNCH_LINK_DELAY_MS, () => followLink(link)));
  }
  return stopAll(...stops);
}
