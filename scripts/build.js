/*
 * Builds the app, importing Vite only after ensurePackages has seen to it.
 */
import { ensurePackages, root } from "./packages.js";

ensurePackages();
const { build } = await import("vite");
await build({ root, logLevel: "warn" });
