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
    const headers = {
      Date: new Date().toUTCString(),
      ...(url.includes("/a/") && status === 200 && { "Cache-Control": "no-store" }),
    };
    return new Response("{}", { status, headers });
  });
  return () => vi.unstubAllGlobals();
});

const ask = (path: string) => send({ url: GATEWAY + path, method: "GET", headers: {}, isReading: true });

it("asks once for each reading, and through the cache where a service has never let its answers be kept", async () => {
  for (const path of ["/a/1", "/b/1", "/a/lost", "/a/2", "/b/2"]) await ask(path);
  expect(modes).toEqual(["no-store", "no-store", "default", "default", "no-store"]);
});

it("tells the time of answers that no cache can have kept", async () => {
  const answers = await Promise.all(["/a/3", "/b/3"].map(ask));
  expect(answers.map(({ sentAt }) => sentAt !== undefined)).toEqual([true, false]);
});
