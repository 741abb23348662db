import type { SignInExtras } from "@app/services/account/finishSignIn";
import type { Entries, FieldId } from "@components/account/entries";
import type { LoginResult } from "@network/SessionStore";

/** What the sign-in screen does for all its ways of signing in. */
export interface SignInDesk {
  /** Covers the screen until the answer is here. It never comes to who has left meanwhile. */
  ask: <T>(request: Promise<T>) => Promise<T>;
  isAsking: () => boolean;
  /** Signs the user in and closes the screen. False: there is nothing to sign in with. */
  finish: (result?: LoginResult | undefined, extras?: SignInExtras) => boolean;
}

export interface SignInTabProps {
  desk: SignInDesk;
  /** Both tabs hold the same number and the same captcha. */
  shared: Pick<Entries, "mobile" | "code">;
  onReport: (text: string, id: FieldId) => void;
  /** Notes the number of a press; answers whether the press before it, on either tab, had the same. */
  repeats: (mobile: string) => boolean;
}

/** So many presses with one number need no captcha. */
export const FREE_PRESSES = 3;
