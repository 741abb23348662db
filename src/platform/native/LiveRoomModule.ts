/*
 * Replaces the video room with an alert whose buttons each emit one "action_from_live" event.
 * Where nobody may be asked, a toast appears and the room counts as closed at once.
 */
import { events } from "../events";
import { showAlert } from "../overlay/alert";
import { showToast } from "../overlay/toast";
import { standInsMayAsk } from "./askOutcome";
import { standIn } from "./registry";
import type { LiveActionEvent } from "./shell";

/**
 * Returns a handler, so the event waits until a button is pressed.
 */
const tell = (event: LiveActionEvent) => () => events.emit("action_from_live", event);

/** A page has no live room: developers choose what a viewer would ask of the app. */
export function standInLiveRoom(): void {
  standIn("LiveRoomModule", {
    startHJLive(liveId, customerId, _token, couponTitle) {
      const close = tell({ action: "live_close" });
      if (!standInsMayAsk()) {
        showToast("请在手机应用中观看直播");
        // Without this the app would hear nothing of a room that never opened.
        close();
        return;
      }
      // Built in any case, but shown only when there is a title.
      const coupon = { text: couponTitle, onPress: tell({ action: "live_coupon" }) };
      showAlert({
        title: `直播间 ${liveId}`,
        message: customerId ? `用户 ${customerId}` : "游客",
        dismissable: false,
        buttons: [
          { text: "关闭", onPress: close },
          { text: "登录", onPress: tell({ action: "live_login" }) },
          { text: "分享到微信", onPress: tell({ action: "live_share", platform: "share_wechat" }) },
          ...(couponTitle ? [coupon] : []),
        ],
      });
    },
    setShareResult: (_code, text) => showToast(text),
  });
}
