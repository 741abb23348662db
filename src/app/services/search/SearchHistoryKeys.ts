/** Where the device keeps the last searches. Every search screen of a kind shares one list. */
export const NEWCAR_HISTORY_KEY = "NEWCARHISTORYKEY";
export const CARLIVEHISTORY_KEY = "CARLIVEHISTORYKEY";
export const ARTICLE_KEY = "ARTICLEHISTORYKEY";
export const BRAND_HISTORY_KEY = "BRAND-HISTORY-SEARCH";
export const MESSAGE_HISTORY_KEY = "hotKeyStr";

export const searchHistoryKeys = [
  NEWCAR_HISTORY_KEY,
  CARLIVEHISTORY_KEY,
  ARTICLE_KEY,
  BRAND_HISTORY_KEY,
  MESSAGE_HISTORY_KEY,
] as const;
export type SearchHistoryKey = (typeof searchHistoryKeys)[number];
