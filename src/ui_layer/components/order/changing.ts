import { waitingFor } from "@app/services/AppSpinner";
import { type Fate, isDone, messageOf, wordless } from "@network/envelope";
import { showAlert } from "@platform/overlay/alert";

/** Whether the service has made the change. The app waits meanwhile, and says so when it hasn't. */
export async function changing(change: Promise<Fate<unknown>>): Promise<boolean> {
  const answer = await waitingFor(change);
  if (isDone(answer)) return true;
  const message = messageOf(wordless(answer), "订单处理等待中...\n如需帮助，请您联系客服");
  if (message) showAlert({ title: "提示", message });
  return false;
}
