// Numbers and names as people write them, turned into what the forms hold.

export const digitsIn = (text: string): string => text.replace(/\D/g, "");

/**
 * What makes a field one for a mobile number. Address books write it as "+86 138-0013-8000"; in a shorter
 * number that is being corrected, 86 is no country's code.
 */
export const MOBILE = {
  keyboard: "number",
  maxLength: 11,
  autoComplete: "tel-national",
  filter: (text: string) => digitsIn(text).replace(/^(?=\d{12})(00)?86(?=1)/, ""),
} as const;

/** The number of an ID card or a licence, whose letters are capitals. */
export const documentNumber = (text: string): string =>
  text
    .normalize("NFKC")
    .replace(/[^\dA-Z]/gi, "")
    .toUpperCase();

/** A name's dot as ID cards print it. Each keyboard has another one. */
export const personName = (text: string): string => text.replace(/[•・‧∙．]/g, "·");

const PICTOGRAPH = /[\u{1D000}-\u{1FBFF}]/gu;
const KEYCAP_OR_VARIANT = /[^\u{10000}-\u{10ffff}][\u20e3\ufe0f]+/gu;
const LONE_SYMBOL =
  /^[\u2100-\u27ff\u2b05-\u2b07\u2934\u2935\u3297-\u3299©®\u303d\u3030\u2b55\u2b1c\u2b1b\u2b50]$/;

/** Emoji go, and nothing else does. */
export const replaceEmojiCharater = (text: string): string =>
  [PICTOGRAPH, KEYCAP_OR_VARIANT, /\u200d/g, LONE_SYMBOL].reduce(
    (rest, emoji) => rest.replace(emoji, ""),
    text,
  );
