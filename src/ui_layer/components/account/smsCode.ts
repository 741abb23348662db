import { clock } from "@platform/clock";

/** So long no other code may be asked for. */
export const CODE_WAIT_SECONDS = 60;

/** By the clock: a phone that sleeps misses ticks. */
export const secondsToNextCode = (sentAt: number): number =>
  Math.max(0, CODE_WAIT_SECONDS - Math.floor((clock.now() - sentAt) / 1000));

/** `secondsLeft` is missing before the first code. */
export function codeButtonText(secondsLeft: number | undefined): string {
  if (secondsLeft === undefined) return "获取验证码";
  return secondsLeft > 0 ? `已发送验证码(${secondsLeft})` : "重发验证码";
}
