import { type ComponentType, lazy } from "react";
import { clock } from "../clock";

const PAUSE_MS = 3000;

/**
 * A part of a screen whose code comes when it is first drawn, below a `Suspense`. While the connection is
 * away it is asked for again and again.
 */
export const later = <P extends object>(load: () => Promise<{ default: ComponentType<P> }>) =>
  lazy(async () => {
    for (;;) {
      try {
        return await load();
      } catch {
        await clock.wait(PAUSE_MS);
      }
    }
  });
