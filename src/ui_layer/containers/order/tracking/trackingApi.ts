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
  HttpClient.get<LogisticsRecord | null>(addressOf(ApiEndpoints.FIND_ORDER_LOGISTICS, orderId))
    .then(dataOf)
    .then((record) => (record ? recordOf(record) : null));

export interface Tracking {
  steps: OrderTrackEntry[];
  express: LogisticsRecord | null;
}

/** Asks for both at once. Either is worth showing while the other is late, or lost. */
export async function fetchTracking(orderId: Id, preview: (first: Tracking) => void): Promise<Tracking> {
  const logistics = fetchLogistics(orderId)
    .catch(() => null)
    .then((express) => {
      if (express) preview({ steps: [], express });
      return express;
    });
  try {
    const steps = await fetchSteps(orderId);
    preview({ steps, express: null });
    return { steps, express: await logistics };
  } catch (failure) {
    const express = await logistics;
    if (!express) throw failure;
    return { steps: [], express };
  }
}
