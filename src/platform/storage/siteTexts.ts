import type { Stop } from "../stop";

/** False where the browser keeps no data for sites: what it has for that is missing or throws. */
export const keepsData = ((): boolean => {
  try {
    return Boolean(window.localStorage && window.indexedDB);
  } catch {
    return false;
  }
})();

/** What could not be kept lasts as long as the page. */
const lost = new Map<string, string>();

/** Short texts that can be read at once, and are the same in all open pages of the app. */
export const siteTexts = {
  get: (key: string): string | undefined =>
    lost.get(key) ?? (keepsData ? localStorage.getItem(key) : undefined) ?? undefined,

  set(key: string, text: string): void {
    lost.set(key, text);
    if (!keepsData) return;
    try {
      localStorage.setItem(key, text);
      lost.delete(key);
    } catch {
      localStorage.removeItem(key);
    }
  },

  /** Tells when another page has changed one. */
  onChange(key: string, listener: () => void): Stop {
    const hear = (change: StorageEvent) => {
      if (change.key === key || change.key === null) listener();
    };
    window.addEventListener("storage", hear);
    return () => window.removeEventListener("storage", hear);
  },
};
