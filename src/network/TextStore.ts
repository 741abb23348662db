import { errorText } from "@platform/faults";
import { type InTurn, inTurn } from "@platform/storage/inTurn";

interface Place {
  get(key: string): Promise<string | undefined>;
  set(key: string, text: string): Promise<void>;
}

/** Texts by key, served in the order in which they were asked for. Failures reject with their text. */
export class TextStore {
  private readonly next: InTurn = inTurn();
  /** What was asked for and has not been written since. */
  private readonly held = new Map<string, Promise<string | null>>();

  constructor(private readonly placeOf: (key: string) => Place) {}

  /** Null: nothing was ever written under the key. */
  get(key: string): Promise<string | null> {
    let text = this.held.get(key);
    if (!text) {
      text = this.next(() => this.placeOf(key).get(key)).then((found) => found ?? null, rejectWithText);
      this.held.set(key, text);
      text.catch(() => this.held.delete(key));
    }
    return text;
  }

  set(key: string, text: string): Promise<string> {
    this.held.delete(key);
    return this.next(() => this.placeOf(key).set(key, text)).then(() => " set success!", rejectWithText);
  }
}

const rejectWithText = (error: unknown): never => {
  throw errorText(error);
};
