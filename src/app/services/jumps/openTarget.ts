import { isRecord, openFromOutside } from "@globals";
import { isOwnHost } from "@network/address";

/** Opens the scene that a jump or a link names. False when there is none, or it is closed to them. */
export const openTarget = (key: string, record: Readonly<Record<string, unknown>>): boolean =>
  openFromOutside(key, withoutForeignPayment(record));

/** The cashier sends the user's token to this address: only the app's own screens may name any host. */
function withoutForeignPayment(record: Readonly<Record<string, unknown>>) {
  const { order } = record;
  if (!isRecord(order) || !order.payJsonUrl || isOwnHost(String(order.payJsonUrl))) return record;
  const { payJsonUrl: _foreign, ...ownOrder } = order;
  return { ...record, order: ownOrder };
}
