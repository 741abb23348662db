import { clear, createStore, del, get, keys, set, type UseStore } from "idb-keyval";

/** The device's key-value store. Operations are served in the order in which they were issued. */
export interface KeyValueStore {
  get<T>(key: string): Promise<T | undefined>;
  set(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
  clear(): Promise<void>;
}

export const openStore = (name: string): KeyValueStore =>
  typeof indexedDB === "undefined" ? memoryStore() : databaseStore(createStore(name, "records"));

function databaseStore(place: UseStore): KeyValueStore {
  // The database runs the transactions of one store one after the other.
  return {
    get: (key) => get(key, place),
    set: (key, value) => set(key, value, place),
    remove: (key) => del(key, place),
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
    remove: async (key) => void records.delete(key),
    keys: async () => [...records.keys()],
    clear: async () => records.clear(),
  };
}

export const deviceStore = openStore("device");
