/*
 * Collects card and oil pictures, imported as image addresses and not as SVG text.
 */
import expired from "./card-expired.svg";
import sub from "./card-sub.svg";
import year from "./card-year.svg";
import oil from "./engine-oil.svg";
import oilFilter from "./oil-change.svg";

export const cardPictures = { year, sub, expired, oil, oilFilter } as const;
