import { setUser } from "@globals";
import { SessionStore } from "@network/SessionStore";

let restored: Promise<void> | undefined;

/** Takes over the sign-in of the last run. Asked again, it tells when that is done. */
export function restoreUser(): Promise<void> {
  restored ??= SessionStore.getToken().then((token) => setUser({ token: token ?? "" }));
  return restored;
}
