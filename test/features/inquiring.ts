import { HelperUtils } from "@globals";
import { SessionStore } from "@network/SessionStore";
import { letStandInsAsk } from "@platform/native/askOutcome";
import { router, type SceneRecord } from "@platform/router/Router";
import { onTestFinished, vi } from "vitest";
import { settle } from "../draw";
import { drawScene } from "../drawScene";
import { watchRequests } from "../requests";
import { allowQuickTaps } from "../taps";

/** The demo user's inquiries. */
export const DEMO = {
  unpaid: "880260100015",
  waiting: "880260100014",
  quoted: "880260100013",
  bought: "880260100012",
  cancelled: "880260100011",
};

/** Opens a scene of the floor-price inquiry on a phone that takes quick taps. */
export async function drawInquiryScene(key: string, params: SceneRecord = {}) {
  letStandInsAsk(true);
  allowQuickTaps();
  const counted = vi.spyOn(HelperUtils, "uploadAction");
  onTestFinished(() => {
    vi.restoreAllMocks();
    SessionStore.clearLoginInfo();
  });
  const sent = watchRequests();
  const scene = await drawScene(key, params);
  /** Taps a text as soon as it is shown. */
  const press = async (text: string) => {
    await scene.shows(text);
    await scene.tap(text);
  };
  return {
    ...scene,
    press,
    sent,
    asked: (part: string) => sent.filter(({ url }) => url.includes(part)).map(({ url }) => url),
    clicks: () => counted.mock.calls.map(([code]) => code),
    /** Waits until these scenes are open, and no other is drawn. */
    reaches: (...keys: string[]) =>
      vi.waitFor(async () => {
        await settle();
        const drawn = router.scenes.slice(1).map(({ key }) => key);
        if (drawn.join() !== keys.join()) throw new Error(`open: ${drawn}`);
      }),
    async pay() {
      await scene.shows("微信支付");
      await scene.tap("确认支付");
      await vi.waitFor(() => scene.tap("成功"));
    },
    async leaveCashier() {
      await scene.shows("微信支付");
      await scene.tap("返回");
      await scene.tap("确定离开");
    },
  };
}
