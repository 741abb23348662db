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
