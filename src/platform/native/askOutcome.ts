import { showAlert } from "../overlay/alert";
import { showToast } from "../overlay/toast";

export type Outcome = "done" | "failed" | "cancelled";

let mayAsk = false;

/** Told once: whether stand-ins may ask the person at the screen what a real phone would report. */
export function letStandInsAsk(allowed: boolean): void {
  mayAsk = allowed;
}
export const standInsMayAsk = (): boolean => mayAsk;

/** How something ended that only a phone's shell can do. Where nobody may be asked, it failed. */
export async function askOutcome(title: string, message = ""): Promise<Outcome> {
  if (!mayAsk) {
    showToast("请在手机应用中使用此功能");
    return "failed";
  }
  return new Promise((answer) => {
    showAlert({
      title,
      message,
      dismissable: false,
      buttons: [
        { text: "取消", onPress: () => answer("cancelled") },
        { text: "失败", onPress: () => answer("failed") },
        { text: "成功", onPress: () => answer("done") },
      ],
    });
  });
}
