import { readFileSync } from "node:fs";
import { root } from "./packages.js";

const TABLE = "src/network/endpoints.ts";
const DECLARATION = /const (\w+) =\s*`\$\{(\w+)\}([^$`]*)`;/g;
const ADDRESS = /=\s*(`[^`]+`);/g;
const USE = /(?<![\w.$])ApiEndpoints\.(\w+)/g;

/**
 * Writes each address of the endpoint table where it is used. The table is part of the first script, which
 * would otherwise carry the addresses of all features. An entry of another form stays in the table.
 */
export function inlineEndpoints() {
  const addresses = readAddresses(readFileSync(root + TABLE, "utf8"));
  const domains = new Set([...addresses.values()].map(({ domain }) => domain));
  const inline = (use, name) => {
    const address = addresses.get(name);
    return address ? `\`\${ApiEndpoints.${address.domain}}${address.path}\`` : use;
  };
  return {
    name: "inline-endpoints",
    transform(code, id) {
      if (id.endsWith(TABLE)) {
        // The build leaves an unused text out only if it comes from a function without side effects.
        const table = code.replace(ADDRESS, "= /* @__PURE__ */ (() => $1)();");
        return { code: `${table}\nexport { ${[...domains].join(", ")} };`, map: null };
      }
      if (code.includes("ApiEndpoints.")) return { code: code.replace(USE, inline), map: null };
    },
  };
}

/** Each name's server, and its whole path there. */
function readAddresses(source) {
  const addresses = new Map();
  for (const [, name, start, rest] of source.matchAll(DECLARATION)) {
    const base = start.endsWith("_DOMAIN") ? { domain: start, path: "" } : addresses.get(start);
    if (base) addresses.set(name, { domain: base.domain, path: base.path + rest });
  }
  return addresses;
}
