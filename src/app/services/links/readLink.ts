import type { JumpRecord } from "../jumps/JumpRecord";
import { wordsOf } from "../jumps/wordsOf";

/**
 * Reads a link's query: text by name, and a record where the text begins with "{". Nothing when a part
 * of it can't be read.
 */
export function readLink(query: string): JumpRecord | undefined {
  try {
    return wordsOf(Object.fromEntries(query.split("&").flatMap(readPair)));
  } catch {
    return undefined;
  }
}

function readPair(pair: string): [name: string, value: unknown][] {
  const equals = pair.indexOf("=");
  if (equals <= 0) return [];
  const text = decodeURIComponent(pair.slice(equals + 1));
  return [[pair.slice(0, equals), text.startsWith("{") ? JSON.parse(text) : text]];
}
