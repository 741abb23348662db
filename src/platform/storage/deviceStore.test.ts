/*
 * Drives patient with a fake database that opens only when the test says so.
 */
import type { UseStore } from "idb-keyval";
import { afterEach, expect, it, vi } from "vitest";
import { patient } from "./deviceStore";

afterEach(() => vi.useRealTimers());

it("gives up on a database that doesn't open, once for all, and takes it as soon as it does", async () => {
  vi.useFakeTimers();
  let open = () => {};
  const opened = new Promise<void>((done) => (open = done));
  const place: UseStore = (_mode, use) => opened.then(() => use(Object()));
  const store = patient(place);
  const read = () => store("readonly", async () => "a record").catch(() => "nothing");

  const first = read();
  await vi.advanceTimersByTimeAsync(6000);
  // The clock stands still for the second read: it meets the same failed wait and must not begin
  // another 6000 ms.
  expect([await first, await read()]).toEqual(["nothing", "nothing"]);
  open();
  await vi.advanceTimersByTimeAsync(0);
  expect(await read()).toBe("a record");
});
