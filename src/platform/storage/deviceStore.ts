import { clear, createStore, delMany, entries, get, keys, set, type UseStore } from "idb-keyval";
import { events } from "../events";
import { inTime } from "../patience";
import { keepsData } from "./siteTexts";

declare module "../events" {
  interface EventPayloads {
    /** Another page of the app has changed what the device holds: copies in memory are out of date. */
    deviceChanged: undefined;
  }
}

/** The device's key-value store. Operations are served in the order in which they were issued. */
export interface KeyValueStore {
  get<T>(key: string): Promise<T | undefined>;
  set(key: string, value: unknown): Promise<void>;
  remove(...keys: string[]): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

export const openStore = (name: string, kind = databaseStore): KeyValueStore =>
  keepsData ? kind(patient(createStore(name, "records"))) : memoryStore();

/** Longer than the start waits for a word of its guide: a broken store doesn't bring that back each time. */
const OPENING_MS = 6000;

/** A database may never open. After one wait for all, whatever it is asked fails at once until it does. */
export function patient(place: UseStore): UseStore {
  let ready: Promise<unknown> | undefined;
  const open = () => {
    // A failure to open is told by the first operation, which tries again.
    const opening = place("readonly", async () => {}).catch(() => {});
    const opened = inTime(opening, OPENING_MS);
    opened.catch(() =>
      opening.then(() => {
        ready = opening;
      }),
    );
    return opened;
  };
  return async (mode, use) => {
    ready ??= open();
    await ready;
    return place(mode, use);
  };
}

function databaseStore(place: UseStore): KeyValueStore {
  // The database runs the transactions of one store one after the other.
  return {
    get: (key) => get(key, place),
    set: (key, value) => set(key, value, place),
    remove: (...names) => delMany(names, place),
    keys: () => keys<string>(place),
    clear: () => clear(place),
  };
}

/** Where the platform has no database, records last as long as the page. */
export function memoryStore(): KeyValueStore {
  const records = new Map<string, unknown>();
  return {
    get: async <T>(key: string) => structuredClone(records.get(key)) as T | undefined,
    set: async (key, value) => void records.set(key, structuredClone(value)),
    async remove(...names) {
      for (const key of names) records.delete(key);
    },
    keys: async () => [...records.keys()],
    clear: async () => records.clear(),
  };
}

/**
 * Small records: the first question brings all of them, and memory answers the later ones. After a failure
 * the device is asked again.
 */
function smallStore(place: UseStore): KeyValueStore {
  let all: Promise<Map<string, unknown>> | undefined;
  const held = () => {
    all ??= entries<string, unknown>(place).then((records) => new Map(records));
    return all.catch(forget);
  };
  const forget = (error: unknown) => {
    all = undefined;
    throw error;
  };
  events.on("deviceChanged", () => {
    all = undefined;
  });
  return {
    get: async <T>(key: string) => (await held()).get(key) as T | undefined,
    keys: async () => [...(await held()).keys()],
    async set(key, value) {
      (await held()).set(key, value);
      await set(key, value, place).catch(forget);
    },
    async remove(...names) {
      const copies = await held();
      for (const key of names) copies.delete(key);
      await delMany(names, place).catch(forget);
    },
    async clear() {
      (await held()).clear();
      await clear(place).catch(forget);
    },
  };
}

export const deviceStore = openStore("device", smallStore);
