const HELPER = "\0vite/preload-helper.js";
const OWN = `
  import { importBrought } from "/src/platform/appCode.ts";
  export const __vitePreload = importBrought;
  export const __vitePreloadThunk = (...given) => importBrought(...given).then((run) => run?.());`;

/** Has each `import()` go through the app's own function, which gets the names of all files that it needs. */
export const importBrought = () => ({
  name: "import-brought",
  enforce: "pre",
  load: (id) => (id === HELPER ? OWN : undefined),
});
