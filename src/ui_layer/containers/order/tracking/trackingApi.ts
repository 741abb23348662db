import type { Id } from "@globals";
import { ApiEndpoints } from "@network/ApiEndpoints";
import { addressOf } from "@network/address";
import { getList } from "@network/getList";
import { HttpClient } from "@network/HttpClient";
import { dataOf, recordOf } from "@network/read";

/** A step of the order itself. The newest comes first. */
export interface OrderTrackEntry {
  desc?: string;
  time?: string;
}

/** What the courier has reported, often with a phone number in it. */
export interface LogisticsTrace {
  acceptStation?: string;
  acceptTime?: string;
}

export interface LogisticsRecord {
  shipperName?: string;
  /** The waybill. */
  logisticCode?: string;
  tracesInfos?: LogisticsTrace[];
}

const fetchSteps = (orderId: Id): Promise<OrderTrackEntry[]> =>
  getList<OrderTrackEntry>(addressOf(ApiEndpoints.ORDER_FOLLOW, orderId));

/** Null while nothing has been shipped. */
export const fetchLogistics = (orderId: Id): Promise<LogisticsRecord | null> =>
  HttpClient.get<LogisticsRecord | undefined>(addressOf(ApiEndpoints.FIND_ORDER_LOGISTICS, orderId))
    .then(dataOf)
    .then((record) => (record ? recordOf(record) : null));

export interface Tracking {
  steps: OrderTrackEntry[];
  express: LogisticsRecord | null;
}

/** Asks for both at once. Either is worth showing while the other is late, or lost. */
export async function fetchTracking(orderId: Id, preview: (first: Tracking) => void): Promise<Tracking> {
  const asked = [fetchSteps(orderId), fetchLogistics(orderId)] as const;
  asked[0].then((steps) => preview({ steps, express: null })).catch(() => {});
  asked[1].then((express) => express && preview({ steps: [], express })).catch(() => {});
  await Promise.allSettled(asked);
  const [steps, express] = await Promise.all(asked);
  return { steps, express };
}
