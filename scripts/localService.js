const ZONE = "/service-zone?";
const TELL_ZONE = `navigator.sendBeacon("${ZONE}" + Intl.DateTimeFormat().resolvedOptions().timeZone)`;

/** The app reads the service's times as local ones, so the service moves into the zone of the phone. */
function moveToZone(timeZone) {
  process.env.TZ = new Intl.DateTimeFormat("en", { timeZone }).resolvedOptions().timeZone;
}

/** Lets the dev server answer the service's paths; everything else is the app's own. */
export function localService() {
  return {
    name: "local-service",
    transformIndexHtml: () => [{ tag: "script", children: TELL_ZONE }],
    configureServer(server) {
      server.middlewares.use(async (request, answer, next) => {
        try {
          const { answerService, isForeign } = await server.ssrLoadModule("/service/http.ts");
          if (request.url.startsWith(ZONE)) {
            if (!isForeign(request)) moveToZone(request.url.slice(ZONE.length));
            return void answer.writeHead(204).end();
          }
          if (!(await answerService(request, answer))) next();
        } catch (error) {
          // Nobody waits for the answer to a request that was given up.
          if (error.code !== "ECONNRESET") next(error);
        }
      });
    },
  };
}
