import { isRecord, type LocationRecord, LogErr } from "@globals";
import { deviceStore } from "@platform/storage/deviceStore";
import { inTurn } from "@platform/storage/inTurn";

/** @public */
export const SettingKeys = {
  LOCATION: "LOCATION",
  START_FLAG: "START_FLAG",
  KEYS_GIFT_ADVER_VIEW: "KEYS_GIFT_ADVER_VIEW",
  UPLOAD_DEVICE_INFO: "UPLOAD_DEVICE_INFO",
  NEXT_UPDATE_DATETIME: "NEXT_UPDATE_DATETIME",
  NEWCAR_CITY_INFO: "NEWCAR_CITY_INFO",
  CARLIFE_CITY_INFO: "CARLIFE_CITY_INFO",
  CARLIFE_CITY_LAST_CACHE_TIMESTAMP: "CARLIFE_CITY_LAST_CACHE_TIMESTAMP",
  SUPPORT_CITIES: "SUPPORT_CITIES",
  ALREADY_LAUNCH_APP: "ALREADY_LAUNCH_APP",
  IF_MANUAL_CHANGED_CARLIFE: "IF_MANUAL_CHANGED_CARLIFE",
} as const;

/**
 * What each key holds. A key whose record belongs to a service above is declared beside that service,
 * by declaration merging. Times are milliseconds since the epoch.
 */
export interface SettingValues {
  LOCATION: LocationRecord;
  START_FLAG: { flag: string };
  KEYS_GIFT_ADVER_VIEW: { flag_imgURL: string };
  UPLOAD_DEVICE_INFO: number;
  NEXT_UPDATE_DATETIME: { netUpdateDateTime: number };
  CARLIFE_CITY_LAST_CACHE_TIMESTAMP: number;
  ALREADY_LAUNCH_APP: boolean;
  IF_MANUAL_CHANGED_CARLIFE: boolean;
}
type SettingKey = keyof SettingValues;

/** Null: never written. An empty record: what is stored can't be read. */
export type Setting<K extends SettingKey> = SettingValues[K] | Record<string, never> | null;

const next = inTurn();

/** The app's small settings, as JSON. Failures are logged and never reach the caller. */
export const SettingStorage = {
  get: <K extends SettingKey>(key: K): Promise<Setting<K>> => next(() => read(key)),

  /** Answers whether the value is stored. */
  set: <K extends SettingKey>(key: K, value: SettingValues[K]): Promise<boolean> =>
    next(() => write(key, value)),

  /** Lays the given fields over the stored record; any other value replaces what is stored. */
  update: <K extends SettingKey>(key: K, value: Partial<SettingValues[K]>): Promise<boolean> =>
    next(async () => write(key, isRecord(value) ? { ...fieldsOf(await read(key)), ...value } : value)),

  /** The one operation that rejects when the store fails. */
  delete: (key: string): Promise<void> => next(() => deviceStore.remove(key)),
};

async function read<K extends SettingKey>(key: K): Promise<Setting<K>> {
  try {
    checkKey(key);
    return JSON.parse((await deviceStore.get<string>(key)) ?? "null");
  } catch (error) {
    LogErr("SettingStorage get", key, error);
    return {};
  }
}

async function write(key: string, value: unknown): Promise<boolean> {
  try {
    checkKey(key);
    if (value === null || value === undefined) throw new Error("the value stored must not be null");
    await deviceStore.set(key, JSON.stringify(value));
    return true;
  } catch (error) {
    LogErr("SettingStorage set", key, error);
    return false;
  }
}

function checkKey(key: string): void {
  if (!Object.hasOwn(SettingKeys, key)) throw new Error(`must define ${key}in SettingKeys`);
}

const fieldsOf = (value: unknown): object => (isRecord(value) ? value : {});
