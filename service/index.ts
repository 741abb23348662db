/*
 * Gathers the routes of all features and answers requests with them. answer looks up a bend for
 * the path, waits as it demands, and takes the bend's own answer or that of act, which runs the
 * first route that match accepts. Requests without a route are noted in unknownRequests.
 */
import { type Bend, bendFor } from "./control";
import { userOfToken } from "./state";
import { type Feature, ok, refuse, type ServiceRequest } from "./types";

/**
 * Loaded eagerly, so the route table is complete once this module is; a feature that exports no
 * routes adds none.
 */
const features = import.meta.glob<Feature>(["./features/*.ts", "!./features/*.test.ts"], { eager: true });

const varyingParts = ({ parts }: { parts: string[] }) => parts.filter((part) => part.startsWith(":")).length;

/** A path that is written out goes before one with ":name" in its place. */
export const routes = Object.values(features)
  .flatMap((feature) => Object.entries(feature.routes ?? {}))
  .map(([name, handler]) => {
    const [method = "", path = ""] = name.split(" ");
    return { method, parts: path.split("/"), handler };
  })
  .sort((one, other) => varyingParts(one) - varyingParts(other));

/** What was asked for and no feature knows, as "METHOD /path". */
export const unknownRequests: string[] = [];

/**
 * The slash after the first part is required: "/ncar-main-mapp/x" matches, "/ncar-main-mapp" does
 * not.
 */
const SERVICE_PATH = /^\/+(?:[\w-]+-mapp|[\w-]+-rest-app|customer|api\/deployment)\//;
export const isServicePath = (path: string): boolean => SERVICE_PATH.test(path);

export interface ServiceAnswer {
  status: number;
  body: unknown;
  /** The content type; JSON where none is given. */
  type?: string;
}

/** Answers one request, bent as a test has asked. */
export async function answer(request: ServiceRequest): Promise<ServiceAnswer> {
  const bent = bendFor(request.path);
  // With actsFirst the handler takes effect before any wait, and its answer is held back in done.
  // Otherwise it runs after the wait, and not at all if the bend brings its own answer.
  const done = bent?.actsFirst ? await act(request) : undefined;
  // This promise never settles, so the request stays unanswered.
  if (bent?.silent) await new Promise(() => {});
  if (bent?.until) await bent.until;
  if (bent?.delayMs) await new Promise((later) => setTimeout(later, bent.delayMs));
  const answered = (bent && bentAnswer(bent)) ?? done ?? (await act(request));
  return bent?.rewrite ? rewritten(answered, bent.rewrite) : answered;
}

function bentAnswer(bent: Bend): ServiceAnswer | undefined {
  if (bent.status) return { status: bent.status, body: "服务暂不可用" };
  if (bent.refuse) return { status: 200, body: bent.refuse };
  // Tests for the key and not its value, so a bend can also set data to null.
  return "data" in bent ? { status: 200, body: { ...ok(null, ""), data: bent.data } } : undefined;
}

function rewritten(answered: ServiceAnswer, rewrite: NonNullable<Bend["rewrite"]>): ServiceAnswer {
  const { body } = answered;
  if (typeof body !== "object" || body === null || !("data" in body)) return answered;
  // The round trip through JSON lets rewrite act as a reviver on every value, and works on a copy,
  // so the handler's own objects stay unchanged.
  return { ...answered, body: { ...body, data: JSON.parse(JSON.stringify(body.data), rewrite) } };
}

async function act(request: ServiceRequest): Promise<ServiceAnswer> {
  const parts = request.path.replace(/^\/+/, "/").split("/");
  for (const route of routes) {
    const params = route.method === request.method ? match(route.parts, parts) : undefined;
    if (!params) continue;
    const user = userOfToken(request.headers.token);
    const answered = await route.handler({ ...request, params, user });
    // A handler's answer with a text field goes out as it is, with its own type; others are
    // envelopes.
    if ("text" in answered) return { status: 200, body: answered.text, type: answered.type };
    return { status: 200, body: answered };
  }
  const name = `${request.method} ${request.path}`;
  unknownRequests.push(name);
  console.warn(`The local service has no route for ${name}`);
  return { status: 200, body: refuse("NO_ROUTE", "接口不存在") };
}

/**
 * Undefined means no match, while a route without ":" parts gives an empty object, which still
 * counts as a match in act.
 */
function match(route: string[], parts: string[]): Record<string, string> | undefined {
  if (route.length !== parts.length) return undefined;
  const params: Record<string, string> = {};
  for (const [place, expected] of route.entries()) {
    const given = parts[place] ?? "";
    if (expected.startsWith(":")) params[expected.slice(1)] = decodeURIComponent(given);
    else if (expected !== given) return undefined;
  }
  return params;
}
