/*
 * Drives `BatchQueue` with a transport that answers only on command, so that records can arrive
 * while a batch is under way. A memory store shared by two queues plays the restart.
 */
import { memoryStore } from "@platform/storage/deviceStore";
import { setTransport, type TransportAnswer } from "@platform/transport";
import { expect, it, vi } from "vitest";
import { BatchQueue } from "./DataBatchStatistics";

const accepted = { ok: true, status: 200, text: '{"code":"0000"}' };
const view = (url: string) => ({ flow: { flowType: 1, submitTime: 0, url } });

/** A service that answers when told to, and the pages of each batch it was sent. */
function service() {
  // One entry for each request, holding the urls of its records; `answer` settles the latest
  // request only.
  const batches: string[][] = [];
  let answer: (answer: TransportAnswer) => void = () => {};
  setTransport(({ body }) => {
    batches.push(JSON.parse(String(body)).map((item: ReturnType<typeof view>) => item.flow.url));
    return new Promise((done) => {
      answer = done;
    });
  });
  const settled = async (next: TransportAnswer) => {
    answer(next);
    // A timer runs after the pending promise steps, so the queue has handled the answer and sent
    // its next batch before the test goes on.
    await new Promise((done) => setTimeout(done));
  };
  return { batches, answer: settled };
}

async function add(queue: BatchQueue, ...pages: string[]) {
  // This wait ends once the record is queued, not once it is accepted; otherwise it would hang on
  // the unanswered request.
  for (const page of pages) await queue.startBatchStatistics("https://statistics.example", view(page));
}

it("sends five at a time, one batch after the other, and loses nothing that comes meanwhile", async () => {
  const { batches, answer } = service();
  const queue = new BatchQueue(memoryStore());
  await add(queue, "1", "2", "3", "4", "5", "6", "7");
  // The first record leaves alone because nothing was under way; the other six wait for its
  // answer.
  expect(batches).toEqual([["1"]]);
  await answer(accepted);
  await add(queue, "8");
  await answer(accepted);
  await answer(accepted);
  expect(batches).toEqual([["1"], ["2", "3", "4", "5", "6"], ["7", "8"]]);
});

it.each([
  ["refused", { ok: true, status: 200, text: '{"code":"0001"}' }],
  ["failed", { ok: false, status: 500, text: '{"code":"0000"}' }],
  ["answered with something else", { ok: true, status: 200, text: "<html>" }],
])("keeps a batch that was %s, also over a restart, and sends it with the next record", async (_, fault) => {
  const { batches, answer } = service();
  const place = memoryStore();
  await add(new BatchQueue(place), "1", "2");
  await answer(fault);
  // Still one request: a failure isn't retried until another record comes.
  expect(batches).toHaveLength(1);
  await add(new BatchQueue(place), "3");
  expect(batches.at(-1)).toEqual(["1", "2", "3"]);
});

it("gives up the five oldest when more than thirty wait", async () => {
  const { batches, answer } = service();
  const place = memoryStore();
  await add(new BatchQueue(place), ...Array.from({ length: 31 }, (_, place) => String(place + 1)));
  // The 31st record passes the limit, so "1" to "5" go and 26 stay. "1" is under way at that
  // moment, and its acceptance must not take "6" along.
  expect(JSON.parse((await place.get<string>("acceptItems")) ?? "")).toHaveLength(26);
  await answer(accepted);
  expect(batches[1]).toEqual(["6", "7", "8", "9", "10"]);
});

// The first text can't be parsed, the second parses but isn't a list.
it.each(["{", '{"a":1}'])("starts empty when %s is stored", async (stored) => {
  const { batches } = service();
  vi.spyOn(console, "error").mockReturnValue();
  const place = memoryStore();
  await place.set("acceptItems", stored);
  await add(new BatchQueue(place), "1");
  expect(batches).toEqual([["1"]]);
});
