/*
 * Reads the user's cards in portions and makes one of them the default. A change of the default is
 * not returned to the caller but told through the UPDATE_YEARCARD event.
 */
import "@app/services/user/notices";
import { forThisUser } from "@app/services/user/forThisUser";
import type { YearCard } from "@components/yearcard/records";
import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { dataOf, listOf, type SentList } from "@network/read";
import { events } from "@platform/events";

export const CardListType = { VALID: 1, EXPIRED: 2 } as const;
const NO_CARDS = "CLMAN3004";

/**
 * Having no cards comes as a code of its own and gives an empty list; another refusal still goes
 * through dataOf, so it is not mistaken for one.
 */
export async function askForCards(type: 1 | 2, start: number, size: number): Promise<YearCard[]> {
  const address = addressOf(ApiEndpoints.MYCARD_LIST, type, { start, size });
  const answer = await HttpClient.get<SentList<YearCard>>(address);
  return answer.code === NO_CARDS ? [] : listOf(dataOf(answer));
}

/**
 * Listeners hear of it only if the answer is a success whose data is true. A missing, refused or
 * false answer ends without an event.
 */
export async function setDefaultCard(cardId: Id): Promise<void> {
  const address = addressOf(ApiEndpoints.SETDEFAULTCARD, { cardId });
  const answer = await forThisUser(() => HttpClient.getOnce<boolean>(address));
  if (answer && isSuccess(answer) && answer.data) events.emit("UPDATE_YEARCARD", {});
}
