import { type Amount, amountOf } from "@globals";

/** In units of ten thousand yuan, with two decimals. What is missing counts as 0. */
export const wanOf = (yuan: Amount): string => ((amountOf(yuan) ?? 0) / 10_000).toFixed(2);

/** The same, and nothing for what doesn't come to 0.01. */
export const wanAboveZero = (yuan: Amount): string | undefined =>
  Number(wanOf(yuan)) > 0 ? wanOf(yuan) : undefined;
