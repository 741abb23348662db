import { events } from "@platform/events";
import type { LivePlatform } from "@platform/native/shell";
import type { Stop } from "@platform/stop";
import { type ShareObject, ShareService } from "../ShareService";
import { LiveProtocol, ShareResult } from "./LiveProtocol";

const shares: Readonly<Record<string, (share: ShareObject) => void>> = {
  share_wechat: ShareService.shareToWXFriend,
  share_timeline: ShareService.shareToWXTimeLine,
  share_qq: ShareService.shareToQQFriend,
  share_weibo: ShareService.shareToWeibo,
} satisfies Record<LivePlatform, unknown>;

const results: Readonly<Record<string, (typeof ShareResult)[keyof typeof ShareResult]>> = {
  "1": ShareResult.success,
  "0": ShareResult.cancel,
};

let stopHearing: Stop | undefined;

/** A room that has closed hears no more of its share. */
export const stopSharing = (): void => stopHearing?.();

/** Shares what the room was opened with, and tells the room how that ended. */
export function shareFromLive(platform: LivePlatform, share?: ShareObject): void {
  const run = shares[platform];
  if (share?.url && run) {
    stopSharing();
    stopHearing = events.on("shareStatus", ({ code }) => {
      stopSharing();
      LiveProtocol.setLiveShareResult(results[code] ?? ShareResult.fail);
    });
    run(share);
  } else LiveProtocol.setLiveShareResult(ShareResult.fail);
}
