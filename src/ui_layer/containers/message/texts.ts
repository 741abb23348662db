import { chinaTime, dateOf, dayOf, today, twoDigits } from "@app/services/times";
import { givenText } from "@globals";

/** "今天 9:05" or "2017年3月5日14:30". Nothing for a time that is missing or can't be read. */
export function messageTime(createTime: unknown): string {
  const date = dateOf(givenText(createTime));
  if (!date) return "";
  const { year, month, day, hours, minutes } = chinaTime(date);
  const time = `${hours}:${twoDigits(minutes)}`;
  return dayOf(date) === today() ? `今天 ${time}` : `${year}年${month}月${day}日${time}`;
}

const LINE_WIDTH = 53;

const totalLength = (text: string): number =>
  text.split("").reduce((width, unit) => width + (unit.charCodeAt(0) > 128 ? 2 : 1), 0);

/** How many lines a notice takes, a Chinese character being as wide as two letters. */
export const linesOf = (text: string): number => Math.ceil(totalLength(text) / LINE_WIDTH);
