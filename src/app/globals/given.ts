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

/** The text that was given, if it is one. */
export const givenText = (value: unknown): string | undefined => givenId(value)?.toString();

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The records of the list that was given; none where it is no list. */
export const givenList = <T extends object>(
  list: readonly (T | null | undefined)[] | null | undefined,
): T[] => (Array.isArray(list) ? list.filter((entry): entry is T => isRecord(entry)) : []);
