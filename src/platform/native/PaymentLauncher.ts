import { send } from "../transport";
import { askOutcome, type Outcome } from "./askOutcome";
import { nativeModule, standIn } from "./registry";
import type { NativeModules } from "./shell";

const REFUSALS: Record<Exclude<Outcome, "done">, { code: string }> = {
  failed: { code: "-1" },
  cancelled: { code: "-2" },
};

/** The payment app was not even opened, so this is no outcome of a payment. */
export class LaunchFailure extends Error {}

/** A page can't open the payment apps. */
standIn("PaymentLauncher", {
  async switchPayMethod(payload, method) {
    const outcome = await askOutcome("支付（手机应用中打开）", `支付方式：${method}`);
    if (outcome !== "done") throw REFUSALS[outcome];
    if (!(await notifyPayee(payload).catch(() => false))) throw REFUSALS.failed;
    return "交易成功";
  },
});

/** Tells the payee of the payment, as a payment app's own service would. False: he has not taken it. */
async function notifyPayee(payload: string): Promise<boolean> {
  const url = payload.startsWith("{") && JSON.parse(payload).notifyUrl;
  if (!url) return true;
  const { text } = await send({ url, method: "POST", headers: {} });
  return JSON.parse(text).success === true;
}

let open = 0;
/** Whoever ends the page now would lose what the payment app tells. */
export const isPaymentOpen = (): boolean => open > 0;

export const switchPayMethod: NativeModules["PaymentLauncher"]["switchPayMethod"] = async (
  payload,
  method,
) => {
  const launcher = nativeModule("PaymentLauncher");
  if (!launcher) throw REFUSALS.failed;
  try {
    // Not awaited: a rejection is the payment's outcome.
    const outcome = launcher.switchPayMethod(payload, method);
    open += 1;
    const end = () => {
      open -= 1;
    };
    outcome.then(end, end);
    return outcome;
  } catch (error) {
    throw new LaunchFailure(error instanceof Error ? error.message : String(error));
  }
};
