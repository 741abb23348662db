import { type Amount, amountOf, yuanText } from "@globals";

// How an amount is written. Nothing: there is none to write.

export const inYuan = (amount: Amount) => (amountOf(amount) === undefined ? undefined : yuanText(amount));

/** Six decimals of ten thousand yuan are cents; two are always written. */
export const inWan = (amount: Amount) =>
  amountOf(amount)
    ?.toFixed(6)
    .replace(/0{1,4}$/, "");

/** "180,000" */
export const grouped = (amount: Amount) => amountOf(amount)?.toLocaleString("zh-CN");

export const unchanged = (amount: Amount) => amount?.toString();

/** All its decimals and at least two; zero for a missing one. */
export function withAllDecimals(amount: Amount): string {
  const [whole, decimals = ""] = String(amount || 0).split(".");
  return `${whole}.${decimals.padEnd(2, "0")}`;
}
