// For what the app does without when the device's store fails: neither of these ever throws.
import { LogErr, STORAGE } from "@globals";

export const readKept = <T = unknown>(key: string): Promise<T | undefined> =>
  STORAGE.load<T>({ key }).catch(() => undefined);

export const keep = (key: string, data: unknown): Promise<void> =>
  STORAGE.save({ key, data }).catch((error) => LogErr(`${key} was not saved`, error));
