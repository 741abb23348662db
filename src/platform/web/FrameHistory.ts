import { addPresses, lookForPageEntries, takeOffPresses } from "../backKey";
import { clock } from "../clock";

/** The entries that one frame has in the browser's history, among those of the back key. */
export class FrameHistory {
  /** How many pages lie before the shown one. */
  private depth = 0;
  /** How many presses lay below each cover, by the depth of the covered page. */
  private readonly covers = new Map<number, number>();

  constructor() {
    // What earlier pages have added is none of this one's.
    lookForPageEntries();
  }

  /** After each load. A page whose depth isn't known is one deeper if it has added an entry. */
  countLoad(isDepthKnown = false): void {
    const isDeeper = lookForPageEntries();
    if (!isDepthKnown) this.depth = isDeeper ? this.depth + 1 : 0;
  }

  /** Takes what a page of ours tells. In older browsers it doesn't know its depth. */
  standAt(depth: unknown, cameBack: boolean, canGoBack: boolean): void {
    const isDeeper = lookForPageEntries();
    const step = cameBack ? -1 : Number(isDeeper);
    const guess = canGoBack ? Math.max(1, this.depth + step) : 0;
    this.depth = typeof depth === "number" ? depth : guess;
  }

  /** Keeps the back key from leading the page unseen. One that has gone on since is covered anew. */
  cover(): void {
    if (!this.covers.has(this.depth)) this.covers.set(this.depth, addPresses());
  }

  uncover(): void {
    takeOffPresses(this.covers.get(this.depth));
    this.covers.delete(this.depth);
  }

  /** What a closed frame leaves behind would swallow presses. */
  remove(): void {
    const [lowest] = this.covers.values();
    // The browser gives up a way back that it has begun in a frame that goes.
    clock.after(0, () => takeOffPresses(lowest, this.depth));
  }
}
