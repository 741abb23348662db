import { Cnf } from "@globals";
import { readAddress } from "@platform/links";
import { encodeRows, encodeValue } from "./encoding";

type Value = string | number | boolean;
export type Query = Readonly<Record<string, Value | undefined>>;

/**
 * Completes an address of the endpoint table. A text or number becomes a path segment, or the value
 * that an address with an open query ("…?id=") waits for; a record becomes query fields, in its order.
 *
 *     addressOf(ApiEndpoints.ORDER_DETAIL, orderId)
 *     addressOf(ApiEndpoints.ORDER_LIST, { orderType, pageNo: 1 })
 */
export function addressOf(base: string, ...parts: (Value | Query)[]): string {
  let address = base;
  for (const [place, part] of parts.entries()) {
    if (typeof part === "object") address = withQuery(address, encodeRows(part));
    else if (address.includes("?")) address += encodeValue(part);
    else address += (place === 0 && base.endsWith("/") ? "" : "/") + encodeSegment(part);
  }
  return address;
}

function withQuery(address: string, rows: string): string {
  if (rows === "") return address;
  if (!address.includes("?")) return `${address}?${rows}`;
  return address + (/[?&]$/.test(address) ? "" : "&") + rows;
}

/** "." and ".." would lead to another service. What is sent in their place names nothing anywhere. */
const encodeSegment = (value: Value): string =>
  encodeValue(/^\.\.?$/.test(String(value)) ? "\uFFFD" : value).replaceAll("/", "%2F");

/** Whether an address lies on one of these servers, over https or the server's own scheme. */
export function isOnServer(address: string, servers: readonly string[]): boolean {
  const asked = readAddress(address);
  return servers.some((server) => {
    const own = readAddress(server);
    if (!asked || asked.host !== own?.host) return false;
    return asked.protocol === "https:" || asked.protocol === own.protocol;
  });
}

/** Whether an address belongs to the app's own services, so that it may be given a token. */
export const isOwnHost = (address: string): boolean => isOnServer(address, Object.values(Cnf));
