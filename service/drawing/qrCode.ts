import { renderSVG } from "uqr";

/** A code that a scanner reads as this text. */
export const drawQrCode = (text: string): string => renderSVG(text, { ecc: "M", border: 2 });
