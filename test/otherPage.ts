import { SIGN_IN_MARK } from "@network/otherPages";
import { type LoginResult, SessionKeyValueStore } from "@network/SessionStore";
import { secureStore } from "@platform/storage/secureStore";
import { siteTexts } from "@platform/storage/siteTexts";
import { changePageOwner } from "@platform/web/pageOwner";

/** Another page of the app stores a renewed token, or another ticket. */
export async function storeElsewhere({ token = "", tgt = "" }: LoginResult): Promise<void> {
  await SessionKeyValueStore.written();
  await secureStore.set("YJUserToken", token);
  await secureStore.set("YJUserTGT", tgt);
}

/** Somebody signs in on another page of the app; without a token, its user just leaves. */
export async function signInElsewhere(result: LoginResult = {}, formerLeft = true): Promise<void> {
  await storeElsewhere(result);
  if (formerLeft) changePageOwner();
  siteTexts.set(SIGN_IN_MARK, `${siteTexts.get(SIGN_IN_MARK)}+`);
}
