import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("..", import.meta.url));
const mark = `${root}node_modules/.installed`;

/** Whoever installs for production alone leaves the build's own packages out, or takes them away. */
const isWhole = () => existsSync(`${root}node_modules/vite`);
const isCurrent = (wanted) => isWhole() && existsSync(mark) && readFileSync(mark, "utf8") === wanted;

/** Installs the packages when they are missing or older than the lock file. */
export function ensurePackages() {
  const wanted = createHash("sha256")
    .update(readFileSync(`${root}package-lock.json`))
    .digest("hex");
  if (isCurrent(wanted)) return;
  const leave = enter(`${root}.installing`, () => isCurrent(wanted));
  try {
    if (!isCurrent(wanted)) install(wanted);
  } finally {
    leave();
  }
}

function install(wanted) {
  console.log("Installing packages…");
  execFileSync("npm", ["ci", "--include=dev", "--no-audit", "--no-fund"], {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  writeFileSync(mark, wanted);
}

/** Two commands started together must not install over each other: the second waits. */
function enter(door, isDone) {
  const PATIENCE_MS = 5 * 60_000;
  const started = Date.now();
  while (!isDone()) {
    try {
      mkdirSync(door);
      break;
    } catch {
      // A door left behind by a command that was ended opens again by itself.
      if (Date.now() - started > PATIENCE_MS) break;
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500);
    }
  }
  return () => rmSync(door, { recursive: true, force: true });
}
