import { givenText } from "@globals";
import { clock } from "@platform/clock";
import { dateOf } from "../times";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const MONTH = 30 * DAY;

/** The longest first. */
type Units = readonly (readonly [ms: number, words: string])[];

const SHORT: Units = [
  [12 * MONTH, "年前"],
  [MONTH, "个月前"],
  [DAY, "天前"],
  [HOUR, "小时前"],
  [MINUTE, "分钟前"],
];
const LONG: Units = [
  [MONTH, "月之前"],
  [7 * DAY, "周之前"],
  [DAY, "天之前"],
  [HOUR, "小时之前"],
  [MINUTE, "分钟之前"],
];

const ageOf = (time: string): number => clock.trueNow() - (dateOf(time)?.getTime() ?? Number.NaN);

function ageText(age: number, units: Units): string {
  if (Number.isNaN(age)) return "";
  const unit = units.find(([ms]) => age >= ms);
  return unit ? `${Math.floor(age / unit[0])}${unit[1]}` : "刚刚";
}

/** "3天前", in the columns. Nothing for a time that is missing or can't be read. */
export const shortTimeText = (time: string | undefined): string =>
  ageText(ageOf(givenText(time) ?? ""), SHORT);

/** "3天之前"; from four months on, the time as it was sent. */
export function longTimeText(time: string | undefined, missing = "未知"): string {
  const text = givenText(time);
  if (!text) return missing;
  const age = ageOf(text);
  return age >= 4 * MONTH ? text : ageText(age, LONG);
}

/** So many characters, and "..." where there were more. */
export function cutText(text: string | undefined, longest: number): string {
  const characters = [...(givenText(text) ?? "")];
  return characters.slice(0, longest).join("") + (characters.length > longest ? "..." : "");
}

const NAME_WIDTH = 8;

/** As much of a name as four Chinese characters take, with `mark` where there was more. */
export function shortName(name: string | undefined, mark = ""): string {
  let kept = "";
  let width = 0;
  for (const character of givenText(name) ?? "") {
    if (width >= NAME_WIDTH) return kept + mark;
    kept += character;
    width += character.charCodeAt(0) > 128 ? 2 : 1;
  }
  return kept;
}
