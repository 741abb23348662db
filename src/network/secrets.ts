/** Tokens, tickets, passwords, and codes and ID cards that prove who somebody is; not "code", "couponCode" or "apCode". */
const NAME =
  "\\w*token|passport_?id|\\w*password|pwd|tgt|sign|secret|session_?key|\\w*captcha|\\w*(?:sms|phone|verify|verification|auth)_?code|car(?:Code|Id)|(?:id|user)Card";
const SECRET_NAME = new RegExp(`^(?:${NAME})$`, "i");
const SECRET_PAIR = new RegExp(`(^|[?&"\\s])(${NAME})("?[=:]"?)[^&#"]+`, "gi");
const MASK = "***";

/** A phone number that its owner knows again, and nobody else can call. */
export const maskPhone = (mobile: string): string => `${mobile.slice(0, 3)}****${mobile.slice(-4)}`;

/** An ID-card number without the date of birth; any other text stays whole. */
export const maskIdCard = (number: string): string =>
  number.replace(/^(\d{6})\d{8}(?=\d{3}[\dX]$)/i, "$1********");

/** A text for the log: an address, a form or JSON without its secrets. */
export function maskSecrets(text: string): string {
  if (!/^\s*["[{]/.test(text)) return maskPairs(text);
  try {
    return JSON.stringify(JSON.parse(text, maskField));
  } catch {
    return maskPairs(text);
  }
}

const maskPairs = (text: string): string => text.replace(SECRET_PAIR, `$1$2$3${MASK}`);

function maskField(name: string, value: unknown): unknown {
  if (SECRET_NAME.test(name) && value) return MASK;
  return typeof value === "string" ? maskSecrets(value) : value;
}
