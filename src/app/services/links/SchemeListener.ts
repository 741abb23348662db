import { events } from "@platform/events";
import { nativeModule } from "@platform/native/registry";
import { followLink } from "./followLink";

declare module "@platform/events" {
  interface EventPayloads {
    /** A link in the app's private scheme, as text. */
    schemeMessage: string;
  }
}
declare module "@platform/native/registry" {
  interface NativeModules {
    /** Reports a link that waits as "schemeMessage" when asked, and later ones as they come. */
    MyScheme: { getMessage(): unknown };
  }
}

/** Takes in the private-scheme links that Android hands to the app. */
export const SchemeListener = {
  start() {
    const stop = events.on("schemeMessage", SchemeListener.pushGetMess);
    nativeModule("MyScheme")?.getMessage();
    return stop;
  },
  pushGetMess: (link: string): void => void followLink(link),
};
