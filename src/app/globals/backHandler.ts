import type { BackHandler } from "@platform/backKey";

/** What the phone's back key does where no screen catches it with its `onBack`. */
export let onBackForAndroid: BackHandler = () => false;
export function setOnBackForAndroid(handler: BackHandler): void {
  onBackForAndroid = handler;
}
