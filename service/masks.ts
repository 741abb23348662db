/** "138****8000": a number as other users see it. */
export const maskedMobile = (mobile: string): string => `${mobile.slice(0, 3)}****${mobile.slice(-4)}`;

/** An ID-card number without the date of birth. */
export const maskedIdCard = (code = ""): string => `${code.slice(0, 6)}********${code.slice(14)}`;
