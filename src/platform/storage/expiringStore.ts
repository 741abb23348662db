import { clock } from "../clock";
import { type KeyValueStore, openStore } from "./deviceStore";
import { type InTurn, inTurn } from "./inTurn";

export class NotFoundError extends Error {
  override name = "NotFoundError";
}
class ExpiredError extends Error {
  override name = "ExpiredError";
}

export interface RecordName {
  key: string;
  /** Tells several records under one key apart. */
  id?: string | number;
}
interface Entry {
  data: unknown;
  /** Milliseconds since the epoch; null: never. */
  until: number | null;
}
/** Names of all records, oldest first: the order in which they give way and are listed. */
type Index = string[];

interface StoreLimits {
  /** How many records the store holds; the oldest gives way. */
  size: number;
  /** Lifetime of a record that names none; null: never expires. */
  expires: number | null;
}

const INDEX = "#index";
// A character that no key holds, so that the records of "a" are never taken for those of "a_b".
const SEPARATOR = "\u001f";

/** Records that can expire, by key and optional id, with a copy in memory. */
export class ExpiringStore {
  private readonly memory = new Map<string, Entry>();
  private readonly place: KeyValueStore;
  private index: Promise<Index> | undefined;
  /** One change after the other, so that the index and the records always agree. */
  private readonly inTurn: InTurn = inTurn();

  constructor(
    name: string,
    private readonly limits: StoreLimits,
    place?: KeyValueStore,
  ) {
    this.place = place ?? openStore(name);
  }

  save(record: RecordName & { data: unknown; expires?: number | null }): Promise<void> {
    const name = fullName(record);
    const life = record.expires === undefined ? this.limits.expires : record.expires;
    const entry = { data: record.data, until: life === null ? null : clock.now() + life };
    this.memory.set(name, entry);
    return this.inTurn(async () => {
      const index = await this.names();
      if (!index.includes(name)) index.push(name);
      await this.place.set(name, entry);
      while (index.length > this.limits.size) await this.drop(index.shift());
      await this.place.set(INDEX, index);
    });
  }

  /** Rejects with `NotFoundError` or `ExpiredError` when there is nothing to give. */
  async load<T>(record: RecordName): Promise<T> {
    const name = fullName(record);
    const entry = this.memory.get(name) ?? (await this.inTurn(() => this.place.get<Entry>(name)));
    if (!entry) throw new NotFoundError(`nothing is stored under ${name}`);
    if (entry.until !== null && entry.until <= clock.now()) {
      await this.remove(record);
      throw new ExpiredError(`${name} has expired`);
    }
    this.memory.set(name, entry);
    return entry.data as T;
  }

  /** All records of one key that have not expired, oldest first. */
  async loadAll<T>(key: string): Promise<T[]> {
    const found: T[] = [];
    for (const name of await this.inTurn(async () => [...(await this.names())])) {
      if (!name.startsWith(key + SEPARATOR)) continue;
      const id = name.slice(key.length + SEPARATOR.length);
      await this.load<T>({ key, id }).then((data) => found.push(data), ignoreAbsent);
    }
    return found;
  }

  remove(...records: RecordName[]): Promise<void> {
    const names = new Set(records.map(fullName));
    return this.removeWhere((name) => names.has(name));
  }

  /** Removes every record of one key. */
  removeAll(key: string): Promise<void> {
    return this.removeWhere((name) => name === key || name.startsWith(key + SEPARATOR));
  }

  removeStartingWith(start: string): Promise<void> {
    return this.removeWhere((name) => name.startsWith(start));
  }

  private removeWhere(goes: (name: string) => boolean): Promise<void> {
    for (const name of this.memory.keys()) if (goes(name)) this.memory.delete(name);
    return this.inTurn(async () => {
      const index = await this.names();
      for (const name of index.filter(goes)) await this.drop(name);
      const left = index.filter((name) => !goes(name));
      this.index = Promise.resolve(left);
      await this.place.set(INDEX, left);
    });
  }

  private async drop(name: string | undefined): Promise<void> {
    if (name === undefined) return;
    this.memory.delete(name);
    await this.place.remove(name);
  }

  private names(): Promise<Index> {
    this.index ??= this.place.get<Index>(INDEX).then((index) => index ?? []);
    return this.index;
  }
}

const fullName = ({ key, id }: RecordName): string => (id === undefined ? key : key + SEPARATOR + id);

function ignoreAbsent(error: unknown): void {
  if (!(error instanceof NotFoundError || error instanceof ExpiredError)) throw error;
}
