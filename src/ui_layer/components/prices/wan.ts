import { type Amount, amountOf } from "@globals";

/** Yuan in the unit that cars are priced in: ten thousand. What is no amount counts as 0. */
export const toWan = (yuan: Amount): number => (amountOf(yuan) ?? 0) / 10_000;

/** "12.80" */
export const wanText = (yuan: Amount): string => toWan(yuan).toFixed(2);

/** Nothing where it would read "0.00". */
export const wanAboveZero = (yuan: Amount): string | undefined =>
  Number(wanText(yuan)) > 0 ? wanText(yuan) : undefined;
