/** The text that a screen was given, if it is one: a link or a page could have given anything. */
export const givenText = (value: unknown): string | undefined =>
  typeof value === "string" || typeof value === "number" ? String(value) : undefined;
