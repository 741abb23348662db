import { givenText, isRecord } from "@globals";

/** A Chinese character weighs two Latin letters. */
export const weightedLength = (text: string): number =>
  text.length + text.replace(/[^\u0100-\uffff]/g, "").length;

/** The end of a check for a detail address. */
export const detailFits = {
  test: (detail: string) => weightedLength(detail) <= 70,
  message: '抱歉！您输入的"详细地址"文字过长！',
};

/** Reads the texts of a record that a caller, a link or the device has handed over; what is none is "". */
export const textsIn =
  <T extends object>(record: T | undefined) =>
  (field: keyof T & string): string =>
    (isRecord(record) && givenText(record[field])) || "";
