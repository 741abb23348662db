import { defineConfig, mergeConfig } from "vitest/config";
import viteConfig from "./vite.config.js";

export default defineConfig((env) =>
  mergeConfig(viteConfig({ ...env, command: "build" }), {
    test: {
      include: ["{src,service}/**/*.test.{ts,tsx}"],
      environment: "happy-dom",
      setupFiles: ["test/setup.ts"],
      restoreMocks: true,
    },
  }),
);
