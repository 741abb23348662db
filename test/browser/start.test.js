import { rm } from "node:fs/promises";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { serveApp } from "../../scripts/serve.js";

const PORT = 20_000 + (process.pid % 20_000) * 2;
let app;
let pages;

beforeAll(async () => {
  app = await serveApp(PORT);
  pages = app.origin.replace(PORT, PORT + 1);
});
afterAll(async () => {
  await app?.close();
  await rm(`node_modules/.vite/${PORT}`, { recursive: true, force: true });
});

const ask = (address, options) => fetch(app.origin + address, options);

it("shows its sources and settings to no other site, and its services to all", async () => {
  const allowed = async (path) => {
    const { headers } = await ask(path, { headers: { Origin: "https://elsewhere.example" } });
    return headers.get("Access-Control-Allow-Origin");
  };
  const paths = [
    "/",
    "/src/app/globals/settings.ts",
    "/common-main-mapp/adv-mapi/x",
    "/pictures/scenes/logo.svg",
  ];
  expect(await Promise.all(paths.map(allowed))).toEqual([null, null, "*", "*"]);
});

it.each([
  ["another site", { Origin: "https://elsewhere.example" }, 403],
  ["a page without an origin", { Origin: "null" }, 403],
  ["the app itself", { Origin: `http://localhost:${PORT}` }, 200],
  ["a tool", {}, 200],
])("answers %s that would steer it: %j, %i", async (_who, headers, status) => {
  expect((await ask("/service-control", { method: "POST", headers, body: "{}" })).status).toBe(status);
});

it("outlives a form that can't be read", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const form = { method: "POST", headers: { "Content-Type": "multipart/form-data" }, body: "x" };
  await expect(fetch(`${pages}/life-main-mapp/cart-mapi/addCar`, form)).rejects.toThrow();
  expect((await fetch(`${pages}/page.html`)).status).toBe(200);
});

it.each(["javascript:alert(1)//", "https://elsewhere.example/"])(
  "hands no sign-on over to %s",
  async (address) => {
    const query = encodeURIComponent(address);
    const asked = [`oauthopen/authorize?redirect_uri=${query}`, `kp/callback/m?user=known&service=${query}`];
    for (const path of asked) expect(await (await ask(`/kapo-mapp/${path}`)).text()).not.toContain(address);
  },
);
