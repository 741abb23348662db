import type { Attention } from "./attention";

/** What `page-bridge.js` tells the app. The app takes only the names for granted: any page may write anything. */
export interface FromPage {
  /** Where the page stands. */
  url?: string;
  /** How many pages of this frame lie before it. Older browsers only tell whether the way back has led to it. */
  depth?: number;
  cameBack?: boolean;
  canGoBack?: boolean;
  left?: true;
  /** Where a page that has left went, as far as it knows. */
  next?: string;
  height?: number;
  /** What the page asks for, in its own protocol. */
  text?: string;
  params?: string;
  /** A tapped link of a text. */
  link?: string;
  /** The last tap in the page. */
  tap?: { x: number; y: number; at: number; asked?: boolean };
}

/** What the app tells `page-bridge.js`. On a port that comes along, a page answers that it is still there. */
export interface ToPage {
  params?: object;
  playsVideos?: boolean;
  /** A notice, in the page's own protocol. */
  text?: string;
  /** Steps in the page's own history; 0 loads the page again. */
  go?: number;
  clearStorage?: true;
  attention?: Attention;
}
