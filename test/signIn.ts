import { finishSignIn } from "@app/services/account/finishSignIn";
import { cacheCustomerInfo } from "@app/services/user/customer";
import { SessionStore } from "@network/SessionStore";
import { signIn, state, type User } from "@service/state";

/** The user whom the local service knows from its first day. */
export function demoUser(): User {
  const [user] = state.users;
  if (!user) throw new Error("the service has no user");
  return user;
}

export function signInDemoUser(): void {
  SessionStore.saveLoginInfo(signIn(demoUser()));
  SessionStore.saveCustomerId(demoUser().id);
}

/** The user's ticket runs out, and he comes back as himself. */
export async function signInAgain(): Promise<void> {
  await cacheCustomerInfo();
  SessionStore.lapse();
  await SessionStore.getCustInfo();
  finishSignIn(signIn(demoUser()), { mobile: demoUser().mobile });
}
