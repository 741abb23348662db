import { createServer as createPageServer } from "node:http";
import { createServer } from "vite";
import { root } from "./packages.js";

const HOST = "127.0.0.1";

/**
 * Starts the app with its local service. The service's web pages stand on another port, so that the
 * app meets them as it meets the real ones: on an origin that is not its own.
 */
export async function serveApp(port) {
  const origin = `http://${HOST}:${port}`;
  const pages = `http://${HOST}:${port + 1}`;
  process.env.YJ_ORIGIN = origin;
  process.env.YJ_PAGES_ORIGIN = pages;
  const app = await createServer({
    root,
    // Servers side by side must not share the folder of prepared packages.
    cacheDir: `node_modules/.vite/${port}`,
    clearScreen: false,
    logLevel: "warn",
    // What the first opened page needs is made ready while the browser is on its way.
    server: {
      host: HOST,
      port,
      strictPort: true,
      // The service answers for itself who may ask it.
      cors: false,
      warmup: { clientFiles: ["src/app/root/index.tsx"] },
      headers: {
        "Content-Security-Policy": "frame-ancestors 'none'",
        "Cross-Origin-Opener-Policy": "same-origin",
      },
    },
  });
  await app.listen();
  // Requests meet a fault of the service themselves.
  app.ssrLoadModule("/service/http.ts").catch(() => {});
  const pageServer = createPageServer(async (request, answer) => {
    try {
      const { answerPage } = await app.ssrLoadModule("/service/http.ts");
      await answerPage(request, answer);
    } catch (error) {
      // A request that can't be read must not end the process.
      if (error.code !== "ECONNRESET") console.error(error);
      answer.destroy();
    }
  });
  await new Promise((done, failed) => pageServer.once("error", failed).listen(port + 1, HOST, done));
  return {
    origin,
    async close() {
      pageServer.close();
      await app.close();
    },
  };
}
