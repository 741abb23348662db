import { readJumpRecord } from "@app/services/jumps/JumpRecord";
import { isAndroid } from "@globals";
import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { type Stop, stopAll } from "@platform/stop";
import { openTappedMessage } from "./openPushMessage";
import { readLaunchMessage } from "./readLaunchMessage";

export interface PushReceiveEvent {
  /** The message, or what the push service delivered. */
  msg: unknown;
  /** 2: a notification received on Android; 1: anything else. */
  type: 1 | 2;
}

declare module "@platform/events" {
  interface EventPayloads {
    /** Something has changed in the message centre. */
    YJ_USER_MSG_PUSH_RECEIVE: PushReceiveEvent;
  }
}

const announce = (type: 1 | 2) => (msg: unknown) => events.emit("YJ_USER_MSG_PUSH_RECEIVE", { msg, type });

/** Tells the screens of push messages, and opens what the user taps. */
export function hearPushMessages(): Stop {
  const stop = stopAll(
    events.on("YJ_APP_LOAD_COMPLETE", readLaunchMessage),
    events.on("pushMessageReceived", announce(1)),
    events.on("pushNotificationReceived", announce(2)),
    events.on("pushNotificationOpened", ({ extras }) => openTappedMessage(readJumpRecord(extras))),
    events.on("remoteNotificationReceived", announce(1)),
    events.on("remoteMessageReceived", openTappedMessage),
  );
  if (isAndroid) nativeModule("PushClient")?.start?.();
  return stop;
}
