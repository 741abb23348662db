/** One value as part of an address or a form. Half a character, as a text field may cut it, can't be sent. */
export const encodeText = (value: unknown): string =>
  encodeURIComponent(String(value).replace(/\p{Surrogate}/gu, "\uFFFD"));

// These mean nothing inside a value: left as they are, ordinary values look the same on the wire.
const HARMLESS = /%(?:24|2C|2F|3A|3D|40)/g;

/** Encodes only what would break out of a value. */
export const encodeValue = (value: unknown): string =>
  encodeText(value).replace(HARMLESS, (code) => decodeURIComponent(code));

/** The query of a request: keys in order, one pair for each element of a list. Sorts the caller's lists. */
export function encodeQuery(fields: unknown): string {
  const pairs = Object.entries(fields ?? {}).sort(([one], [other]) => (one < other ? -1 : 1));
  return pairs
    .flatMap(([key, value]) => (Array.isArray(value) ? value.sort() : [value]).map((item) => [key, item]))
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeText(key)}=${encodeText(value)}`)
    .join("&");
}

/** The older form encoding: fields in the record's order. */
export const encodeRows = (fields: object): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeValue(key)}=${encodeValue(value)}`)
    .join("&");
