import { isInteracting } from "./interactions";
import { inTime, LOST_AFTER_MS } from "./patience";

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
  /** By the service's clock, in whole seconds, where it lets us read it. */
  sentAt?: number;
}

export type Transport = (request: TransportRequest) => Promise<TransportAnswer>;

const overNetwork: Transport = async ({ url, ...request }) => {
  // Starting a request takes its time: the first frame of a scene that has just been opened goes first.
  if (isInteracting()) await new Promise((next) => setTimeout(next));
  // With a cache, the browser keeps a question back for as long as the same one hangs.
  const answer = await fetch(url, { ...request, credentials: "omit", cache: "no-store" });
  const sentAt = Date.parse(answer.headers.get("Date") ?? "");
  return { ok: answer.ok, status: answer.status, text: await answer.text(), sentAt };
};

let transport: Transport = overNetwork;

/** For tests: answers requests in place of the network; nothing given restores it. */
export function setTransport(other: Transport = overNetwork): void {
  transport = other;
}

/** Files and photos take their time on a slow line. */
const UPLOADED_BY_MS = 120_000;
const LARGE = 100_000;

const isUpload = ({ body }: TransportRequest): boolean =>
  typeof body === "string" ? body.length > LARGE : body !== undefined;

/** Sends one request. Only a lost one rejects: the network failed, or nothing has answered in time. */
export function send(request: TransportRequest): Promise<TransportAnswer> {
  const cut = new AbortController();
  const answer = transport({ ...request, signal: cut.signal });
  return inTime(answer, isUpload(request) ? UPLOADED_BY_MS : LOST_AFTER_MS).catch((error) => {
    cut.abort();
    throw error;
  });
}
