import type { Envelope } from "./types";

/** How a test bends the service's next answers. */
export interface Bend {
  /** Requests whose path contains this. */
  path: string;
  /** Answer this much later. */
  delayMs?: number;
  /** Answer only after this; see `hold`. */
  until?: Promise<void>;
  /** Fail with this HTTP status. */
  status?: number;
  /** Answer with this data. */
  data?: unknown;
  /** Send what this makes of each value in the answer's data. */
  rewrite?: (name: string, value: unknown) => unknown;
  /** Refuse with this envelope. */
  refuse?: Envelope;
  /** Do what is asked at once; only the answer is late, lost or replaced. */
  actsFirst?: boolean;
  /** Never answer. */
  silent?: boolean;
  /** How many requests it holds for; left out: until the bends are cleared. */
  times?: number;
}

let bends: Bend[] = [];

export const bend = (...next: Bend[]): void => void bends.push(...next);
export const straighten = (): void => {
  bends = [];
};

/** Keeps answers back until the returned function is called: a busy machine outlasts any `delayMs`. */
export function hold(held: Bend): () => void {
  let release = () => {};
  bend({ ...held, until: new Promise((done) => (release = done)) });
  return release;
}

export function bendFor(path: string): Bend | undefined {
  const found = bends.find((one) => path.includes(one.path));
  if (found?.times !== undefined) {
    found.times -= 1;
    if (found.times === 0) bends = bends.filter((one) => one !== found);
  }
  return found;
}
