/*
 * Checks which cache mode requests reach fetch with and what is read from the answers. The fetch
 * stub notes each mode and shapes its answer from the URL alone: the path decides status and
 * Cache-Control, the busyUntil query decides Retry-After.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { send, setTransport } from "./transport";

const modes: (RequestCache | undefined)[] = [];
const GATEWAY = "https://api.example";

/** Some services behind the gateway forbid to keep their answers, others don't. */
beforeEach(() => {
  setTransport();
  modes.length = 0;
  vi.stubGlobal("fetch", async (url: string, { cache }: RequestInit) => {
    modes.push(cache);
    const status = url.endsWith("lost") ? 502 : 200;
    const busyUntil = new URL(url).searchParams.get("busyUntil");
    const headers = {
      ...(busyUntil && { "Retry-After": busyUntil }),
      Date: new Date().toUTCString(),
      ...(url.includes("/a/") && status === 200 && { "Cache-Control": "no-store" }),
    };
    return new Response("{}", { status, headers });
  });
  return () => vi.unstubAllGlobals();
});

const ask = (path: string) => send({ url: GATEWAY + path, method: "GET", headers: {}, isReading: true });

// The first good answer teaches: /a/1 says no-store, so /a/2 goes through the cache; /b/1 doesn't,
// so /b/2 still passes it over. The 502 of /a/lost changes nothing learned. Asked one by one, as
// each request depends on what earlier ones taught.
it("asks once for each reading, and through the cache where a service has never let its answers be kept", async () => {
  for (const path of ["/a/1", "/b/1", "/a/lost", "/a/2", "/b/2"]) await ask(path);
  expect(modes).toEqual(["no-store", "no-store", "default", "default", "no-store"]);
});

it("tells the time of answers that no cache can have kept", async () => {
  const answers = await Promise.all(["/a/3", "/b/3"].map(ask));
  expect(answers.map(({ sentAt }) => sentAt !== undefined)).toEqual([true, false]);
});

it("leaves a busy service alone for as long as it wants, but never for more than a minute", async () => {
  // "5" gives 5 * 1000 ms; 3600 seconds and the date an hour ahead are cut to 60,000; "soon"
  // parses to NaN, which is not above 0, so it gives undefined.
  const rests = ["5", "3600", new Date(Date.now() + 3_600_000).toUTCString(), "soon"].map(async (until) => {
    const { restMs } = await ask(`/a/4?busyUntil=${until}`);
    return restMs;
  });
  expect(await Promise.all(rests)).toEqual([5000, 60_000, 60_000, undefined]);
});
