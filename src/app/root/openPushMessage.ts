import { isRecord } from "@globals";

/** Opens what a push message names. The code for it comes with the first one. */
export async function openPushMessage(message: unknown): Promise<void> {
  if (isRecord(message)) (await import("./messagePushMarkReadStatus")).messagePushMarkReadStatus(message);
}
