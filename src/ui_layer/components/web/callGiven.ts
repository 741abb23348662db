/** Calls what a screen was given, if it is a function: a link or a page could have given anything. */
export function callGiven<A extends unknown[]>(
  callback: ((...args: A) => unknown) | undefined,
  ...args: A
): void {
  if (typeof callback === "function") callback(...args);
}
