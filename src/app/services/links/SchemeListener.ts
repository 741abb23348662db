import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { followLink } from "./followLink";

/** Takes in the private-scheme links that Android hands to the app. */
export const SchemeListener = {
  start() {
    const stop = events.on("schemeMessage", SchemeListener.pushGetMess);
    nativeModule("MyScheme")?.getMessage?.();
    return stop;
  },
  pushGetMess: (link: string): void => void followLink(link),
};
