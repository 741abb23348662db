import { isRecord } from "@globals";
import { clock } from "@platform/clock";
import { os } from "@platform/device";
import { switchPayMethod } from "@platform/native/PaymentLauncher";
import type { PageAction } from "./WebPageHost";

/** The page is in view again by then. */
const ANSWER_DELAY_MS = 333;

/** Failed, cancelled, refused. Android's launchers may have codes of their own, which no page knows. */
const FAILURES = ["-1", "-2", "-4"];

/** Hands a page's prepaid order to a payment app, and tells the page how it ended. */
export const payForPage: PageAction = async ({ payId, plat }, host) => {
  const payload = isRecord(payId) ? JSON.stringify(payId) : String(payId ?? "");
  const code = await askForCode(payload, String(plat || "wechat"));
  await clock.wait(ANSWER_DELAY_MS);
  host.sendMessage({ actionName: "payResult", code });
};

/** None where nobody knows yet. */
async function askForCode(payload: string, method: string): Promise<string | undefined> {
  try {
    const { outcome, data } = await switchPayMethod(payload, method);
    if (outcome !== "unpaid") return outcome === "paid" ? "0" : undefined;
    const code = isRecord(data) && data.code ? String(data.code) : "-1";
    return os === "ios" || FAILURES.includes(code) ? code : "-1";
  } catch {
    return "-1";
  }
}
