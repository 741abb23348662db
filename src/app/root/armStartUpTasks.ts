import { LogErr } from "@globals";
import { clock } from "@platform/clock";
import type { Stop } from "@platform/stop";

const DELAY_MS = 30_000;

/** What can wait until the app has settled, and its code with it: each once in a run. */
export const armStartUpTasks = (): Stop =>
  clock.after(DELAY_MS, () => {
    import("./startUpTasks")
      .then(({ checkNews, postLogInfo }) => Promise.all([checkNews(), postLogInfo()]))
      .catch((error) => LogErr("startUpTasks", error));
  });
