import { clock } from "../clock";
import { send } from "../transport";
import { askOutcome } from "./askOutcome";
import { nativeModule, standIn } from "./registry";

export type PaymentOutcome = "paid" | "unpaid" | "unknown";

export interface PaymentEnd {
  outcome: PaymentOutcome;
  /** What the payment app has answered. */
  data: unknown;
}

const REFUSALS = {
  failed: { code: "-1" },
  cancelled: { code: "-2" },
  unknown: { code: "unknown" },
} as const;

/** The payment app was not even opened, so this is no outcome of a payment. */
export class LaunchFailure extends Error {}

/** Long enough to see what the app shows meanwhile. */
const LATE_MS = 8000;

/** A page can't open the payment apps. */
standIn("PaymentLauncher", {
  async switchPayMethod(payload, method) {
    const more = { 结果未知: "unknown", 付款后未返回: "silent" } as const;
    const outcome = await askOutcome("支付（手机应用中打开）", `支付方式：${method}`, more);
    if (outcome === "unknown") clock.after(LATE_MS, () => void notifyPayee(payload));
    if (outcome !== "done" && outcome !== "silent") throw REFUSALS[outcome];
    const isTaken = await notifyPayee(payload);
    if (outcome === "silent") return comeBackSilently();
    if (!isTaken) throw REFUSALS.failed;
    return "交易成功";
  },
});

/** Tells the payee of the payment, as a payment app's own service would. False: he has not taken it. */
async function notifyPayee(payload: string): Promise<boolean> {
  try {
    const url = payload.startsWith("{") && JSON.parse(payload).notifyUrl;
    if (!url) return true;
    const { text } = await send({ url, method: "POST", headers: {} });
    return JSON.parse(text).success === true;
  } catch {
    return false;
  }
}

/** The page was in view all the time, so it has to be told that the user is back. */
function comeBackSilently(): Promise<never> {
  document.dispatchEvent(new Event("visibilitychange"));
  return new Promise(() => {});
}

let open = 0;
/** Whoever ends the page now would lose what the payment app tells. */
export const isPaymentOpen = (): boolean => open > 0;

export function switchPayMethod(payload: string, method: string): Promise<PaymentEnd> {
  const launcher = nativeModule("PaymentLauncher");
  if (!launcher) return Promise.resolve({ outcome: "unpaid", data: REFUSALS.failed });
  let answer: Promise<unknown>;
  try {
    answer = launcher.switchPayMethod(payload, method);
  } catch (error) {
    throw new LaunchFailure(error instanceof Error ? error.message : String(error));
  }
  open += 1;
  return answer.then(endOf, failureOf).finally(() => {
    open -= 1;
  });
}

/** Some shells resolve with these words, though nothing was paid. */
const REFUSING_WORDS: ReadonlyMap<unknown, string> = new Map([
  ["交易失败", "-1"],
  ["交易取消", "-2"],
  ["交易拒绝", "-4"],
]);

function endOf(data: unknown): PaymentEnd {
  const code = REFUSING_WORDS.get(data);
  return code ? { outcome: "unpaid", data: { code } } : { outcome: "paid", data };
}

const failureOf = (data?: { code?: unknown }): PaymentEnd => ({
  outcome: data?.code === REFUSALS.unknown.code ? "unknown" : "unpaid",
  data,
});
