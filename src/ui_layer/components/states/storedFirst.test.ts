import { STORAGE } from "@globals";
import type { ApiEnvelope } from "@network/envelope";
import { expect, it } from "vitest";
import { storedFirst } from "./storedFirst";

const answers: [what: string, stored: string | undefined, answer: ApiEnvelope<string>, shown: string[]][] = [
  ["the copy, then the fresh answer", "old", { code: "0000", data: "new" }, ["old", "new"]],
  ["the copy alone when the load fails", "old", { code: -1, errmsg: "offline" }, ["old"]],
  ["the fresh answer alone the first time", undefined, { code: "0000", data: "new" }, ["new"]],
  ["nothing when there is nothing", undefined, { code: "5001", msg: "服务繁忙" }, []],
];

it.each(answers)("shows %s", async (_, stored, answer, expected) => {
  const key = `mall ${expected}`;
  if (stored) await STORAGE.save({ key, data: stored });
  const shown: string[] = [];
  const any = await storedFirst<string>({
    key,
    load: async () => answer,
    show: (data) => shown.push(data),
    latest: (question) => question,
  });
  expect([any, shown]).toEqual([expected.length > 0, expected]);
  expect(await STORAGE.load({ key }).catch(() => undefined)).toBe(expected.at(-1));
});
