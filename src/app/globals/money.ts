// Amounts are yuan, as numbers or as text. All reckoning is done in whole cents.

/** An amount as a record may hold it; missing until the service has answered. */
export type Amount = number | string | null | undefined;

/** A price of a record; nothing where there is none. */
export function amountOf(value: unknown): number | undefined {
  const amount = typeof value === "string" && value.trim() !== "" ? Number(value) : value;
  return typeof amount === "number" && Number.isFinite(amount) ? amount : undefined;
}

/** Whole cents, halves rounded away from zero; what is no amount counts as 0. */
export function centsOf(amount: Amount): number {
  const yuan = amountOf(amount) ?? 0;
  // Binary fractions hold 1.005 a little too small.
  return Math.sign(yuan) * Math.round(Number((Math.abs(yuan) * 100).toPrecision(15))) || 0;
}

export const sumOf = (amounts: readonly Amount[]): number =>
  amounts.reduce<number>((cents, amount) => cents + centsOf(amount), 0) / 100;

/** What so many pieces cost. */
export const costOf = (price: Amount, count: number): number => Math.round(centsOf(price) * count) / 100;

/** What is left to pay: never less than nothing. */
export const reducedBy = (amount: Amount, ...reductions: Amount[]): number =>
  Math.max(0, centsOf(amount) - centsOf(sumOf(reductions))) / 100;

/** "1234.50", as the cashier takes a fee. */
export const yuanText = (amount: Amount): string => (centsOf(amount) / 100).toFixed(2);
