import { nativeModule } from "@platform/native/registry";
import type { UmengAgnet } from "@platform/native/shell";
import { LogErr, LogInfo } from "./logging";

/** What only counts stops nothing, whatever fails in the shell. */
async function count(report: (agent: UmengAgnet) => unknown): Promise<void> {
  try {
    const agent = nativeModule("UmengAgnet");
    if (agent) await report(agent);
  } catch (error) {
    LogErr("UmengAgnet", error);
  }
}

/** Click and sign-in statistics of the phone's shell; without that module nothing is counted. */
export const AnalyticsAgent = {
  uploadAction(code: number | string): void {
    LogInfo("点击事件编号====", code);
    count((agent) => agent.setMobClickAgent?.(String(code)));
  },
  onProfileSignIn: (userId: string) => count((agent) => agent.onProfileSignIn?.(userId)),
  onProfileSignInForChannel: (userId: string, channel: string) =>
    count((agent) => agent.onProfileSignInForChannel?.(userId, channel)),
  onNewUserRegister: (userId: string) => count((agent) => agent.onNewUserRegister?.(userId)),
};
