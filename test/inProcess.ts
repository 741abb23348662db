/*
 * Turns a request into a call of the local service and its result into a network-like reply, with
 * no server between. Header names are lowered first, because the way the body is read depends on
 * its content type.
 */
import type { Transport } from "@platform/transport";
import { answer } from "../service";
import { now } from "../service/clock";

/** Answers the app's requests from the local service in this very process. */
export const inProcess: Transport = async ({ url, method, headers, body }) => {
  // Needs a full address, as a relative one throws here; the host is then dropped.
  const { pathname, searchParams } = new URL(url);
  const lowered = Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]),
  );
  const { status, body: answered } = await answer({
    method,
    path: pathname,
    query: searchParams,
    headers: lowered,
    body: readBody(body, lowered["content-type"]),
  });
  // A string goes out as it is, since JSON would put quotes round it.
  const text = typeof answered === "string" ? answered : JSON.stringify(answered);
  return { ok: status >= 200 && status < 300, status, text, sentAt: now() };
};

/**
 * No body gives an empty record. Of a repeated name the last value stays: "a=1&a=2" gives { a: "2"
 * }. Other text has to be valid JSON, or this throws.
 */
function readBody(body: string | FormData | undefined, type = ""): Record<string, unknown> {
  if (body === undefined) return {};
  if (typeof body !== "string") return Object.fromEntries(body.entries());
  return type.includes("form-urlencoded") ? Object.fromEntries(new URLSearchParams(body)) : JSON.parse(body);
}
