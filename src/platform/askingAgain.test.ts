/*
 * Tests on fake time how lost things are asked for again. `lose` fills a `LostThings`, `present`
 * says what an ask will bring, and `look` returns the names asked for, in order. A `LostThings`
 * goes on hearing `lookAgain` after its test, so what one test leaves lost can still be asked for
 * in the next.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { countAnswer, type LostThing, LostThings, lookAgain, maySendAgain } from "./askingAgain";
import { Load, LoadFailure } from "./Load";

const asked: string[] = [];
const present = new Set<string>();

function lose(things: LostThings, name: string, isDue = () => true) {
  const thing: LostThing = {
    isDue,
    async ask() {
      asked.push(name);
      if (present.has(name)) things.remove(thing);
    },
  };
  things.add(thing);
}

beforeEach(() => {
  vi.useFakeTimers();
  asked.length = 0;
  present.clear();
  return () => void vi.useRealTimers();
});

const look = async (isWanted = false) => {
  asked.length = 0;
  lookAgain(isWanted);
  await vi.advanceTimersByTimeAsync(0);
  return asked.join("");
};

it("asks for one thing at a look, ever more rarely while nothing comes, and for all once one has come", async () => {
  const things = new LostThings();
  for (const name of "abcdefg") lose(things, name);
  const looks = [];
  for (let second = 0; second < 60; second += 1) {
    looks.push(await look());
    await vi.advanceTimersByTimeAsync(1000);
  }
  // The pauses are at least 1.5, 4.5, 13.5 and 30 seconds, so asks come no sooner than at 0, 1.5,
  // 6, 19.5 and 49.5 seconds: five in the minute.
  expect(looks.join("").length).toBeLessThanOrEqual(5);
  expect((await look(true)).length).toBe(1);

  for (const name of "abcdefg") present.add(name);
  // One that comes makes way for two, and those for four: 1 + 2 + 4 = 7. Sorted, since the
  // failures have changed the order.
  expect([...(await look(true))].sort().join("")).toBe("abcdefg");
  expect(await look(true)).toBe("");
});

it("lets what never comes keep nothing else waiting", async () => {
  const things = new LostThings();
  lose(things, "x");
  for (let tries = 0; tries < 9; tries += 1) await look(true);
  lose(things, "a");
  present.add("a");
  expect(await look()).toBe("ax");
});

it("asks for a few lost things together where most has come, as some of them may never come", async () => {
  const things = new LostThings();
  for (const name of "abcdef") lose(things, name);
  for (let arrivals = 0; arrivals < 20; arrivals += 1) things.countArrival();
  present.add("a");
  // Twenty arrivals allow 1 + 20 / 4 = 6 at once, the newest first.
  expect(await look()).toBe("fedcba");
  asked.length = 0;
  // Called directly, since `lookAgain(true)` would also reach the "x" that the test before has
  // left lost.
  await things.look(true);
  expect(asked.length).toBe(1);
});

it("leaves alone what the user has reloaded or left while another thing was on its way", async () => {
  const things = new LostThings();
  lose(things, "b", () => asked.length === 0);
  lose(things, "a");
  present.add("a");
  expect(await look()).toBe("a");
});

it("asks a busy service again when it is ready, if the user has looked meanwhile, and then waits for him", async () => {
  const ask = vi.fn().mockRejectedValue(new LoadFailure("系统繁忙", { restMs: 60_000 }));
  await new Load(ask, {}, () => {}).load();
  const asksAfter = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    return ask.mock.calls.length;
  };
  await asksAfter(5000);
  lookAgain();
  // The waits add up: 59 seconds is short of the rest, 61 is past it. After the second loss nobody
  // looks, so no timer is set.
  expect([await asksAfter(54_000), await asksAfter(2000), await asksAfter(600_000)]).toEqual([1, 2, 2]);
});

it("sends a tenth of what has been answered again, and a few to begin with", () => {
  const sendAll = () => {
    for (let sent = 0; ; sent += 1) if (!maySendAgain()) return sent;
  };
  expect(sendAll()).toBe(3);
  for (let answers = 0; answers < 21; answers += 1) countAnswer();
  // 21 answers pay for two at 10 each, and one is left over.
  expect(sendAll()).toBe(2);
});
