import type { IncomingMessage, ServerResponse } from "node:http";
import { buffer } from "node:stream/consumers";
import { moveAhead, now } from "./clock";
import { bend, straighten } from "./control";
import { uploadAt } from "./data/users/uploads";
import { picture } from "./drawing/picture";
import { answer, isServicePath } from "./index";
import { reset } from "./state";
import { webFile } from "./webPages";

const CONTROL = "/service-control";

const isOwn = (origin: string): boolean =>
  [process.env.YJ_ORIGIN, process.env.YJ_PAGES_ORIGIN].includes(
    origin.replace("//localhost:", "//127.0.0.1:"),
  );

/** Whether another site asks, or one that has led its own name to this machine. Tools send no origin. */
function isForeign({ headers: { host = "", origin } }: IncomingMessage, isPicture: boolean): boolean {
  if (!/^(127\.0\.0\.1|localhost)(:|$)/.test(host)) return true;
  // Newer browsers ask so for the pictures of an HTML text, whose frame has no origin.
  const isText = isPicture && origin === "null";
  return origin !== undefined && !isOwn(origin) && !isText;
}

/** Refuses a foreign request; lets the app and the service's pages read the answers to theirs. */
function turnsAway(request: IncomingMessage, response: ServerResponse, isPicture: boolean): boolean {
  if (isForeign(request, isPicture)) return send(response, 403, "{}");
  const { origin } = request.headers;
  if (origin && isOwn(origin)) response.setHeader("Access-Control-Allow-Origin", origin);
  response.setHeader("Access-Control-Allow-Headers", "*");
  response.setHeader("Access-Control-Expose-Headers", "Date");
  response.setHeader("Access-Control-Max-Age", "7200");
  response.setHeader("Vary", "Origin");
  return false;
}

/** Answers what belongs to the service; false leaves the request to the app's own server. */
export async function answerService(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const { pathname, searchParams } = new URL(`http://service${(request.url ?? "/").replace(/^\/+/, "/")}`);
  const drawn = await picture(pathname);
  const uploaded = await uploadAt(pathname);
  // A new route may stand anywhere: the app's client sends a token with whatever it asks for.
  const isAsked = isServicePath(pathname) || pathname === CONTROL || request.headers.token !== undefined;
  if (drawn === undefined && !uploaded && !isAsked) return false;

  if (turnsAway(request, response, drawn !== undefined || uploaded !== undefined)) return true;
  if (pathname === CONTROL) {
    control(await readBody(request));
    return send(response, 200, "{}");
  }
  if (drawn !== undefined) return send(response, 200, drawn, "image/svg+xml");
  if (uploaded) return send(response, 200, uploaded, "image/jpeg");
  if (request.method === "OPTIONS") return send(response, 204, "");

  response.setHeader("Cache-Control", "no-store");
  const { status, body, type } = await answer({
    method: request.method ?? "GET",
    path: pathname,
    query: searchParams,
    headers: Object.fromEntries(
      Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
    ),
    body: await readBody(request),
  });
  return send(response, status, typeof body === "string" ? body : JSON.stringify(body), type);
}

/** The service's own web pages, on an origin of their own, with the pictures that stand in them. */
export async function answerPage(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const { pathname, searchParams } = new URL(`http://page${request.url}`);
  const drawn = await picture(pathname);
  if (turnsAway(request, response, drawn !== undefined)) return;
  // A shared page asks its own host for what it shows.
  if (isServicePath(pathname) && (await answerService(request, response))) return;
  if (drawn !== undefined) {
    send(response, 200, drawn, "image/svg+xml");
    return;
  }
  const { content, type } = await webFile(pathname, searchParams);
  send(response, 200, content, type);
}

/** `day: "first"` resets the data, `bends` replace the earlier ones, `aheadMs` moves the clock. */
function control({ bends, day, aheadMs }: Record<string, unknown>): void {
  if (bends !== undefined || aheadMs === undefined) straighten();
  if (day === "first") reset();
  if (typeof aheadMs === "number") moveAhead(aheadMs);
  if (Array.isArray(bends)) bend(...bends);
}

function send(
  response: ServerResponse,
  status: number,
  body: string | Buffer,
  type = "application/json",
): true {
  response.writeHead(status, { "Content-Type": type, Date: new Date(now()).toUTCString() }).end(body);
  return true;
}

async function readBody(request: IncomingMessage): Promise<Record<string, unknown>> {
  const content = await buffer(request);
  const type = request.headers["content-type"] ?? "";
  if (type.startsWith("multipart/")) return readParts(content, type);
  const text = content.toString();
  if (text === "") return {};
  if (type.includes("form-urlencoded")) {
    return Object.fromEntries(new URLSearchParams(text));
  }
  try {
    return JSON.parse(text);
  } catch {
    return { text };
  }
}

/** A form with files; each file becomes a data address. */
async function readParts(body: Buffer, type: string): Promise<Record<string, unknown>> {
  const form = await new Response(new Uint8Array(body), { headers: { "Content-Type": type } }).formData();
  const parts = [...form].map(async ([name, part]) => {
    if (typeof part === "string") return [name, part];
    const content = Buffer.from(await part.arrayBuffer()).toString("base64");
    return [name, `data:${part.type};base64,${content}`];
  });
  return Object.fromEntries(await Promise.all(parts));
}
