// Both keep quiet about a refusal that the HTTP client has already reacted to.
import { HelperUtils } from "@globals";
import { type ApiEnvelope, messageOf } from "@network/envelope";
import { showToast } from "@platform/overlay/toast";

export function toastRefusal(answer: ApiEnvelope, fallback?: string): void {
  const message = messageOf(answer, fallback);
  if (message) showToast(message);
}

export function alertRefusal(answer: ApiEnvelope, fallback?: string): void {
  const message = messageOf(answer, fallback);
  if (message) HelperUtils.alert(message);
}
