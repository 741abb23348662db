import { askOutcome, type Outcome } from "./askOutcome";
import { nativeModule, standIn } from "./registry";

/** Hands a prepaid order to a payment app. */
export interface PaymentLauncher {
  /**
   * Takes the order as the payment service wrote it, and the method's code, such as "wechat". Resolves
   * when the user has paid, and rejects with a `code` when not.
   */
  switchPayMethod(payload: string, method: string): Promise<unknown>;
}

declare module "./registry" {
  interface NativeModules {
    PaymentLauncher: PaymentLauncher;
  }
}

const REFUSALS: Record<Exclude<Outcome, "done">, { code: string }> = {
  failed: { code: "-1" },
  cancelled: { code: "-2" },
};

/** A page can't open the payment apps. */
standIn("PaymentLauncher", {
  async switchPayMethod(_payload, method) {
    const outcome = await askOutcome("支付（手机应用中打开）", `支付方式：${method}`);
    if (outcome !== "done") throw REFUSALS[outcome];
    return "交易成功";
  },
});

export const switchPayMethod: PaymentLauncher["switchPayMethod"] = async (payload, method) => {
  const launcher = nativeModule("PaymentLauncher");
  if (!launcher) throw REFUSALS.failed;
  return launcher.switchPayMethod(payload, method);
};
