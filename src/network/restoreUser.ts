import { setUser, User } from "@globals";
import { onAppState } from "@platform/device";
import { unchanged } from "@platform/unchanged";
import { SessionStore } from "./SessionStore";

let restored: Promise<void> | undefined;

/** Takes over the sign-in of the last run. Asked again, it tells when that is done. */
export function restoreUser(): Promise<void> {
  restored ??= restore();
  return restored;
}

async function restore(): Promise<void> {
  const reading = SessionStore.getToken();
  // The page renews its token with the ticket that it has started with, whoever signs in on another page.
  SessionStore.getTGT();
  const token = await reading;
  // Who was quicker to sign in stays signed in.
  if (!User.token) setUser({ token: token ?? "" });
  if (!token) lookAgain();
}

/** A locked phone has told nothing yet, so its secrets are looked for whenever the app is shown. */
function lookAgain(): void {
  const isSameUser = unchanged(SessionStore.session);
  const stop = onAppState(async (state) => {
    if (state !== "active") return;
    const { token, ticket } = await SessionStore.lookUp();
    // Who has signed in or out meanwhile is known.
    if (!isSameUser()) return stop();
    if (token) SessionStore.takeOver({ token, ticket, formerLeft: false });
  });
}
