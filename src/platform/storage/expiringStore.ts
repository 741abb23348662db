import { clock } from "../clock";
import { events } from "../events";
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
interface NewRecord extends RecordName {
  data: unknown;
  /** Milliseconds; null: never. */
  expires?: number | null;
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
    events.on("deviceChanged", () => {
      this.memory.clear();
      this.index = undefined;
    });
  }

  save(record: NewRecord): Promise<void> {
    const name = fullName(record);
    const life = record.expires === undefined ? this.limits.expires : record.expires;
    const entry = { data: record.data, until: life === null ? null : clock.now() + life };
    this.memory.set(name, entry);
    return this.inTurn(async () => {
      const index = await this.names();
      if (!index.includes(name)) index.push(name);
      await this.place.set(name, entry);
      const oldest = index.splice(0, index.length - this.limits.size);
      this.forget(oldest);
      await this.drop(oldest);
      await this.place.set(INDEX, index);
    });
  }

  /** Saves what the user has changed or deleted: a phone that is too full for it must not keep the old record. */
  replace(record: NewRecord): Promise<void> {
    this.remove(record).catch(() => {});
    return this.save(record);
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
    const names = records.map(fullName);
    this.forget(names);
    return this.inTurn(() => this.drop(names));
  }

  /** Removes every record of one key. */
  removeAll(key: string): Promise<void> {
    return this.removeWhere((name) => name === key || name.startsWith(key + SEPARATOR));
  }

  removeStartingWith(start: string): Promise<void> {
    return this.removeWhere((name) => name.startsWith(start));
  }

  private removeWhere(goes: (name: string) => boolean): Promise<void> {
    this.forget([...this.memory.keys()].filter(goes));
    return this.inTurn(async () => this.drop((await this.place.keys()).filter(goes)));
  }

  private forget(names: string[]): void {
    for (const name of names) this.memory.delete(name);
  }

  /** The stored index keeps their names until the next record is saved: a full phone would refuse it. */
  private async drop(names: string[]): Promise<void> {
    if (names.length === 0) return;
    const gone = new Set(names);
    this.index = this.index?.then((index) => index.filter((name) => !gone.has(name)));
    await this.place.remove(...names);
  }

  private names(): Promise<Index> {
    this.index ??= this.readNames().catch((error) => {
      this.index = undefined;
      throw error;
    });
    return this.index;
  }

  /** The index without what has been removed, and with what it lacks: another page writes it as well. */
  private async readNames(): Promise<Index> {
    const stored = new Set(await this.place.keys());
    stored.delete(INDEX);
    const index = (await this.place.get<Index>(INDEX)) ?? [];
    return [...index.filter((name) => stored.delete(name)), ...stored];
  }
}

const fullName = ({ key, id }: RecordName): string => (id === undefined ? key : key + SEPARATOR + id);

function ignoreAbsent(error: unknown): void {
  if (!(error instanceof NotFoundError || error instanceof ExpiredError)) throw error;
}
