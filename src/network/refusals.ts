// Both keep quiet about a refusal that the HTTP client has already reacted to.
import { HelperUtils } from "@globals";
import { showToast } from "@platform/overlay/toast";
import { messageOf } from "./envelope";

type Answer = Parameters<typeof messageOf>[0];

export function toastRefusal(answer: Answer, fallback?: string): void {
  const message = messageOf(answer, fallback);
  if (message) showToast(message);
}

export function alertRefusal(answer: Answer, fallback?: string): void {
  const message = messageOf(answer, fallback);
  if (message) HelperUtils.alert(message);
}
