import { addPresses, countPresses, lookForPageEntries, takeOffPresses } from "../backKey";
import { clock } from "../clock";

const frames = new Set<FrameHistory>();

/** The entries that one frame has in the browser's history, among those of the back key. */
export class FrameHistory {
  /** How many pages lie before the shown one. */
  private depth = 0;
  /** How many presses lay below each cover, by the depth of the covered page. */
  private readonly covers = new Map<number, number>();
  /** How many presses lay below the first page. */
  private readonly ground = countPresses();
  /** The page is in view again, and its cover is to go. */
  private waits = false;
  /** How many entries pages that have gone have left above the cover. */
  private leftAbove = 0;

  constructor() {
    frames.add(this);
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
    this.waits = false;
    if (!this.covers.has(this.depth)) this.covers.set(this.depth, addPresses());
  }

  /** Soon: where another scene opens at once, the page stays covered. */
  uncover(): void {
    this.waits = this.covers.has(this.depth);
    if (this.waits) clock.after(0, this.takeOffCover);
  }

  private takeOffCover = () => {
    const rest = this.covers.get(this.depth);
    if (!this.waits || rest === undefined) return;
    // A page that is still sliding out has entries of its own above the cover: all go together.
    if ([...frames].some((frame) => frame.depth > 0 && frame.ground > rest)) return;
    takeOffPresses(rest, this.leftAbove);
    this.leftAbove = 0;
    this.waits = false;
    this.covers.delete(this.depth);
  };

  /** What a closed frame leaves behind would swallow presses. */
  remove(): void {
    const [lowest] = this.covers.values();
    // The browser gives up a way back that it has begun in a frame that goes.
    clock.after(0, () => {
      frames.delete(this);
      const below = [...frames].find((frame) => frame.waits);
      if (!below) return takeOffPresses(lowest, this.depth + this.leftAbove);
      below.leftAbove += this.depth + this.leftAbove;
      below.takeOffCover();
    });
  }
}
