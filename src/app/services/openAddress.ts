import { LogInfo, settings } from "@globals";
import { maskSecrets } from "@network/secrets";
import { openOutside } from "@platform/links";

const schemes = new Set(["http", "https", "tel", "sms", "mailto", ...settings.webPages.openSchemes]);

/** Opens a page or another app that a web page or an advert names. */
export function openAddress(address: unknown): void {
  if (!address) return;
  const text = String(address).trim();
  const scheme = /^[a-z][\w+.-]*(?=:)/i.exec(text)?.[0].toLowerCase();
  if (!scheme || !schemes.has(scheme) || !openOutside(text)) {
    LogInfo("Can't handle url: ", maskSecrets(text));
  }
}

/** Whatever else stands in a number, the dialler gets only what a phone has keys for. */
export function callPhone(number: unknown): void {
  const keys = String(number ?? "").replace(/[^\d+*#]/g, "");
  openAddress(`tel:${keys.replaceAll("#", "%23")}`);
}
