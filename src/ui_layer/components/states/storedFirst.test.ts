/*
 * Runs storedFirst inside a Load and checks three outcomes for each pair of stored copy and
 * answer: the values shown in order, the refusal reported, and what remains stored. The row's
 * title doubles as the storage key, so rows don't see each other's copies.
 */
import { STORAGE } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { Refusal, type SentList, textsOf } from "@network/read";
import { Load } from "@platform/Load";
import { expect, it } from "vitest";
import { storedFirst } from "./storedFirst";

const busy = { code: "5001", msg: "服务繁忙" };
/**
 * JSON.parse returns any, which lets a row send data of the wrong shape past the type check.
 */
const sent = (json: string): ApiEnvelope<SentList<string>> => ({ code: "0000", data: JSON.parse(json) });

it.each([
  ["the copy, then the fresh answer", ["old"], sent('["new"]'), [["old"], ["new"]], ["new"]],
  ["the copy alone after a refusal", ["old"], busy, [["old"]], ["old"]],
  ["the copy alone when the answer has another shape", ["old"], sent("{}"), [["old"]], ["old"]],
  ["nothing more of the copy after a success without data", ["old"], sent("null"), [["old"], []], undefined],
  ["no copy of another shape", { old: 1 }, sent('["new"]'), [["new"]], ["new"]],
  ["nothing when there is nothing", undefined, busy, [], undefined],
])("shows %s", async (key, stored, answer, expected, kept) => {
  if (stored) await STORAGE.save({ key, data: stored });
  // A set keeps insertion order and drops repeats of the same array object, so several change
  // calls for one value count once.
  const shown = new Set<string[]>();
  let refused: unknown;
  const load: Load<string[]> = new Load(
    storedFirst({ key, ask: async () => answer, read: textsOf }),
    { onFailure: (failure) => (refused = failure instanceof Refusal ? failure.answer : undefined) },
    () => load.data && shown.add(load.data),
  );
  await load.load();
  expect([...shown]).toEqual(expected);
  expect(refused).toBe(answer === busy ? busy : undefined);
  // A load that rejects, as for a removed copy, is turned into undefined to match the kept column.
  expect(await STORAGE.load({ key }).catch(() => undefined)).toEqual(kept);
});
