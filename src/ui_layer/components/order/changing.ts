import { hideLoading, showLoading } from "@app/services/AppSpinner";
import { showAlert } from "@platform/overlay/alert";
import { router } from "@platform/router/Router";
import { stopAll } from "@platform/stop";

/** Whether the service has made the change. The app waits meanwhile, and says so when it hasn't. */
export async function changing(change: Promise<boolean>): Promise<boolean> {
  const scene = router.shown?.id;
  let waiting = true;
  const end = () => {
    if (waiting) hideLoading();
    waiting = false;
  };
  // The spinner lies above every scene: it must not follow a user who has given up waiting.
  const stop = router.watch(() => router.shown?.id !== scene && end());
  showLoading();
  const done = await change.finally(stopAll(stop, end));
  if (!done) showAlert({ title: "提示", message: "订单处理等待中...\n如需帮助，请您联系客服" });
  return done;
}
