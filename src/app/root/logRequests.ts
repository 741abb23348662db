import { defaultRunEnv } from "@globals";
import { HttpClient } from "@network/HttpClient";

/** Keeps developers a log of every request, but not in what users install. */
export function logRequests(): void {
  if (defaultRunEnv.mode !== "prod" || defaultRunEnv.logs)
    HttpClient.setRequestLoger(async (...half) => {
      const { RequestLogStore } = await import("@network/RequestLogStore");
      RequestLogStore.handleRequestLog(...half);
    });
}
