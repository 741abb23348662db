/*
 * Lets the person at the screen choose how the Alipay sign-in ends and emits the matching answer
 * as "myAliLogin". Where asking is not allowed, the outcome is "failed" and code 4000 goes out.
 */
import { events } from "../events";
import { askOutcome, type Outcome } from "./askOutcome";
import { standIn } from "./registry";

const ANSWERS: Record<Outcome, { code: number; result?: string }> = {
  done: { code: 9000, result: "auth_code=ali-code&user_id=2088000000000001&alipay_open_id=ali-open-1" },
  cancelled: { code: 6001 },
  failed: { code: 4000 },
};

/** A page can't open the Alipay app. */
export function standInAlipay(): void {
  standIn("MyALiLogin", {
    async loginWithPlatformInfo() {
      events.emit("myAliLogin", ANSWERS[await askOutcome("支付宝登录（手机应用中打开）")]);
    },
  });
}
