/** Lets the dev server answer the service's paths; everything else is the app's own. */
export function localService() {
  return {
    name: "local-service",
    configureServer(server) {
      server.middlewares.use(async (request, answer, next) => {
        try {
          const { answerService } = await server.ssrLoadModule("/service/http.ts");
          if (!(await answerService(request, answer))) next();
        } catch (error) {
          // Nobody waits for the answer to a request that was given up.
          if (error.code !== "ECONNRESET") next(error);
        }
      });
    },
  };
}
