import { givenText, isRecord } from "@globals";

/** A Chinese character weighs two Latin letters. */
export const weightedLength = (text: string): number =>
  text.length + text.replace(/[^\u0100-\uffff]/g, "").length;

/** The end of a check for a detail address. */
export const detailFits = {
  test: (detail: string) => weightedLength(detail) <= 70,
  message: '抱歉！您输入的"详细地址"文字过长！',
};

const PICTOGRAPH = /[\u{1D000}-\u{1F77F}]/u;
const KEYCAP_OR_VARIANT = /[^\ud800-\udbff](\u20e3|\ufe0f)/;
const LONE_SYMBOL =
  /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299©®\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/;
const HALF_CHARACTER = /[\ud800-\udbff]$/;

const isEmojiCharacter = (text: string): boolean =>
  [PICTOGRAPH, KEYCAP_OR_VARIANT, LONE_SYMBOL].some((emoji) => emoji.test(text));

/** Cuts from the end until no emoji is left, so that one just typed goes at once. */
export function replaceEmojiCharater(typed: string): string {
  let text = typed;
  while (isEmojiCharacter(text)) text = text.slice(0, -2);
  return text.replace(HALF_CHARACTER, "");
}

/** Reads the texts of a record that a caller, a link or the device has handed over; what is none is "". */
export const textsIn =
  <T extends object>(record: T | undefined) =>
  (field: keyof T & string): string =>
    (isRecord(record) && givenText(record[field])) || "";
