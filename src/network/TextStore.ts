import { errorText } from "@platform/faults";
import { type InTurn, inTurn } from "@platform/storage/inTurn";

interface Place {
  get(key: string): Promise<string | undefined>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Texts by key, served in the order in which they were asked for. Failures reject with their text. */
export class TextStore {
  private readonly next: InTurn = inTurn();
  /** What this page has read and written. It holds here, whatever other pages write and a full phone refuses. */
  private readonly held = new Map<string, Promise<string | null>>();

  constructor(private readonly placeOf: (key: string) => Place) {}

  /** Null: nothing was ever written under the key, or the last run has emptied it. */
  get(key: string): Promise<string | null> {
    let text = this.held.get(key);
    if (!text) {
      text = this.look(key);
      this.held.set(key, text);
      text.catch(() => this.held.delete(key));
    }
    return text;
  }

  /** What the device holds by now. */
  look(key: string): Promise<string | null> {
    return this.next(() => this.placeOf(key).get(key)).then((found) => found ?? null, rejectWithText);
  }

  set(key: string, text: string): Promise<string> {
    this.hold({ [key]: text });
    const write = () => (text ? this.placeOf(key).set(key, text) : this.placeOf(key).remove(key));
    return this.next(write).then(() => " set success!", rejectWithText);
  }

  /** Empties them all at once. A full phone refuses every write, but no removal. */
  async empty(...keys: string[]): Promise<void> {
    this.hold(Object.fromEntries(keys.map((key) => [key, ""])));
    await this.next(() => Promise.all(keys.map((key) => this.placeOf(key).remove(key))));
  }

  /** All that was asked for so far is done. */
  written = (): Promise<void> => this.next(async () => {});

  /** In place of all that this page has read so far. */
  startAnew(texts: Record<string, string>): void {
    this.held.clear();
    this.hold(texts);
  }

  private hold(texts: Record<string, string>): void {
    for (const [key, text] of Object.entries(texts)) this.held.set(key, Promise.resolve(text));
  }
}

const rejectWithText = (error: unknown): never => {
  throw errorText(error);
};
