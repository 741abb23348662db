import { waitingFor } from "@app/services/AppSpinner";
import { showAlert } from "@platform/overlay/alert";

/** Whether the service has made the change. The app waits meanwhile, and says so when it hasn't. */
export async function changing(change: Promise<boolean>): Promise<boolean> {
  const done = await waitingFor(change);
  if (!done) showAlert({ title: "提示", message: "订单处理等待中...\n如需帮助，请您联系客服" });
  return done;
}
