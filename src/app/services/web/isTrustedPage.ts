import { isProd, settings } from "@globals";
import { isOwnHost } from "@network/address";
import { readAddress } from "@platform/links";

/** Whether an address lies on one of our own hosts. */
export function isTrustedHost(address: string): boolean {
  if (isOwnHost(address)) return true;
  const { protocol, host = "" } = readAddress(address) ?? {};
  const safe = protocol === "https:" || (protocol === "http:" && !isProd);
  return safe && settings.webPages.trustedHosts.includes(host);
}

/** Hosts of pages answer for the services too. */
const SERVICE_PATH = /^\/*(?:[\w-]+-mapp|[\w-]+-rest-app|customer|api)\//i;

/**
 * Whether a page may know who the user is. An address that names a service is no page: opened with the
 * user's token it could delete or buy.
 */
export function isTrustedPage(address: string): boolean {
  if (!isTrustedHost(address)) return false;
  try {
    return !SERVICE_PATH.test(plainPath(new URL(address)));
  } catch {
    return false;
  }
}

/** Servers may decode a path before they follow its "..", and once more behind a proxy. */
function plainPath({ origin, pathname }: URL): string {
  const plain = new URL(origin + decodeURIComponent(pathname));
  return plain.pathname === pathname ? pathname : plainPath(plain);
}
