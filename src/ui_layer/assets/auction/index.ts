/*
 * Offers the auction's outcome pictures as one object, its icons as a namespace.
 */
import lost from "./auction-lost.svg";
import won from "./auction-won.svg";
import sent from "./result-sent.svg";

export const auctionPictures = { lost, sent, won } as const;

export * as auctionIcons from "./icons";
