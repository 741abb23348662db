import { say } from "./say";
import { remembered } from "./state";
import { type Envelope, ok, refuse } from "./types";

interface SentCode {
  code: string;
  /** Milliseconds since the epoch. */
  until: number;
}

const LASTS_MS = 5 * 60_000;
const FREE_A_DAY = 5;
const MOST_A_DAY = 20;

/** Codes by phone number, and how many each has had today. */
const sent = remembered(() => ({
  codes: new Map<string, SentCode>(),
  counts: new Map<string, number>(),
}));

/** Sends a code: to the console of the service, as there is no phone network. */
export function sendSmsCode(mobile: string, captchaIsRight: (() => boolean) | undefined): Envelope {
  const count = sent.counts.get(mobile) ?? 0;
  if (count >= MOST_A_DAY) return refuse("APCSM150004", "超过当日获取短信验证码最大数");
  if (count >= FREE_A_DAY && !captchaIsRight) return refuse("APCSM150001", "需要输入图形验证码");
  if (captchaIsRight && !captchaIsRight()) return refuse("APCSM150002", "图形验证码错误");
  const code = String(crypto.getRandomValues(new Uint32Array(1))[0])
    .padStart(6, "0")
    .slice(-6);
  sent.counts.set(mobile, count + 1);
  sent.codes.set(mobile, { code, until: Date.now() + LASTS_MS });
  say(`短信 ${mobile}：验证码 ${code}，5 分钟内有效。`);
  return ok();
}

export const lastSmsCode = (mobile: string): string | undefined => sent.codes.get(mobile)?.code;

/** Nothing when the code is the one that was sent; else the refusal. */
export function wrongSmsCode(mobile: unknown, code: unknown): Envelope | undefined {
  const held = sent.codes.get(String(mobile));
  if (held?.code !== code) return refuse("CBCSS12006", "验证码错误");
  return held && held.until < Date.now() ? refuse("CBCSS12005", "验证码已失效") : undefined;
}
