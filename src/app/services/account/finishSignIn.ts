import { AnalyticsAgent } from "@globals";
import { type LoginResult, SessionStore } from "@network/SessionStore";
import { clock } from "@platform/clock";
import { events } from "@platform/events";
import { fetchCustomerId } from "./fetchCustomerId";
import type { SocialAuthResult, Vendor } from "./SocialLogin";

const STATISTICS_DELAY_MS = 1000;

export interface SignInExtras {
  /** The phone number that was signed in with. */
  mobile?: string | undefined;
  /** The outside identity that led here; other features read it back. */
  social?: SocialAuthResult | undefined;
  /** The service whose identity was just bound to a phone number. */
  boundTo?: Vendor | undefined;
}

/**
 * What every way of signing in ends with: from here on the user is signed in. False: the answer held
 * no sign-in.
 */
export function finishSignIn(result?: LoginResult, { social, boundTo, mobile }: SignInExtras = {}): boolean {
  if (!result?.token) return false;
  SessionStore.saveLoginInfo(result, { mobile, openID: social?.openID });
  profileSignIn(boundTo);
  if (social) SessionStore.saveWechatInfo(JSON.stringify(social));
  events.emit("HAS_LOGIN_NOTIFY", {});
  return true;
}

async function profileSignIn(boundTo: Vendor | undefined): Promise<void> {
  const id = await fetchCustomerId();
  if (!id) return;
  SessionStore.saveCustomerId(id);
  if (!boundTo) return;
  AnalyticsAgent.onNewUserRegister(id);
  clock.after(STATISTICS_DELAY_MS, () => AnalyticsAgent.onProfileSignInForChannel(boundTo, id));
}
