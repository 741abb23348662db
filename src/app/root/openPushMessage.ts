import { LogErr } from "@globals";

/** Opens what a push message names. The code for it comes with the first one. */
export const openPushMessage = (message: unknown): Promise<void> =>
  import("./messagePushMarkReadStatus").then(
    ({ messagePushMarkReadStatus }) => messagePushMarkReadStatus(message),
    (error) => LogErr("openPushMessage", error),
  );
