import type { Id } from "@globals";
import { STORAGE } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { type ApiEnvelope, isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";
import { unchanged } from "@platform/unchanged";
import { forThisUser } from "./forThisUser";

/** What the user has of year cards and of the cards that hang on them. */
export interface UserYearCardStatus {
  /** How many can still be used. */
  count?: number;
  hasCard?: boolean;
  defalutCard?: { id: Id };
  /** The offer to users without a card. */
  reserveTest?: string;
}

const PICKED = "YJYearCard";

/** As last answered by the service; empty until then. */
export let userYearCarInfo: UserYearCardStatus = {};

/** The card that the user picked last in the list of his cards, in this run. */
export let currentYearCardId: Id | undefined;
export function setCurrentYearCardId(id: Id): void {
  currentYearCardId = id;
  STORAGE.save({ key: PICKED, data: id }).catch(() => {});
}

/** The card that the user has picked last, also in an earlier run. */
export const storedYearCardId = (): Promise<Id | null> => STORAGE.load<Id>({ key: PICKED }).catch(() => null);

/** Nothing: nobody is signed in, or not the same user any more. */
export async function askYearCard(): Promise<ApiEnvelope<UserYearCardStatus | undefined> | undefined> {
  const isUpToDate = unchanged(() => purchases);
  const answer = await forThisUser(() =>
    HttpClient.get<UserYearCardStatus | undefined>(ApiEndpoints.GET_YEAR_CARD),
  );
  if (answer && isSuccess(answer) && isUpToDate()) userYearCarInfo = answer.data ?? {};
  return answer;
}

let purchases = 0;
/** He has bought one: nobody relies on an earlier answer any more. */
export function outdateYearCards(): void {
  purchases += 1;
  userYearCarInfo = {};
}

export function forgetYearCards(): void {
  outdateYearCards();
  currentYearCardId = undefined;
}
