import { events } from "@platform/events";

declare module "@platform/events" {
  interface EventPayloads {
    /** Shows or hides the spinner over the whole app. Calls are not counted: the last one holds. */
    loadingListener: boolean;
  }
}

export const showLoading = (): void => events.emit("loadingListener", true);
export const hideLoading = (): void => events.emit("loadingListener", false);
