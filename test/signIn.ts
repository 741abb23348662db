import { SessionStore } from "@network/SessionStore";
import { signIn, state } from "../service/state";

/** Signs in the user whom the local service knows from its first day. */
export function signInDemoUser(): void {
  const [user] = state.users;
  if (!user) return;
  SessionStore.saveLoginInfo(signIn(user));
  SessionStore.saveCustomerId(user.id);
}
