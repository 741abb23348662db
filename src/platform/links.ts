import type { Stop } from "./stop";

const APP_LINK_PATH = "/applinks";
const REFUSED_SCHEMES = /^(javascript|data|vbscript|blob|file|filesystem|about):/i;

/** The link that launched the app: the page's own address, when it stands under the app-link path. */
export function launchLink(): string | undefined {
  return location.pathname === APP_LINK_PATH ? location.href : undefined;
}

const later = new Set<(link: string) => void>();

/** Links that reach the app while it runs. */
export function onLink(listener: (link: string) => void): Stop {
  later.add(listener);
  return () => later.delete(listener);
}

export function receiveLink(link: string): void {
  for (const listener of [...later]) listener(link);
}

/** Nothing for a text that is no whole address. */
export function readAddress(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}

/** Whether an address names a page. Any other scheme could run as code of the app. */
export const isPageAddress = (address: unknown): address is string =>
  typeof address === "string" && /^https?:\/\//i.test(address) && readAddress(address) !== undefined;

/** Addresses that would run as code, or read the device, in place of opening a page. */
function isOutsideAddress(address: string): boolean {
  // Browsers drop control characters and leading blanks before they read the scheme.
  const read = [...address].filter((character) => character > " ").join("");
  return read !== "" && !REFUSED_SCHEMES.test(read);
}

/** Opens a page or another app. The opened page gets no hold on this one. */
export function openOutside(address: string): boolean {
  if (!isOutsideAddress(address)) return false;
  if (/^https?:/i.test(address.trim())) window.open(address, "_blank", "noopener,noreferrer");
  else location.assign(address);
  return true;
}
