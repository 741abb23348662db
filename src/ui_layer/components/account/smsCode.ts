import { clock } from "@platform/clock";

/** So long no other code may be asked for. */
export const CODE_WAIT_SECONDS = 60;

/** By the clock: a phone that sleeps misses ticks. One that is set back since tells nothing, and ends the wait. */
export function secondsToNextCode(sentAt: number): number {
  const passed = Math.floor((clock.now() - sentAt) / 1000);
  return passed < 0 ? 0 : Math.max(0, CODE_WAIT_SECONDS - passed);
}

/** `secondsLeft` is missing before the first code. */
export function codeButtonText(secondsLeft: number | undefined): string {
  if (secondsLeft === undefined) return "获取验证码";
  return secondsLeft > 0 ? `已发送验证码(${secondsLeft})` : "重发验证码";
}
