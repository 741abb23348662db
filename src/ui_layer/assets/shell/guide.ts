import guide1 from "./guide-1.svg";
import guide2 from "./guide-2.svg";
import guide3 from "./guide-3.svg";
import guide4 from "./guide-4.svg";

export interface GuidePicture {
  picture: string;
  /** The colours of its upper and lower edge, which go on where the window is taller. */
  above: string;
  below: string;
}

/** What the first start shows, in this order. */
export const guidePictures: readonly GuidePicture[] = [
  { picture: guide1, above: "#fff6f3", below: "#fffaf8" },
  { picture: guide2, above: "#f2fafd", below: "#f6fbfe" },
  { picture: guide3, above: "#fffaf5", below: "#fffcf9" },
  { picture: guide4, above: "#fff4ea", below: "#fffaf6" },
];
