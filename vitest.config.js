import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig from "./vite.config.js";

export default defineConfig((env) =>
  mergeConfig(viteConfig({ ...env, command: "build" }), {
    test: {
      include: ["{src,service,test}/**/*.test.{ts,tsx}"],
      environment: "happy-dom",
      // Each file gets a fresh context in place of a process: the DOM's code then loads once a worker.
      pool: "vmThreads",
      vmMemoryLimit: "600MB",
      setupFiles: ["test/patience.ts", "test/setup.ts"],
      restoreMocks: true,
      testTimeout: 60_000,
      hookTimeout: 60_000,
      expect: { poll: { timeout: 10_000 } },
    },
  }),
);
