/** What a sending answers after it has handed over, to the cashier for one: nothing is sent again. */
export const STAY_BUSY = Symbol("stay busy");

/** The view that is drawn anew with every change. */
export interface Host {
  forceUpdate(): void;
}

/** One request at a time, and whether it is under way. */
export class Sending {
  busy = false;

  constructor(private readonly host: Host) {}

  /** Busy for as long as the promise that `send` may return is open. */
  async run(send: () => unknown): Promise<void> {
    if (this.busy) return;
    let outcome = send();
    if (!(outcome instanceof Promise) && outcome !== STAY_BUSY) return;
    this.show(true);
    try {
      outcome = await outcome;
    } finally {
      if (outcome !== STAY_BUSY) this.show(false);
    }
  }

  private show(busy: boolean): void {
    this.busy = busy;
    this.host.forceUpdate();
  }
}
