import { LogErr } from "@globals";
import { clock } from "@platform/clock";
import type { PageText } from "@platform/web/WebFrame";
import { readJumpRecord } from "../jumps/JumpRecord";

/** What a page asks for by `actionName`, with the fields that go with it. Any field may be of any kind. */
export type PageMessage = Readonly<Record<string, unknown>>;
export type MessageReader = (message: PageText) => PageMessage | undefined;

/** One JSON object. */
export const readJson: MessageReader = ({ text }) => {
  const message = readJumpRecord(text);
  if (message) return message;
  LogErr(text ? "协议必须是json字符串" : "receive h5 data is empty");
  return undefined;
};

/**
 * Query text. "@" stands for "&" in a value, and a value that begins with "{" is JSON. A field that
 * can't be read is left out.
 */
export const readQuery: MessageReader = ({ text }) =>
  Object.fromEntries(
    pairsOf(text)
      .map(([name, value]) => [name, readValue(value)])
      .filter(([, value]) => value !== undefined),
  );

function readValue(encoded: string): unknown {
  const text = decoded(encoded)?.replaceAll("@", "&");
  return text?.startsWith("{") ? readJumpRecord(text) : text;
}

/** An action's name or a whole record, bare or as an address of the app's own scheme. */
export const readScheme: MessageReader = ({ text, params }) =>
  text.startsWith("yunjuchefu://")
    ? Object.fromEntries(pairsOf(text.slice(text.indexOf("?") + 1)))
    : { actionName: text, params };

const REPEAT_MS = 1000;

/** Older pages hand each text to two functions of the bridge, since a phone used to have only one. */
export function withoutRepeats(read: MessageReader): MessageReader {
  let last = { text: "", time: 0 };
  return (message) => {
    const { text } = message;
    const time = clock.now();
    if (text === last.text && time - last.time < REPEAT_MS) return undefined;
    last = { text, time };
    return read(message);
  };
}

/** The record that a page has written as encoded JSON. */
export const readEncoded = (text: string): PageMessage | undefined => readJumpRecord(decoded(text));

const pairsOf = (query: string): [name: string, value: string][] =>
  query.split("&").flatMap((field) => {
    const equals = field.indexOf("=");
    return equals > 0 ? [[field.slice(0, equals), field.slice(equals + 1)]] : [];
  });

function decoded(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}
