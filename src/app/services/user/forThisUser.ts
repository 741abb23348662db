import { HelperUtils } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { dataOf } from "@network/read";
import { restoreUser } from "@network/restoreUser";
import { SessionStore } from "@network/SessionStore";
import { unchanged } from "@platform/unchanged";

/**
 * What a service answers about the user who is signed in. Nothing is asked for a guest, and nothing comes
 * back when the user has left, or another one has signed in, before the answer was there.
 */
export async function forThisUser<T>(
  ask: () => Promise<ApiEnvelope<T>>,
): Promise<ApiEnvelope<T> | undefined> {
  await restoreUser();
  if (!HelperUtils.isLogin()) return undefined;
  const isSameUser = unchanged(SessionStore.session);
  const answer = await ask();
  return isSameUser() ? answer : undefined;
}

/** The same for a load: the data of a success, or nothing. */
export async function dataForThisUser<T>(ask: () => Promise<ApiEnvelope<T>>): Promise<T | undefined> {
  const answer = await forThisUser(ask);
  return answer && dataOf(answer);
}
