import { HelperUtils, openScene } from "@globals";

/** Whether a user is signed in. A guest is led to the sign-in, after which nothing goes on by itself. */
export function demandSignIn(): boolean {
  if (!HelperUtils.isLogin()) openScene("UserLogin");
  return HelperUtils.isLogin();
}
