import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { isSuccess } from "@network/envelope";
import { HttpClient } from "@network/HttpClient";

/** The engine and the frame number differ only in these. */
export interface CarNumber {
  title: string;
  field: "engineNumber" | "vin";
  length: "engineLength" | "frameLength";
  /** How long a number is at least where the region wants all of it. */
  whole: number;
  notWhole: string;
  clickCode: number;
}

export const carNumbers: readonly CarNumber[] = [
  {
    title: "发动机号",
    field: "engineNumber",
    length: "engineLength",
    whole: 6,
    notWhole: "请输入完整的发动机号",
    clickCode: 144,
  },
  {
    title: "车架号",
    field: "vin",
    length: "frameLength",
    whole: 17,
    notWhole: "请输入17位车架号",
    clickCode: 145,
  },
];

/** How many last characters of each number a plate's region asks for; 0: none. */
export type PlateRule = { readonly [L in CarNumber["length"]]?: number };

const LONGEST = 17;
const isPart = (length = 0): boolean => length > 0 && length < LONGEST;

/** The rule of a plate that begins so. Without an answer any number will do. */
export async function plateRuleOf(province: string, letter: string): Promise<PlateRule> {
  const address = addressOf(ApiEndpoints.CONSTRAINT_FOR_CAR, { prefix: province + letter });
  const answer = await HttpClient.get<PlateRule | undefined>(address);
  return (isSuccess(answer) && answer.data) || {};
}

export const hintFor = ({ title }: CarNumber, length?: number): string =>
  isPart(length) ? `请输入${title}后${length}位` : `请输入完整的${title}`;

/** What is wrong with a number; nothing when the region takes it. */
export function complaintAbout(number: CarNumber, text: string, length = 0): string | undefined {
  if (!/^[a-z\d]{1,17}$/i.test(text)) return `请输入正确的${number.title}`;
  if (isPart(length) && text.length < length) return hintFor(number, length);
  return length === LONGEST && text.length < number.whole ? number.notWhole : undefined;
}

const PLATES = [
  /^[a-z][a-z\d]{4}[a-z\d挂学警港澳]$/i,
  // Electric cars have one character more.
  /^[a-z][df][a-hj-np-z\d]\d{4}$/i,
  /^[a-z]\d{5}[df]$/i,
];
/** A plate without its province. */
export const isPlate = (plate: string): boolean => PLATES.some((pattern) => pattern.test(plate));
