/** Where the device keeps the last searches. Every search screen of a kind shares one list. */
export const NEWCAR_HISTORY_KEY = "NEWCARHISTORYKEY";
export const CARLIVEHISTORY_KEY = "CARLIVEHISTORYKEY";
export const ARTICLE_KEY = "ARTICLEHISTORYKEY";
export const BRAND_HISTORY_KEY = "BRAND-HISTORY-SEARCH";
export const MESSAGE_HISTORY_KEY = "hotKeyStr";

export type SearchHistoryKey =
  | typeof NEWCAR_HISTORY_KEY
  | typeof CARLIVEHISTORY_KEY
  | typeof ARTICLE_KEY
  | typeof BRAND_HISTORY_KEY
  | typeof MESSAGE_HISTORY_KEY;
