/*
 * Calls ensurePackages before serve.js is loaded: a static import would be evaluated ahead of the
 * call. If serving fails, the process ends with code 1.
 */
import { ensurePackages } from "./packages.js";

ensurePackages();
const { serveApp } = await import("./serve.js");
const port = Number(process.env.PORT ?? 5173);
try {
  const { origin } = await serveApp(port);
  console.log(`\n  davo  ${origin}\n`);
} catch (error) {
  console.error(
    error.code === "EADDRINUSE" || /already in use/.test(error.message)
      ? `Port ${port} or ${port + 1} is in use. Choose another with PORT=…`
      : error,
  );
  process.exit(1);
}
