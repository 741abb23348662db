import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";
import { testAlias } from "./vite.config.js";

// The app is built once. Each file has a process, a browser and a local service of its own.
export default defineConfig({
  resolve: { alias: testAlias },
  test: {
    include: ["test/browser/**/*.test.js"],
    globalSetup: "test/browser/buildOnce.js",
    setupFiles: ["test/patience.ts"],
    maxWorkers: Math.min(4, Math.ceil(availableParallelism() / 2)),
    silent: "passed-only",
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 20_000 } },
  },
});
