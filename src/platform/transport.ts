import { isInteracting } from "./interactions";

export type Method = "GET" | "POST" | "PUT";

export interface TransportRequest {
  url: string;
  method: Method;
  headers: Record<string, string>;
  body?: string | FormData;
  signal?: AbortSignal;
}

export interface TransportAnswer {
  /** The HTTP status is 2xx. */
  ok: boolean;
  status: number;
  text: string;
}

export type Transport = (request: TransportRequest) => Promise<TransportAnswer>;

const overNetwork: Transport = async ({ url, ...request }) => {
  // Starting a request takes its time: the first frame of a scene that has just been opened goes first.
  if (isInteracting()) await new Promise((next) => setTimeout(next));
  // With a cache, the browser keeps a question back for as long as the same one hangs.
  const answer = await fetch(url, { ...request, credentials: "omit", cache: "no-store" });
  return { ok: answer.ok, status: answer.status, text: await answer.text() };
};

let transport: Transport = overNetwork;

/** For tests: answers requests in place of the network; nothing given restores it. */
export function setTransport(other: Transport = overNetwork): void {
  transport = other;
}

/** Sends one request. It has no time limit of its own; only a network failure rejects. */
export const send: Transport = (request) => transport(request);
