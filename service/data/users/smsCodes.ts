import { say } from "../../say";
import { remembered } from "../../state";
import { type Envelope, ok, refuse } from "../../types";

/** Nobody's phone rings here, so every message holds the same code. */
export const SMS_CODE = "123456";

const FREE_A_DAY = 10;
const MOST_A_DAY = 30;
/** How many codes each number has had. */
const sent = remembered(() => ({ counts: new Map<string, number>() }));

/** Sends a code. Who has had many must bring a captcha. */
export function sendSmsCode(mobile: string, captchaIsRight: (() => boolean) | undefined): Envelope {
  const count = sent.counts.get(mobile) ?? 0;
  if (count >= MOST_A_DAY) return refuse("APCSM150004", "超过当日获取短信验证码最大数");
  if (count >= FREE_A_DAY && !captchaIsRight) return refuse("APCSM150001", "需要输入图形验证码");
  if (captchaIsRight && !captchaIsRight()) return refuse("APCSM150002", "图形验证码错误");
  sent.counts.set(mobile, count + 1);
  say(`Text message to ${mobile}: code ${SMS_CODE}`);
  return ok();
}

/** The refusal of any other code. */
export const wrongSmsCode = (code: unknown): Envelope | undefined =>
  code === SMS_CODE ? undefined : refuse("CBCSS12006", "验证码错误");
