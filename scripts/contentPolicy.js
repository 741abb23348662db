import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";
import { root } from "./packages.js";

const SCRIPT = /<script>([\s\S]*?)<\/script>/g;
/** What the app puts into the page around an HTML text, which stands under the app's own policy too. */
const OF_TEXTS = ["page-bridge.js", "hide-broken-pictures.js"];

const hashOf = (script) => `'sha256-${createHash("sha256").update(script).digest("base64")}'`;

/** Web pages, pictures, videos and services stand anywhere; scripts come with the app alone. */
const policy = (scripts) =>
  [
    "default-src 'self' https: data: blob:",
    `script-src 'self' 'wasm-unsafe-eval' ${scripts.map(hashOf).join(" ")}`,
    "style-src 'self' https: 'unsafe-inline'",
    "object-src 'none'",
    "frame-ancestors 'none'",
  ].join("; ");

/** Writes the Content-Security-Policy that the page can be sent with beside it: it names the page's own scripts. */
export const contentPolicy = () => ({
  name: "content-policy",
  enforce: "post",
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      const page = bundle["index.html"];
      if (!page) return;
      const ofPage = [...String(page.source).matchAll(SCRIPT)].map(([, script]) => script);
      const ofTexts = OF_TEXTS.map((file) => readFileSync(`${root}src/platform/web/${file}`, "utf8"));
      const source = policy([...ofPage, ...ofTexts]);
      this.emitFile({ type: "asset", fileName: "content-security-policy.txt", source });
    },
  },
});
