import type { Call, Envelope, Routes } from "@service/types";

/** Calls the route whose name has this end, past tokens and bends. A guest calls where no user is named. */
export function callRoute(routes: Routes, end: string, call: Partial<Call> = {}): Envelope {
  const [name = "", handler] = Object.entries(routes).find(([route]) => route.endsWith(end)) ?? [];
  const [method = "", path = ""] = name.split(" ");
  const plain = { query: new URLSearchParams(), headers: {}, body: {}, params: {}, user: undefined };
  const answer = handler?.({ method, path, ...plain, ...call });
  if (!answer || !("success" in answer)) throw new Error(`${end} has no answer`);
  return answer;
}
