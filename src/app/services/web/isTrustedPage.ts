import { Cnf, isProd, settings } from "@globals";
import { isOnServer } from "@network/address";

const pageHosts = (): string[] => [
  Cnf.SHARE_DOMAIN,
  ...settings.webPages.trustedHosts.map((host) => `${isProd ? "https" : "http"}://${host}`),
];

/** Whatever else may stand in a path, one server or another drops, decodes or takes for a separator. */
const PLAIN_PATH = /^(?:\/[\w\p{Script=Han}][\w\p{Script=Han} .~-]*)*\/?$/u;
/** Hosts of pages answer for the services too. */
const SERVICE_PATH = /^\/(?:[\w-]+-mapp|[\w-]+-rest-app|customer|api)(?![\w-])/i;

/**
 * Whether a page may know who the user is. An address that could reach a service is no page: opened with
 * the user's token it could delete or buy.
 */
export function isTrustedPage(address: string): boolean {
  if (!isOnServer(address, pageHosts())) return false;
  try {
    const path = decodeURIComponent(new URL(address).pathname);
    return PLAIN_PATH.test(path) && !SERVICE_PATH.test(path);
  } catch {
    return false;
  }
}
