import { isRecord } from "@globals";
import { clock } from "@platform/clock";
import { os } from "@platform/device";
import { switchPayMethod } from "@platform/native/PaymentLauncher";
import type { PageAction } from "./WebPageHost";

/** The page is in view again by then. */
const ANSWER_DELAY_MS = 333;

const CODES: ReadonlyMap<unknown, string> = new Map([
  ["交易成功", "0"],
  ["交易失败", "-1"],
  ["交易取消", "-2"],
  ["交易拒绝", "-4"],
]);

/** Hands a page's prepaid order to a payment app, and tells the page how it ended. */
export const payForPage: PageAction = async ({ payId, plat }, host) => {
  const payload = isRecord(payId) ? JSON.stringify(payId) : String(payId ?? "");
  const code = await switchPayMethod(payload, String(plat || "wechat")).then(
    (result) => (os === "ios" ? "0" : (CODES.get(result) ?? "0")),
    codeOfFailure,
  );
  await clock.wait(ANSWER_DELAY_MS);
  host.sendMessage({ actionName: "payResult", code });
};

/** Android's launchers may reject with codes of their own, which no page knows. */
function codeOfFailure(error: unknown): string {
  const code = isRecord(error) && error.code ? String(error.code) : "-1";
  return os === "ios" || [...CODES.values()].includes(code) ? code : "-1";
}
