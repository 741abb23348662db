/**
 * The fields of an address's query, or of query text alone. Each value is decoded once, and a "+" in a
 * token stays a "+".
 */
export function readFields(text: string): Readonly<Record<string, string | undefined>> {
  const query = text.slice(text.indexOf("?") + 1).replace(/#.*/, "");
  return Object.fromEntries(
    query.split("&").map((pair) => {
      const [name = "", ...value] = pair.split("=");
      return [name, decode(value.join("="))];
    }),
  );
}

/** The text itself where it isn't encoded properly. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
