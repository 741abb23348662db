import { LONGEST_MS } from "./askingAgain";
import { clock } from "./clock";
import { isInteracting } from "./interactions";
import { inTime, LOST_AFTER_MS } from "./patience";
import { siteTexts } from "./storage/siteTexts";

export type Method = "GET" | "POST" | "PUT";

export interface TransportRequest {
  url: string;
  method: Method;
  headers: Record<string, string>;
  body?: string | FormData;
  signal?: AbortSignal;
  /** It changes nothing, so it may be asked twice. */
  isReading?: boolean;
}

export interface TransportAnswer {
  /** The HTTP status is 2xx. */
  ok: boolean;
  status: number;
  text: string;
  /** By the service's clock, in whole seconds, where it lets us read it. */
  sentAt?: number | undefined;
  /** The service has said that it wants to be left alone for so long. */
  restMs?: number | undefined;
}

export type Transport = (request: TransportRequest) => Promise<TransportAnswer>;

const overNetwork: Transport = async ({ url, isReading, ...request }) => {
  // Starting a request takes its time: the first frame of a scene that has just been opened goes first.
  if (isInteracting()) await new Promise((next) => setTimeout(next));
  const cache = request.method === "GET" ? "no-store" : "default";
  const options: RequestInit = { ...request, credentials: "omit", cache };
  const answer = await (isReading ? read(url, options) : fetch(url, options));
  const told = (name: string) => answer.headers.get(name) ?? "";
  return {
    ok: answer.ok,
    status: answer.status,
    text: await answer.text(),
    // A cache may have kept any other answer for hours.
    sentAt: request.method !== "GET" || isUnkept(answer) ? Date.parse(told("Date")) : undefined,
    restMs: restOf(told("Retry-After")),
  };
};

const isUnkept = ({ headers }: Response): boolean => /no-store/.test(headers.get("Cache-Control") ?? "");

/** It is told in seconds, or as a date. The service may be back long before. */
function restOf(retryAfter: string): number | undefined {
  const ms = /^\d+$/.test(retryAfter) ? 1000 * Number(retryAfter) : Date.parse(retryAfter) - clock.trueNow();
  return ms > 0 ? Math.min(ms, LONGEST_MS) : undefined;
}

/** Asked through the browser's cache, which keeps the same question back for as long as one hangs. */
const hanging = new Set<string>();

/**
 * Passing over its cache, a browser also forgets what a service permits, and asks for it before each request. So a
 * reading goes through the cache of a service that has always forbidden to keep its answers: nothing old lies there.
 */
async function read(url: string, pastCache: RequestInit): Promise<Response> {
  const { origin, pathname } = new URL(url, location.href);
  const [, service] = pathname.split("/");
  const key = `unkept ${origin}/${service}`;
  const known = siteTexts.get(key);
  const answer = await (known === "yes" && !hanging.has(url)
    ? askThroughCache(url, pastCache)
    : fetch(url, pastCache));
  if (answer.ok && known !== "no") {
    const next = isUnkept(answer) ? "yes" : "no";
    if (next !== known) siteTexts.set(key, next);
  }
  return answer;
}

function askThroughCache(url: string, options: RequestInit): Promise<Response> {
  hanging.add(url);
  return fetch(url, { ...options, cache: "default" }).finally(() => hanging.delete(url));
}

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
