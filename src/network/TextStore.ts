import { errorText } from "@platform/faults";
import { type InTurn, inTurn } from "@platform/storage/inTurn";

interface Place {
  get(key: string): Promise<string | undefined>;
  set(key: string, text: string): Promise<void>;
}

/** Texts by key, served in the order in which they were asked for. Failures reject with their text. */
export class TextStore {
  private readonly next: InTurn = inTurn();

  constructor(private readonly placeOf: (key: string) => Place) {}

  /** Null: nothing was ever written under the key. */
  get(key: string): Promise<string | null> {
    return this.next(() => this.placeOf(key).get(key)).then((text) => text ?? null, rejectWithText);
  }

  set(key: string, text: string): Promise<string> {
    return this.next(() => this.placeOf(key).set(key, text)).then(() => " set success!", rejectWithText);
  }
}

const rejectWithText = (error: unknown): never => {
  throw errorText(error);
};
