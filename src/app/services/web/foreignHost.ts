import { readAddress } from "@platform/links";
import { isTrustedPage } from "./isTrustedPage";

/** Where somebody else's page stands. Names in front may be any; whose host it is stands at the end. */
export interface ForeignHost {
  front: string;
  own: string;
}

/** What one can register, with the port. Some countries sell their names below "com" and the like. */
const OWN = /[^.]+(\.(ac|co|com|edu|gov|net|org)\.[a-z]{2}(:\d+)?|\.[^.]+)$/;
const NUMBERS = /^[\d.:]+$/;
/** So many letters of the names in front are in view on every phone. */
const FRONT_LENGTH = 24;

/** Nothing for our own pages. Names of other alphabets are told in the letters that no other name can imitate. */
export function foreignHost(page: string): ForeignHost | undefined {
  if (isTrustedPage(page)) return undefined;
  const { host = "" } = readAddress(page) ?? {};
  const own = NUMBERS.test(host) ? host : (OWN.exec(host)?.[0] ?? host);
  return { front: shortened(host.slice(0, host.length - own.length)), own };
}

/** Drops whole names, as part of one could read like another. */
function shortened(names: string): string {
  let left = names;
  while (left.length > FRONT_LENGTH) left = left.replace(/^(…\.)?[^.]*/, "…");
  return left;
}
