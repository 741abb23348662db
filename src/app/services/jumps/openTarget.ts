import { isRecord, openFromOutside } from "@globals";
import { openAddress } from "../openAddress";

type Target = Readonly<Record<string, unknown>>;

/**
 * Opens the scene that our service or a trusted page names. False when there is none, or it is closed to them.
 * The cashier asks a `payJsonUrl` with the user's token, and such a request may delete or buy: it is
 * dropped, unless the caller vouches for the address.
 */
export const openTarget = (key: string, record: Target, mayAsk = (_address: string) => false): boolean =>
  openFromOutside(key, withSafePayment(record, mayAsk));

function withSafePayment(record: Target, mayAsk: (address: string) => boolean): Target {
  const { order } = record;
  if (!isRecord(order) || !order.payJsonUrl || mayAsk(String(order.payJsonUrl))) return record;
  const { payJsonUrl: _dropped, ...safeOrder } = order;
  return { ...record, order: safeOrder };
}

/** What a jump may do, by who has written its record. */
export interface Sender {
  /** Opens a scene; false when there is none, or it is closed to him. */
  open: (key: string, record: Target) => boolean;
  /** Leads out of the app: to a web page, a call or another app. */
  leave: (address: unknown) => void;
}

export const ourService: Sender = { open: openTarget, leave: openAddress };
