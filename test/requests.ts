import { setTransport, type TransportRequest } from "@platform/transport";
import { inProcess } from "./inProcess";

/** The requests that leave from now on. The local service still answers them. */
export function watchRequests(): TransportRequest[] {
  const sent: TransportRequest[] = [];
  setTransport((request) => {
    sent.push(request);
    return inProcess(request);
  });
  return sent;
}

/** The JSON bodies that went to addresses with this end. */
export const bodiesTo = (sent: readonly TransportRequest[], end: string) =>
  sent.filter(({ url }) => url.endsWith(end)).map(({ body }) => JSON.parse(String(body)));
