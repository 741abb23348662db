import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig from "./vite.config.js";

export default defineConfig((env) =>
  mergeConfig(viteConfig({ ...env, command: "build" }), {
    test: {
      include: ["{src,service,test}/**/*.test.{ts,tsx}"],
      environment: "happy-dom",
      setupFiles: ["test/setup.ts"],
      restoreMocks: true,
      testTimeout: 60_000,
      hookTimeout: 60_000,
      expect: { poll: { timeout: 10_000 } },
    },
  }),
);
