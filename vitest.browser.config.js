import { defineConfig } from "vitest/config";

// One browser and one running app for all of these, so they run one after the other.
export default defineConfig({
  test: {
    include: ["test/browser/**/*.test.js"],
    fileParallelism: false,
    testTimeout: 30_000,
    hookTimeout: 60_000,
  },
});
