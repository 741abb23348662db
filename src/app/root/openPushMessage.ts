import { isRecord } from "@globals";

/** The messages tapped so far, and the one that launched the app. */
const tapped = new Set<string>();
let launching = "";

/** Some shells tell the message that launched the app as a tapped one, too, before or after: it opens once. */
export function openLaunchMessage(message: unknown): void {
  if (tapped.has(idOf(message))) return;
  launching = idOf(message);
  openMessage(message);
}

export function openTappedMessage(message: unknown): void {
  const id = idOf(message);
  const isToldAgain = id !== "" && id === launching;
  launching = "";
  if (isToldAgain) return;
  if (id) tapped.add(id);
  openMessage(message);
}

const idOf = (message: unknown): string => (isRecord(message) ? String(message.msgId ?? "") : "");

/** The code for it comes with the first one. */
async function openMessage(message: unknown): Promise<void> {
  if (isRecord(message)) (await import("./messagePushMarkReadStatus")).messagePushMarkReadStatus(message);
}
