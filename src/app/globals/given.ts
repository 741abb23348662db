// A scene's parameters and a service's records may come from a link, a web page or an older app: any field
// may be of any kind.

/** Calls what a screen was given, if it is a function. */
export function callGiven<A extends unknown[]>(
  callback: ((...args: A) => unknown) | undefined,
  ...args: A
): void {
  if (typeof callback === "function") callback(...args);
}

/** An id of any of the services. */
export type Id = number | string;

/** The id that was given, if it is one. */
export const givenId = (value: unknown): Id | undefined =>
  typeof value === "number" || typeof value === "string" ? value : undefined;

/** One service sends an id as a number, the next as text. A missing id is like no other. */
export const sameId = (one: Id | undefined, other: Id | undefined): boolean =>
  one !== undefined && String(one) === String(other);

/** The text that was given, if it is one. */
export const givenText = (value: unknown): string | undefined => givenId(value)?.toString();

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The records of the list that was given; none where it is no list. */
export const givenList = <T extends object>(
  list: readonly (T | null | undefined)[] | null | undefined,
): T[] => (Array.isArray(list) ? list.filter((entry): entry is T => isRecord(entry)) : []);

/** The record that a JSON text holds; nothing when it holds none. */
export function recordIn<T extends object = Record<string, unknown>>(json: unknown): T | undefined {
  if (typeof json !== "string") return undefined;
  try {
    const record: T = JSON.parse(json);
    return isRecord(record) ? record : undefined;
  } catch {
    return undefined;
  }
}

/** A code of a record. A service may send it as text, and leave out a 0. */
export const codeOf = (value: unknown): number => Number(value ?? 0);
