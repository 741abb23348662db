import css from "@eslint/css";
import { defineConfig } from "eslint/config";
import compat from "eslint-plugin-compat";
import es from "eslint-plugin-es-x";
import { styleRecords } from "./scripts/styleRecords.js";

// Finds what the oldest browsers lack ("browserslist" in package.json): in the built scripts, as packages count too, and in styles.
export default defineConfig([
  { linterOptions: { noInlineConfig: true } },
  {
    files: ["**/*.js"],
    extends: [compat.configs["flat/recommended"], es.configs["flat/no-change-array-by-copy"]],
    settings: {
      lintAllEsApis: true,
      "es-x": { aggressive: true },
      // What is looked for before it is used.
      polyfills: [
        "OffscreenCanvas",
        "document.exitFullscreen",
        "document.fullscreenElement",
        "screen.orientation",
      ],
    },
  },
  { files: ["src/**/*.{ts,tsx}"], ignores: ["**/*.test.*"], processor: styleRecords },
  {
    files: ["**/*.css"],
    plugins: { css },
    language: "css/css",
    languageOptions: { tolerant: true },
    rules: {
      "css/use-baseline": [
        "error",
        {
          // Whatever all browsers had by then, the oldest ones have. They also have these:
          available: 2021,
          allowAtRules: ["layer"],
          allowSelectors: ["focus-visible", "selection"],
          allowPropertyValues: { "overflow-wrap": ["anywhere"] },
          allowProperties: [
            "appearance",
            "contain",
            "outline",
            "resize",
            "scroll-snap-type",
            "user-select",
            // These only refine what can do without.
            "contain-intrinsic-height",
            "content-visibility",
            "field-sizing",
            "mix-blend-mode",
            "overflow-anchor",
            "overscroll-behavior",
            "print-color-adjust",
            "scrollbar-width",
            "text-wrap",
            "text-wrap-style",
          ],
        },
      ],
    },
  },
]);
