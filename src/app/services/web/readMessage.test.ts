/*
 * Runs the three message readers on texts as pages send them, then the wrapper that drops repeats.
 * The readers keep no state between calls; the wrapper remembers the last text it let through and
 * when.
 */
import { afterEach, expect, it, vi } from "vitest";
import { readJson, readQuery, readScheme, withoutRepeats } from "./readMessage";

const say = (text: string, params?: string) => ({ text, params, trusted: true });
afterEach(() => {
  vi.useRealTimers();
});

// Only the first "=" splits, so `a` is "1=2". "=x" has no name and "alone" no "=", so both are
// dropped. Of two `id` fields the later one stays.
it.each([
  ["actionName=share&a=1=2&=x&alone", { actionName: "share", a: "1=2" }],
  ["u=https%3A%2F%2Fh%2F%3Fa%3D1%40b%3D2", { u: "https://h/?a=1&b=2" }],
  [`jump=${encodeURIComponent('{"pageId":"1501"}')}`, { jump: { pageId: "1501" } }],
  ["bad=%E4%ZZ&json={no&id=7&id=8", { id: "8" }],
  ["", {}],
])("reads the query text %s", (text, message) => {
  expect(readQuery(say(text))).toEqual(message);
});

it.each([
  [say("login"), "login", undefined],
  [say("repingUrl", "https://h/"), "repingUrl", "https://h/"],
  [say("yunjuchefu://yearCard?actionName=actionName=pop&params=%7B"), "actionName=pop", "%7B"],
  [say("https://h/?to=yunjuchefu://x"), "https://h/?to=yunjuchefu://x", undefined],
])("reads a word, or an address of the app's scheme: %o", (message, actionName, params) => {
  expect(readScheme(message)).toEqual({ actionName, params });
});

it("takes JSON records alone", () => {
  expect(["", "share", "[1]", "null", '{"a":1}'].map((text) => readJson(say(text)))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
    { a: 1 },
  ]);
});

it("drops a text that comes twice within a second", () => {
  vi.useFakeTimers();
  const read = withoutRepeats(readQuery);
  const heard = (text: string) => read(say(text)) !== undefined;
  expect(heard("a=1")).toBe(true);
  vi.advanceTimersByTime(999);
  // At 999 ms "a=1" is still a repeat. "a=2" then takes its place as the last text, so the next
  // "a=1" is heard again.
  expect([heard("a=1"), heard("a=2"), heard("a=1")]).toEqual([false, true, true]);
  // Exactly 1000 ms after that is no longer within the limit.
  vi.advanceTimersByTime(1000);
  expect(heard("a=1")).toBe(true);
});
