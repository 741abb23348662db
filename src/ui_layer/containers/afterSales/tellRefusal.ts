import { type ApiEnvelope, isDone, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";

/** Also for an answer that is good in form but has done nothing: its "成功" must not be told. */
export function tellRefusal(answer: ApiEnvelope, fallback = "网络异常"): void {
  const message = isDone(answer) && answer.msg?.includes("成功") ? fallback : messageOf(answer, fallback);
  if (message) showToast(message);
}
