export const centsOf = (yuan = 0): number => Math.round(yuan * 100);
export const toCent = (yuan: number): number => centsOf(yuan) / 100;

/** Adds amounts that are each paid in whole cents. */
export const sumOf = (amounts: readonly (number | undefined)[]): number =>
  amounts.reduce<number>((sum, yuan) => sum + centsOf(yuan), 0) / 100;

export const totalOf = <T>(list: readonly T[], amountOf: (one: T) => number): number =>
  toCent(list.reduce((sum, one) => sum + amountOf(one), 0));

/** "12.88", in units of ten thousand yuan. */
export const inWan = (yuan: number): string => (yuan / 10_000).toFixed(2);

/** "12.88万", as the catalogue writes a price. */
export const priceText = (yuan: number): string => `${inWan(yuan)}万`;
