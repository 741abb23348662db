import { clock } from "@platform/clock";
import { events } from "@platform/events";
import type { Stop } from "@platform/stop";

const PATIENCE_MS = 20_000;

/** Waits for the word on a started share, and passes it on once. */
export class ShareWatch {
  /** The target pressed last: the one that every report names. */
  target = "";
  private pending: { strict: boolean; stops: Stop[] } | undefined;

  constructor(private readonly report: (success: boolean, target: string) => void) {}

  /** A strict watch takes only the share module's own word for success. */
  startShareListener(strict: boolean): void {
    this.giveUp();
    this.pending = {
      strict,
      stops: [
        events.on("shareStatus", ({ code }) => this.end(code === "1")),
        clock.after(PATIENCE_MS, this.giveUp),
      ],
    };
  }

  /** Many target apps never report back, so silence counts as shared. */
  giveUp = (): void => this.end(!this.pending?.strict);

  private end(success: boolean): void {
    if (!this.pending) return;
    this.cleanShareListener();
    this.report(success, this.target);
  }

  private cleanShareListener(): void {
    for (const stop of this.pending?.stops ?? []) stop();
    this.pending = undefined;
  }
}
