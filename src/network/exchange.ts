import { clock } from "@platform/clock";
import { send, type TransportAnswer, type TransportRequest } from "@platform/transport";
import type { ApiEnvelope } from "./envelope";

/** Sends a request and reads its answer. Rejects when the network failed or the answer is no record. */
export async function exchange<T>(request: TransportRequest): Promise<ApiEnvelope<T>> {
  const askedAt = clock.now();
  const answer = await send(request);
  const envelope = read<T>(answer);
  clock.learn(answer.sentAt, askedAt);
  return envelope;
}

function read<T>({ ok, status, text, restMs }: TransportAnswer): ApiEnvelope<T> {
  if (!ok) return { code: status, errmsg: text, ...(restMs && { restMs }) };
  const answer: ApiEnvelope<T> | null = JSON.parse(text);
  if (typeof answer !== "object" || answer === null || Array.isArray(answer)) {
    throw new TypeError("the answer is not a record");
  }
  readNullAsUndefined(answer);
  return answer;
}

/** One word for nothing is enough. A field that was sent as null is still there, and an array keeps its places. */
function readNullAsUndefined(value: object): void {
  for (const [name, entry] of Object.entries(value)) {
    if (entry === null) Reflect.set(value, name, undefined);
    else if (typeof entry === "object") readNullAsUndefined(entry);
  }
}
