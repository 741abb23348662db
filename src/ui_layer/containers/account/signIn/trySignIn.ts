import { signInRefusal } from "@app/services/account/signInRefusal";
import { HelperUtils } from "@globals";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import type { LoginResult } from "@network/SessionStore";
import type { SignInDesk } from "./SignInDesk";

/** Ends the sign-in that was asked for, or tells why it can't be; answers which. */
export async function trySignIn(
  desk: SignInDesk,
  mobile: string,
  request: Promise<ApiEnvelope<LoginResult | undefined>>,
): Promise<boolean> {
  const answer = await desk.ask(request);
  if (isSuccess(answer) && desk.finish(answer.data, { mobile })) return true;
  HelperUtils.alert(signInRefusal(answer.code));
  return false;
}
