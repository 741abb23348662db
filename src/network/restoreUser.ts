import { setUser, User } from "@globals";
import { SessionStore } from "./SessionStore";

let restored: Promise<void> | undefined;

/** Takes over the sign-in of the last run. Asked again, it tells when that is done. */
export function restoreUser(): Promise<void> {
  restored ??= SessionStore.getToken().then((token) => {
    // Who was quicker to sign in stays signed in.
    if (!User.token) setUser({ token: token ?? "" });
  });
  return restored;
}
