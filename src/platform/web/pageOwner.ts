import { siteTexts } from "../storage/siteTexts";

const KEY = "pageOwner";

/** Counts the users who have left. `page-bridge.js` empties a page's storage when it was filled under another count. */
export const pageOwner = (): string => siteTexts.get(KEY) ?? "0";

export const changePageOwner = (): void => siteTexts.set(KEY, String(Number(pageOwner()) + 1));
