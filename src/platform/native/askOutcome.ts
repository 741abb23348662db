import { showAlert } from "../overlay/alert";
import { showToast } from "../overlay/toast";

export type Outcome = "done" | "failed" | "cancelled";

let mayAsk = false;

/** Told once: whether stand-ins may ask the person at the screen what a real phone would report. */
export function letStandInsAsk(allowed: boolean): void {
  mayAsk = allowed;
}
export const standInsMayAsk = (): boolean => mayAsk;

/** How something ended that only a phone's shell can do. `more` adds answers. Where nobody may be asked, it failed. */
export async function askOutcome<More extends string = never>(
  title: string,
  message = "",
  more: Readonly<Record<string, More>> = {},
): Promise<Outcome | More> {
  if (!mayAsk) {
    showToast("请在手机应用中使用此功能");
    return "failed";
  }
  const answers: Record<string, Outcome | More> = {
    取消: "cancelled",
    失败: "failed",
    ...more,
    成功: "done",
  };
  return new Promise((answer) => {
    const buttons = Object.entries(answers).map(([text, outcome]) => ({
      text,
      onPress: () => answer(outcome),
    }));
    showAlert({ title, message, dismissable: false, buttons });
  });
}
