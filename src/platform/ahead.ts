import { afterInteractions } from "./interactions";
import type { Stop } from "./stop";

type Load = () => Promise<unknown>;

/** What each asker still wants. The newest stands first: he is nearer to what the user looks at. */
const askers: Load[][] = [];
let isBringing = false;

/**
 * Brings code that nobody waits for yet: one thing at a time, while nothing moves and no opened scene waits for
 * its own. A failure ends it for this asker, and shows when the thing itself is wanted.
 */
export function bringAhead(...loads: Load[]): Stop {
  askers.unshift(loads);
  bringNext();
  return () => void loads.splice(0);
}

function bringNext(): void {
  if (isBringing || askers.length === 0) return;
  isBringing = true;
  afterInteractions(async () => {
    const [loads = []] = askers;
    await loads
      .shift()?.()
      .catch(() => loads.splice(0));
    if (loads.length === 0) askers.splice(askers.indexOf(loads), 1);
    isBringing = false;
    bringNext();
  });
}
