import { dateOf, twoDigits } from "@app/services/times";
import { givenText } from "@globals";
import { clock } from "@platform/clock";

/** "今天 9:05" or "2017年3月5日14:30". Nothing for a time that is missing or can't be read. */
export function messageTime(createTime: unknown): string {
  const date = dateOf(givenText(createTime));
  if (!date) return "";
  const time = `${date.getHours()}:${twoDigits(date.getMinutes())}`;
  if (date.toDateString() === new Date(clock.now()).toDateString()) return `今天 ${time}`;
  return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日${time}`;
}

const LINE_WIDTH = 53;

const totalLength = (text: string): number =>
  text.split("").reduce((width, unit) => width + (unit.charCodeAt(0) > 128 ? 2 : 1), 0);

/** How many lines a notice takes, a Chinese character being as wide as two letters. */
export const linesOf = (text: string): number => Math.ceil(totalLength(text) / LINE_WIDTH);
