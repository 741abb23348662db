/** Answers whether the press was dealt with. */
export type BackHandler = () => boolean;

/**
 * What the phone's back key does. A screen that must catch it keeps the current handler, puts in its
 * own, and puts the kept one back when it is done.
 */
export let onBackForAndroid: BackHandler = () => false;
export function setOnBackForAndroid(handler: BackHandler): void {
  onBackForAndroid = handler;
}
