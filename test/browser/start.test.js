/*
 * Checks what surrounds the app instead of its scenes: who may talk to the development server,
 * what the build contains, how its scripts are joined, and how packages and settings are prepared.
 * One server is started for the whole run and answers on two neighbouring ports, `app.origin` for
 * the app and `pages` for the service's web pages. The tests of the build read a finished one,
 * whose folder is injected, while those of plugins, packages and settings call the scripts
 * directly.
 */
import { execSync } from "node:child_process";
import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { rm } from "node:fs/promises";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { resolveConfig } from "vite";
import { afterAll, beforeAll, expect, inject, it, onTestFinished, vi } from "vitest";
import { serveApp } from "../../scripts/serve.js";
import { faultsOf, loadSettings } from "../../scripts/settings.js";
import { sharedScripts } from "../../scripts/sharedScripts.js";

/**
 * Even numbers from 20000 to 59998, which leaves the odd one above for the pages. Process 12345
 * gets 44690 and 44691, so runs with neighbouring process numbers don't meet.
 */
const PORT = 20_000 + (process.pid % 20_000) * 2;
let app;
let pages;

beforeAll(async () => {
  app = await serveApp(PORT);
  pages = app.origin.replace(PORT, PORT + 1);
});
afterAll(async () => {
  // `app` is still undefined if the start has failed, and the folder named after the port has to
  // go even then.
  await app?.close();
  await rm(`node_modules/.vite/${PORT}`, { recursive: true, force: true });
});

const ask = (address, options) => fetch(app.origin + address, options);

it("shows its sources and settings to no other site, and lets none frame the app or hold its tab", async () => {
  const options = { headers: { Origin: "https://elsewhere.example" } };
  for (const path of ["/", "/src/app/globals/settings.ts"]) {
    const { headers } = await ask(path, options);
    expect(headers.get("Access-Control-Allow-Origin")).toBe(null);
    expect(headers.get("Content-Security-Policy")).toBe("frame-ancestors 'none'");
    expect(headers.get("Cross-Origin-Opener-Policy")).toBe("same-origin");
  }
});

/** `fetch` would name its own host. */
const statusOf = (address, method, headers) =>
  new Promise((done, failed) => {
    // `resume` discards the body, which would otherwise hold the connection, and returns the
    // answer itself, so its status can be read in the same expression.
    const asked = request(address, { method, headers }, (answer) => done(answer.resume().statusCode));
    asked.once("error", failed).end();
  });

// The sender is judged by Origin and by Host: the fourth row has no Origin and is still refused
// for its Host, whereas a tool that sends neither of its own gets through.
it.each([
  ["another site", { Origin: "https://elsewhere.example" }, 403],
  ["a page without an origin, such as a text", { Origin: "null" }, 403, 200],
  ["another server of this machine", { Origin: "http://localhost:3000" }, 403],
  ["a site that has led its name here", { Host: `elsewhere.example:${PORT}` }, 403],
  ["the app itself", { Origin: `http://localhost:${PORT}` }, 200],
  ["a page of the service", { Origin: `http://127.0.0.1:${PORT + 1}` }, 200],
  ["a tool", {}, 200],
])("answers %s: %j, %i", async (_who, headers, status, ofPictures = status) => {
  for (const address of [
    `${app.origin}/service-control`,
    `${app.origin}/customer-sso-mapp/api/login`,
    `${pages}/customer-sso-mapp/api/login`,
  ])
    expect(await statusOf(address, "POST", headers)).toBe(status);
  // Pictures are expected to answer like the service unless a row has a fourth value. Origin
  // "null" has one: 403 from the service, but 200 for a picture.
  for (const origin of [app.origin, pages])
    expect(await statusOf(`${origin}/pictures/scenes/logo.svg`, "GET", headers)).toBe(ofPictures);
});

it("builds neither test servers nor a developer's machine into what users get", async () => {
  const { define } = await resolveConfig({}, "build", "production");
  expect(Object.keys(JSON.parse(define.__SETTINGS__).servers)).toEqual(["prod"]);
  // Searches the whole text, so an address counts wherever it stands. It catches hosts made of
  // digits and dots, hosts that begin with "test.", and first names with an ending such as "-uat".
  expect(define.__SETTINGS__).not.toMatch(/\/\/([\d.]+[:/]|test\.|[\w-]+-(dev|uat|pre|test|stress)\.)/);
});

it("renames no more than a few dozen files with any that has changed", () => {
  const folder = `${inject("build").folder}/assets/`;
  const files = readdirSync(folder);
  const scripts = files.filter((file) => file.endsWith(".js"));
  const namedBy = scripts.map((script) => [
    script,
    new Set(readFileSync(folder + script, "utf8").match(/[\w-]+\.(js|css|svg|wasm)\b/g)),
  ]);
  const renamedWith = (file) => {
    // A loop over a Set also visits what is added on the way, so this follows the names from
    // script to script. If b.js names c.css and a.js names b.js, a change of c.css renames three
    // files. Scripts that name each other don't make it endless, because a Set takes each name
    // once.
    const renamed = new Set([file]);
    for (const name of renamed)
      for (const [script, names] of namedBy) if (names.has(name)) renamed.add(script);
    return renamed.size;
  };
  expect(Math.max(...files.map(renamedWith))).toBeLessThan(40);
});

it("lets a script pass on what a shared one exports", async () => {
  // The rewritten script reads the shared exports from this global. It is loaded from a data
  // address below, where a relative import could not be resolved.
  vi.stubGlobal("scripts", { index: { List: "a list", Row: "a row" } });
  const code = `import { List, Row as Line } from "./index-x.js";
const both = { List, Line };
export { List, List as default, Line as Row, both };`;
  const script = await sharedScripts().renderChunk(code, { fileName: "assets/x.js" });
  const exported = await import(`data:text/javascript,${encodeURIComponent(script)}`);
  const both = { List: "a list", Line: "a row" };
  // Spreading turns the module's namespace into a plain object that can be compared.
  expect({ ...exported }).toEqual({ List: "a list", default: "a list", Row: "a row", both });
});

it.each([
  ["export { List as default };", "'List' is not defined"],
  ['import List from "./index-x.js";', "names assets/index-x.js"],
])("builds no script that can't run: %s", (code, fault) => {
  const bundle = [
    { fileName: "assets/index-x.js", code: "" },
    { fileName: "assets/y.js", name: "Photos", code },
  ];
  const error = vi.fn();
  // Called without a bundler, so `this` has just the one method that is checked. Unlike a
  // bundler's `error`, the mock returns, and the handler runs on after a fault.
  sharedScripts().generateBundle.handler.call({ error }, {}, bundle);
  expect(error).toHaveBeenCalledWith(expect.stringMatching(`assets/y.js \\(Photos\\): .*${fault}`));
});

it("installs what the build needs, also on a server that installs for production alone", () => {
  const folder = mkdtempSync(join(tmpdir(), "davo-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // In production npm leaves out development packages by default, which is the case to be tested.
  // A command that fails throws and so ends the test.
  const run = (command) =>
    execSync(command, { cwd: folder, env: { ...process.env, NODE_ENV: "production" }, stdio: "pipe" });
  cpSync("scripts/packages.js", join(folder, "scripts/packages.js"));
  mkdirSync(join(folder, "vite"));
  // A tiny local package takes the place of the real one, so that nothing has to be downloaded.
  writeFileSync(join(folder, "vite/package.json"), '{ "name": "vite", "version": "1.0.0" }');
  writeFileSync(
    join(folder, "package.json"),
    '{ "devDependencies": { "vite": "file:vite" }, "type": "module" }',
  );
  run("npm install --package-lock-only --offline");
  // The first round begins without `node_modules`. The prune at its end removes vite again, which
  // makes the start of the second.
  for (const _ of ["a fresh clone", "one that has lost them again"]) {
    run(`node -e "import('./scripts/packages.js').then((packages) => packages.ensurePackages())"`);
    expect(readdirSync(join(folder, "node_modules"))).toContain("vite");
    run("npm prune --omit=dev");
  }
});

it.each([
  ["map.tiles is missing", (settings) => Object.assign(settings, { map: {} })],
  ["servers.prod.SHARE_DOMAIN is missing", ({ servers }) => Object.assign(servers, { prod: {} })],
  [
    "servers.uat.API_DOMAIN is missing",
    ({ run, servers }) => delete servers[Object.assign(run, { mode: "uat" }).mode],
  ],
  ["servers.prod.API_DOMAIN ends with a slash", ({ servers }) => (servers.prod.API_DOMAIN += "/")],
])("tells an operator that %s", (fault, spoil) => {
  // `spoil` changes these settings in place, so the ones they are compared with come from a second
  // load.
  const settings = loadSettings();
  spoil(settings);
  expect(faultsOf(settings, loadSettings())).toContain(fault);
});

it("outlives a form that can't be read", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The header names no boundary, so the body can't be split into fields.
  const form = { method: "POST", headers: { "Content-Type": "multipart/form-data" }, body: "x" };
  // The failed request may break off. What counts is that the same server answers the next one.
  await expect(fetch(`${pages}/life-main-mapp/cart-mapi/addCar`, form)).rejects.toThrow();
  expect((await fetch(`${pages}/page.html`)).status).toBe(200);
});

it.each(["javascript:alert(1)//", "https://elsewhere.example/"])(
  "hands no sign-on over to %s",
  async (address) => {
    // Encoded, so that the slashes and colons of the address arrive as part of one parameter.
    const query = encodeURIComponent(address);
    const asked = [`oauthopen/authorize?redirect_uri=${query}`, `kp/callback/m?user=known&service=${query}`];
    for (const path of asked) expect(await (await ask(`/kapo-mapp/${path}`)).text()).not.toContain(address);
  },
);
