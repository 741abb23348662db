/*
 * Counts the requests that the app's transport causes, preflights included, and checks that no
 * answer is an old one. The server notes each method and answers with the number of requests so
 * far, so an answer that equals the list's length is fresh. Tests change the service object
 * between questions, and the server reads it at each request.
 */
import { createServer } from "node:http";
import { expect, it, onTestFinished } from "vitest";
import { runningApp } from "./app.js";
import { askModule } from "./phone.js";

const app = runningApp();
const UNKEPT = { "Cache-Control": "no-store" };
const KEPT = { "Cache-Control": "max-age=3600" };

/** A service on an origin of its own, and a phone that asks it. */
async function startService(headers) {
  const service = { headers, asked: [], hangs: false };
  const server = createServer(({ method }, answer) => {
    service.asked.push(method);
    for (const name of ["Origin", "Headers"]) answer.setHeader(`Access-Control-Allow-${name}`, "*");
    // Lets a preflight serve for ten minutes, so a second OPTIONS within a short test isn't due to
    // its running out.
    answer.setHeader("Access-Control-Max-Age", "600");
    if (method === "OPTIONS") return void answer.end();
    // Only one request hangs, as the flag is cleared right after; a preflight has returned earlier
    // and doesn't use it up.
    if (!service.hangs) answer.writeHead(200, service.headers).end(String(service.asked.length));
    service.hangs = false;
  });
  await new Promise((done) => server.listen(0, "127.0.0.1", done));
  // Closing alone would wait for a connection that still hangs.
  onTestFinished(() => void server.close().closeAllConnections());
  const { page } = await app.phone();
  const url = `http://127.0.0.1:${server.address().port}/`;
  const ask = async (method = "GET") => {
    // The token header is what makes the browser send a preflight across origins.
    const request = { url, method, headers: { token: "T" }, isReading: method === "GET" };
    const question = `send(${JSON.stringify(request)})`;
    return Number((await askModule(page, "/src/platform/transport.ts", question)).text);
  };
  return { service, ask, page };
}

// Four questions each: in the first row the answers are 2, 4, 5 and 6, as only the first two bring
// a preflight.
it.each([
  ["forbids to keep its answers", UNKEPT, "GET", "OPTIONS GET OPTIONS GET GET GET"],
  ["lets them be kept", KEPT, "GET", "OPTIONS GET OPTIONS GET OPTIONS GET OPTIONS GET"],
  ["tells their age", { "Last-Modified": "Mon, 01 Jan 2018 00:00:00 GMT" }, "GET", /^(OPTIONS GET ?){4}$/],
  ["is sent something", KEPT, "POST", "OPTIONS POST POST POST POST"],
])(
  "asks no more often than it must, and always anew, where a service %s",
  async (_, headers, method, all) => {
    const { service, ask } = await startService(headers);
    for (let time = 0; time < 4; time += 1) expect(await ask(method)).toBe(service.asked.length);
    expect(service.asked.join(" ")).toMatch(all);
  },
);

it("takes no old answer of a service that has come to let them be kept", async () => {
  const { service, ask } = await startService(UNKEPT);
  for (const headers of [UNKEPT, UNKEPT, KEPT, KEPT, UNKEPT, UNKEPT]) {
    Object.assign(service, { headers });
    expect(await ask()).toBe(service.asked.length);
  }
});

it("isn't held back by the same question that hangs", async () => {
  const { service, ask, page } = await startService(UNKEPT);
  await ask();
  service.hangs = true;
  const hanging = ask().catch(() => {});
  // The flag falls once the server has the first request, so the next question surely meets one
  // still unanswered.
  await expect.poll(() => service.hangs).toBe(false);
  const began = performance.now();
  await ask();
  expect(performance.now() - began).toBeLessThan(10_000);
  // Closing the page settles the hanging question, whose rejection is already caught.
  await page.close();
  await hanging;
});
