import { isSecondTap } from "./view/doubleTap";

/** What a sending answers after it has handed over, to the cashier for one: nothing is sent again. */
export const STAY_BUSY = Symbol("stay busy");

/** The view that is drawn anew with every change. */
export interface Host {
  forceUpdate(): void;
}

/** Keeps what is under way from being sent again. What is about another thing goes out beside it. */
export class Sending {
  private underWay: (readonly unknown[])[] = [];

  constructor(private readonly host?: Host) {}

  get busy(): boolean {
    return this.underWay.length > 0;
  }

  isAbout(things: readonly unknown[]): boolean {
    return this.underWay.some((other) => isSame(other, things));
  }

  /** Under way for as long as the promise that `send` may return is open, and for good after `STAY_BUSY`. */
  async run(send: () => unknown, about: readonly unknown[] = []): Promise<unknown> {
    if (isSecondTap() || this.isAbout(about)) return undefined;
    let outcome = send();
    if (!(outcome instanceof Promise) && outcome !== STAY_BUSY) return outcome;
    this.show([...this.underWay, about]);
    try {
      outcome = await outcome;
    } finally {
      if (outcome !== STAY_BUSY) this.show(this.underWay.filter((other) => other !== about));
    }
    return outcome;
  }

  private show(underWay: (readonly unknown[])[]): void {
    this.underWay = underWay;
    this.host?.forceUpdate();
  }
}

const isSame = (some: readonly unknown[], others: readonly unknown[]): boolean =>
  some.length === others.length && some.every((thing, place) => thing === others[place]);
