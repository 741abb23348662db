import { events } from "@platform/events";
import { router } from "@platform/router/Router";
import { stopAll } from "@platform/stop";

declare module "@platform/events" {
  interface EventPayloads {
    /** Shows or hides the spinner over the whole app. Calls are not counted: the last one holds. */
    loadingListener: boolean;
  }
}

export const showLoading = (): void => events.emit("loadingListener", true);
export const hideLoading = (): void => events.emit("loadingListener", false);

/** Shows it while this is under way. It lies above every scene, so it doesn't follow a user who goes elsewhere. */
export function waitingFor<T>(work: Promise<T>): Promise<T> {
  const scene = router.shown?.id;
  let waiting = true;
  const end = () => {
    if (waiting) hideLoading();
    waiting = false;
  };
  const stop = router.watch(() => router.shown?.id !== scene && end());
  showLoading();
  return work.finally(stopAll(stop, end));
}
