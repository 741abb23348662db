import { LogErr, STORAGE } from "@globals";
import { inTurn } from "@platform/storage/inTurn";
import type { SearchHistoryKey } from "./SearchHistoryKeys";

const LONGEST_LIST = 10;
const changes = inTurn();

/** The last searches of one kind, newest first. */
export async function readSearchHistory(key: SearchHistoryKey, store = STORAGE): Promise<string[]> {
  const stored = await store.load<unknown>({ key }).catch(() => undefined);
  return Array.isArray(stored) ? stored.filter((text) => typeof text === "string") : [];
}

/** Changes the list as it is now, since other screens add to it too. Answers the new list. */
export function changeSearchHistory(
  key: SearchHistoryKey,
  change: (texts: string[]) => string[],
  { store = STORAGE, longest = LONGEST_LIST } = {},
): Promise<string[]> {
  return changes(async () => {
    const texts = change(await readSearchHistory(key, store)).slice(0, longest);
    store.save({ key, data: texts }).catch((error) => LogErr("searchHistory", error));
    return texts;
  });
}
