/*
 * Sends about the same thing twice through SentOnce, the first answer being lost, and checks what
 * each send reports and how many requests went out.
 */
import type { ApiEnvelope, Failed } from "@network/envelope";
import { expect, it } from "vitest";
import { addedTo, SentOnce } from "./SentOnce";

const LOST: Failed = { code: -1, errmsg: "lost" };
const DOWN = undefined;
const done = <T>(data: T): ApiEnvelope<T> => ({ code: "0000", success: true, data });

/** Two tries, of which the first one's answer is lost, with what each look at the user's list finds. */
it.each([
  ["it is found", [["old"], ["old", "new"], ["old", "new"]], ["new", "second"], 2],
  ["it comes late", [["old"], ["old"], ["old", "new"]], [-1, "new"], 1],
  ["nobody knows what was there before", [DOWN, ["old"], ["old"]], ["IN_DOUBT", "second"], 2],
  ["it comes late to what nobody knew", [DOWN, ["old"], ["old", "new"]], ["IN_DOUBT", "new"], 1],
  ["the list tells only later", [DOWN, DOWN, ["old"]], ["IN_DOUBT", "IN_DOUBT"], 1],
])("a lost first try, where %s", async (_name, lists, told, requests) => {
  // Used up in the order of the looks: before the first request, after its lost answer, and as the
  // second send begins. With old, old, then old and new, the first send ends in -1 and the second
  // finds "new" without a request.
  const looks = [...lists];
  const answers = [LOST, done("second")];
  const once = new SentOnce<string[], string>();
  const send = async () => {
    const fate = await once.send(1, {
      look: async () => {
        const list = looks.shift();
        return list ? done(list) : LOST;
      },
      request: async () => answers.shift() ?? LOST,
      taken: (now, before) => addedTo(before, now, (row) => row),
    });
    return fate.data ?? fate.code;
  };
  expect([await send(), await send()]).toEqual(told);
  // Each request takes one answer, so those left over tell how many were made.
  expect(2 - answers.length).toBe(requests);
});
