/*
 * Checks ExpiringStore over a store in memory. Opening a second one on the same place acts as a
 * restart or as another page, since the two share only the stored records.
 */
import { afterEach, expect, it, vi } from "vitest";
import { memoryStore } from "./deviceStore";
import { ExpiringStore } from "./expiringStore";

afterEach(() => vi.useRealTimers());

const open = (place = memoryStore(), size = 3) => new ExpiringStore("test", { size, expires: null }, place);

it("rejects what was never stored and what has expired", async () => {
  vi.useFakeTimers();
  const store = open();
  await expect(store.load({ key: "city" })).rejects.toThrow(
    expect.objectContaining({ name: "NotFoundError" }),
  );
  await store.save({ key: "city", data: "广州市", expires: 1000 });
  expect(await store.load({ key: "city" })).toBe("广州市");
  vi.advanceTimersByTime(1000);
  await expect(store.load({ key: "city" })).rejects.toThrow(
    expect.objectContaining({ name: "ExpiredError" }),
  );
});

it("keeps its newest records, in order, over a restart", async () => {
  const place = memoryStore();
  const store = open(place);
  // These saves are not awaited, so their order rests on the order of the calls. With room for 3,
  // the five records shrink to ids 3 and 4 and "seen_too".
  for (const id of [1, 2, 3, 4]) store.save({ key: "seen", id, data: id });
  await store.save({ key: "seen_too", data: "other" });
  expect(await open(place).loadAll("seen")).toEqual([3, 4]);
  // A key that merely begins with "seen" must survive this.
  await open(place).removeAll("seen");
  expect(await open(place).loadAll("seen")).toEqual([]);
  expect(await open(place).load({ key: "seen_too" })).toBe("other");
});

it("removes what another page has stored since", async () => {
  const place = memoryStore();
  const store = open(place);
  // The store has looked at its records before the other page adds one, so removing only what it
  // knows of would miss that one.
  await store.loadAll("seen");
  await open(place).save({ key: "seen", id: 1, data: 1 });
  await store.removeAll("seen");
  expect(await place.keys()).not.toContainEqual(expect.stringContaining("seen"));
});

it("keeps nothing on a full phone of what was replaced", async () => {
  const place = memoryStore();
  const store = open(place);
  await store.save({ key: "words", data: ["old"] });
  // Only writing fails from here on; the old words are already stored.
  vi.spyOn(place, "set").mockRejectedValue(new Error("no room"));
  await store.replace({ key: "words", data: ["new"] }).catch(() => {});
  expect(await store.load({ key: "words" })).toEqual(["new"]);
  // A fresh store finds not even the old words, while the first still answers with the new ones.
  await expect(open(place).load({ key: "words" })).rejects.toThrow("nothing is stored");
});
