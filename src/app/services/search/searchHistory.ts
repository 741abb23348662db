import { LogErr, STORAGE } from "@globals";
import { ExpiringStore } from "@platform/storage/expiringStore";
import { inTurn } from "@platform/storage/inTurn";
import { MESSAGE_HISTORY_KEY, type SearchHistoryKey, searchHistoryKeys } from "./SearchHistoryKeys";

const LONGEST_LIST = 10;
const changes = inTurn();
/** The words for private messages lie apart from the rest, and none gives way. */
const messageWords = new ExpiringStore("messageSearch", { size: 500, expires: null });
const placeOf = (key: SearchHistoryKey) =>
  key === MESSAGE_HISTORY_KEY
    ? { store: messageWords, longest: Number.POSITIVE_INFINITY }
    : { store: STORAGE, longest: LONGEST_LIST };

/** The last searches of one kind, newest first. */
export async function readSearchHistory(key: SearchHistoryKey): Promise<string[]> {
  const stored = await placeOf(key)
    .store.load<unknown>({ key })
    .catch(() => undefined);
  return Array.isArray(stored) ? stored.filter((text) => typeof text === "string") : [];
}

/** Changes the list as it is now, since other screens add to it too. Answers the new list. */
export function changeSearchHistory(
  key: SearchHistoryKey,
  change: (texts: string[]) => string[],
): Promise<string[]> {
  const { store, longest } = placeOf(key);
  return changes(async () => {
    const texts = change(await readSearchHistory(key)).slice(0, longest);
    store.replace({ key, data: texts }).catch((error) => LogErr("searchHistory", error));
    return texts;
  });
}

export function forgetSearches(): void {
  for (const key of searchHistoryKeys) changeSearchHistory(key, () => []);
}
