/*
 * Passes a room to the phone's native module and turns the module's `action_from_live` events into
 * calls of that room's callbacks. The open room and its listener are module state: `startLive`
 * sets both, `live_close` clears both, and events in between go to the room started last.
 */
import { LogInfo } from "@globals";
import { events } from "@platform/events";
import { standInLiveRoom } from "@platform/native/LiveRoomModule";
import { nativeModule } from "@platform/native/registry";
import type { LiveActionEvent, LiveId, LivePlatform } from "@platform/native/shell";
import type { Stop } from "@platform/stop";

/** A room to open, and what its viewer's wishes lead to. */
export interface LiveRoom {
  liveId: LiveId;
  /** Left out for a guest. */
  userInfo?: { customerId: string; token: string };
  couponButton?: { title: string; liveCouponCallback: () => void };
  liveLoginCallback: () => void;
  liveShareCallback: (platform: LivePlatform) => void;
  liveCloseCallback: () => void;
}

export const ShareResult = {
  success: [1, "分享成功"],
  cancel: [0, "分享取消"],
  fail: [-1, "分享失败"],
} as const;

standInLiveRoom();

let room: LiveRoom | undefined;
let stopHearing: Stop | undefined;

/** Opens the phone's live room and answers what it asks of the app. One room at a time. */
export const LiveProtocol = {
  startLive(next: LiveRoom): void {
    const { liveId, userInfo, couponButton } = next;
    room = next;
    // A second start without a close replaces the room but keeps the one listener; another would
    // answer each event twice.
    stopHearing ??= events.on("action_from_live", answerRoom);
    LogInfo("startHJLive", liveId, couponButton?.title);
    nativeModule("LiveRoomModule")?.startHJLive(
      liveId,
      userInfo?.customerId ?? "",
      userInfo?.token ?? "",
      couponButton?.title ?? "",
    );
  },

  setLiveShareResult([code, text]: (typeof ShareResult)[keyof typeof ShareResult]): void {
    nativeModule("LiveRoomModule")?.setShareResult(code, text);
  },
};

function answerRoom(event: LiveActionEvent): void {
  if (event.action === "live_share") room?.liveShareCallback(event.platform);
  if (event.action === "live_login") room?.liveLoginCallback();
  if (event.action === "live_coupon") room?.couponButton?.liveCouponCallback();
  if (event.action === "live_close") leaveRoom();
}

function leaveRoom(): void {
  // The callback is reached through `room`, so it has to run before `room` is cleared.
  // `stopHearing` must end up undefined, or `??=` in `startLive` would not listen for the next
  // room.
  room?.liveCloseCallback();
  stopHearing?.();
  stopHearing = undefined;
  room = undefined;
}
