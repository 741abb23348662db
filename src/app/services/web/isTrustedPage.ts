import { isProd, settings } from "@globals";
import { isOwnHost } from "@network/address";

/** Whether a page may know who the user is and ask the app to act: only on the maker's own hosts. */
export function isTrustedPage(address: string): boolean {
  if (isOwnHost(address)) return true;
  if (!URL.canParse(address)) return false;
  const { protocol, host } = new URL(address);
  const safe = protocol === "https:" || (protocol === "http:" && !isProd);
  return safe && settings.webPages.trustedHosts.includes(host);
}
