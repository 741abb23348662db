/*
 * Runs the project's checks as child processes, prints a line for each and exits with 0 only if
 * all passed. The first group runs side by side; the browser tests start once it is done.
 */
import { spawn } from "node:child_process";
import { ensurePackages, root } from "./packages.js";

ensurePackages();
// A build server's "production" would reach the tests too.
delete process.env.NODE_ENV;

/** Runs one tool of the project and keeps quiet about it unless it fails. */
function run(name, args) {
  const started = Date.now();
  const tool = spawn(process.execPath, args, { cwd: root, env: { ...process.env, NO_COLOR: "1" } });
  let said = "";
  for (const stream of [tool.stdout, tool.stderr]) stream.on("data", (text) => (said += text));
  return new Promise((done) => {
    // Resolves on failure too, so Promise.all waits for the other checks instead of stopping at
    // the first bad one.
    tool.on("close", (code) => {
      console.log(`${code === 0 ? "✓" : "✗"} ${name}  ${((Date.now() - started) / 1000).toFixed(1)} s`);
      if (code !== 0) console.log(said);
      done({ ok: code === 0, said });
    });
  });
}

const at = (path) => `node_modules/${path}`;
/**
 * A failed build is handed on as its own result, since there would be no fresh dist to lint.
 */
const checkBuild = (built) =>
  built.ok ? run("oldest browsers", [at("eslint/bin/eslint.js"), "dist", "src"]) : built;
const checks = await Promise.all([
  run("types", [at("typescript/bin/tsc"), "--noEmit"]),
  run("types of the bridge", [at("typescript/bin/tsc"), "--noEmit", "-p", "tsconfig.bridge.json"]),
  run("lint", [at("@biomejs/biome/bin/biome"), "check", "--error-on-warnings"]),
  run("leftovers", [at("knip/bin/knip.js")]),
  run("tests", [at("vitest/vitest.mjs"), "run"]),
  run("production build", ["scripts/build.js"]).then(checkBuild),
]);
checks.push(
  await run("browser tests", [at("vitest/vitest.mjs"), "run", "--config", "vitest.browser.config.js"]),
);

let passed = 0;
let failed = 0;
for (const { said } of checks) {
  const line = /^\s*Tests\s.*$/m.exec(said)?.[0] ?? "";
  passed += Number(/(\d+) passed/.exec(line)?.[1] ?? 0);
  failed += Number(/(\d+) failed/.exec(line)?.[1] ?? 0);
}
const ok = checks.every((check) => check.ok);
// A failed check without failed tests, such as lint, still counts as 1 here.
console.log(`\n${passed} passed, ${Math.max(failed, ok ? 0 : 1)} failed`);
process.exit(ok ? 0 : 1);
