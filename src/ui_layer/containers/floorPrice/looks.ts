/*
 * Turns loosely typed amounts and attributes into display text, with dashes or an empty string
 * where there is nothing to show, and holds the page and text styles that the inquiry screens
 * share.
 */
import { grouped as withCommas } from "@components/prices/figures";
import { type Amount, f40, f44, givenText, ground, ink, isRecord } from "@globals";
import type { InquiryGoods } from "@network/InquirySheet";
import { styles } from "@platform/view/styles";

/** "180,000" */
export const grouped = (amount: Amount): string => withCommas(amount) ?? "--";

/**
 * Shows the text just as `givenText` gives it, without separators from `withCommas`.
 */
export const orDashes = (amount: Amount): string => givenText(amount) ?? "--";

/** A car's chosen attributes, in the order sent. */
export const attributesOf = (style: InquiryGoods["style"]): [name: string, value: string][] =>
  Object.entries(isRecord(style) ? style : {}).map(([name, value]) => [name, givenText(value) ?? ""]);

/** What the screens of an inquiry have in common. */
export const common = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  text: { fontSize: f44, lineHeight: "1.5", color: ink.main },
  small: { fontSize: f40, lineHeight: "1.5", color: ink.second },
  marked: { fontWeight: 600, color: ink.red },
});
