import { availableParallelism } from "node:os";
import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig, { testAlias } from "./vite.config.js";

// The phone is abroad: whoever reads its own calendar is wrong by most of a day.
process.env.TZ = "America/Los_Angeles";

export default defineConfig((env) =>
  mergeConfig(viteConfig({ ...env, command: "build" }), {
    resolve: { alias: testAlias },
    test: {
      include: ["{src,service,test}/**/*.test.{ts,tsx}"],
      environment: "./test/dom.js",
      // Its main file is CommonJS, which can't load Preact here.
      alias: { "react-zoom-pan-pinch": "react-zoom-pan-pinch/dist/index.esm.js" },
      server: { deps: { inline: ["react-zoom-pan-pinch"] } },
      // Each file gets a fresh context in place of a process: the DOM's code then loads once a worker.
      pool: "vmThreads",
      vmMemoryLimit: "600MB",
      // A single worker would run all files in one context, and pass state from one to the next.
      maxWorkers: Math.max(2, availableParallelism() - 1),
      setupFiles: ["test/patience.ts", "test/setup.ts"],
      restoreMocks: true,
      testTimeout: 60_000,
      hookTimeout: 60_000,
      expect: { poll: { timeout: 10_000 } },
    },
  }),
);
