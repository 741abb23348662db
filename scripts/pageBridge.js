import { readFileSync } from "node:fs";
import { root } from "./packages.js";

/** Puts the script that web pages load into the build, under its own name. */
export function pageBridge() {
  return {
    name: "page-bridge",
    generateBundle() {
      const source = readFileSync(`${root}src/platform/web/page-bridge.js`, "utf8");
      this.emitFile({ type: "asset", fileName: "page-bridge.js", source });
    },
  };
}
