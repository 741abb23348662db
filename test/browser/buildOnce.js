import { mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { root } from "../../scripts/packages.js";
import { loadSettings } from "../../scripts/settings.js";
import { openBrowser } from "./phone.js";

/** Each test file serves the build with its own addresses in place of these. */
const blanks = { origin: "http://app.invalid", pages: "http://pages.invalid" };

/** Builds the app once for all test files: as for users, but for the local service. */
export default async function buildOnce({ provide }) {
  const folder = mkdtempSync(join(tmpdir(), "davo-"));
  const { NODE_ENV } = process.env;
  process.env.NODE_ENV = "production";
  await Promise.all([
    build({
      root,
      logLevel: "error",
      define: { __SETTINGS__: JSON.stringify(loadSettings(true, blanks)) },
      plugins: [askedModules()],
      build: { outDir: folder, minify: false },
    }),
    // The first start unpacks the browser, which several must not do at once.
    openBrowser().then((browser) => browser.close()),
  ]);
  process.env.NODE_ENV = NODE_ENV;
  provide("build", { folder, blanks });
  return () => rmSync(folder, { recursive: true, force: true });
}

/** Keeps every module whose path is written in this folder within reach of `askModule`. */
function askedModules() {
  const here = `${root}test/browser/`;
  const texts = readdirSync(here)
    .filter((name) => name.endsWith(".js"))
    .map((name) => readFileSync(here + name, "utf8"));
  const paths = new Set(texts.join().match(/"\/(src|test)\/[\w/]+\.tsx?"/g));
  const table = [...paths].map((path) => `${path}: () => import(${path})`).join();
  return {
    name: "asked-modules",
    enforce: "pre",
    transform: (code, id) =>
      id.endsWith("src/app/root/index.tsx") ? `${code}\nglobalThis.askedModules = {${table}};` : undefined,
  };
}
