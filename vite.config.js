import { fileURLToPath } from "node:url";
import browserslistToEsbuild from "browserslist-to-esbuild";
import { defineConfig } from "vite";
import { contentPolicy } from "./scripts/contentPolicy.js";
import { importBrought } from "./scripts/importBrought.js";
import { inlineEndpoints } from "./scripts/inlineEndpoints.js";
import { inlineStyle } from "./scripts/inlineStyle.js";
import { leaveOut } from "./scripts/leaveOut.js";
import { localService } from "./scripts/localService.js";
import { pageBridge } from "./scripts/pageBridge.js";
import { forUsers, loadSettings, version } from "./scripts/settings.js";
import { nameOf, sharedScripts } from "./scripts/sharedScripts.js";

const at = (path) => fileURLToPath(new URL(path, import.meta.url));

export const alias = [
  { find: /^@globals$/, replacement: at("src/app/globals/AppGlobals.ts") },
  { find: /^@platform\//, replacement: at("src/platform/") },
  { find: /^@app\//, replacement: at("src/app/") },
  { find: /^@network\//, replacement: at("src/network/") },
  { find: /^@store\//, replacement: at("src/store/") },
  { find: /^@components\//, replacement: at("src/ui_layer/components/") },
  { find: /^@containers\//, replacement: at("src/ui_layer/containers/") },
  { find: /^@assets\//, replacement: at("src/ui_layer/assets/") },
];

/** Left out of the build: the app itself stands on neither. */
export const testAlias = [
  ...alias,
  { find: /^@service\//, replacement: at("service/") },
  { find: /^@test\//, replacement: at("test/") },
];

export default defineConfig(({ command, mode }) => ({
  resolve: { alias },
  define: {
    __SETTINGS__: JSON.stringify(
      mode === "production" ? forUsers(loadSettings()) : loadSettings(command === "serve"),
    ),
    "import.meta.env.VERSION": JSON.stringify(version),
  },
  plugins: [
    leaveOut(),
    command === "serve"
      ? localService()
      : [pageBridge(), inlineEndpoints(), importBrought(), inlineStyle(), sharedScripts(), contentPolicy()],
  ],
  // Packages are prepared for all screens at once: one found later would reload the page under the user.
  optimizeDeps: { entries: ["index.html", "src/ui_layer/containers/*/scenes.ts"] },
  build: {
    target: browserslistToEsbuild(),
    // Icons are built in. Illustrations are files: few starts show one.
    assetsInlineLimit: 1200,
    modulePreload: {
      polyfill: false,
      // Left to itself, the build names no files for an import that brings a single one.
      resolveDependencies: (file, files, { hostType }) =>
        hostType === "js" ? [...new Set([file, ...files])].map(nameOf) : files,
    },
    rolldownOptions: {
      // Addresses, keys and the types of actions stand where they are used: the first script lists none for others.
      optimization: { inlineConst: { mode: "all", pass: 2 } },
      // The home page is a scene too, and stands in the first script on purpose.
      checks: { ineffectiveDynamicImport: false },
      output: {
        // Scripts name those that they load.
        chunkFileNames: ({ name }) => `assets/${name === "commonCode" ? "commonCode-" : ""}[hash].js`,
        // Short names would shift with each new export, and rename all scripts that use a later one.
        minifyInternalExports: false,
        codeSplitting: {
          groups: [
            { name: "index", tags: ["$initial"] },
            // What many scenes use comes as one script, in place of a hundred tiny ones.
            { name: "commonCode", minShareCount: 16 },
          ],
        },
        // A scene's functions are compiled together with its script, not one by one in the tap that opens the scene.
        postBanner: ({ isEntry }) => (isEntry ? "" : "//# allFunctionsCalledOnLoad"),
      },
    },
  },
}));
