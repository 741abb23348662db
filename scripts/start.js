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
      ? `端口 ${port} 或 ${port + 1} 已被占用，可用 PORT=… 换一个。`
      : error,
  );
  process.exit(1);
}
