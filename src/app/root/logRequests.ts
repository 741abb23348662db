import { defaultRunEnv } from "@globals";
import { HttpClient } from "@network/HttpClient";
import { RequestLogStore } from "@network/RequestLogStore";

/** Keeps developers a log of every request, but not in what users install. */
export function logRequests(): void {
  if (defaultRunEnv.mode !== "prod" || defaultRunEnv.logs)
    HttpClient.setRequestLoger(RequestLogStore.handleRequestLog);
}
