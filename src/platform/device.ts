import { type Stop, stopAll } from "./stop";

type Os = "ios" | "android";
export type AppState = "active" | "inactive" | "background";

/** One value for the whole run: what the user agent says, or what a test sets before the app loads. */
export let os: Os = /iPhone|iPad|iPod/.test(navigator.userAgent) ? "ios" : "android";
export function setOs(value: Os): void {
  os = value;
}

const WIDEST_PHONE = 600;
const DESKTOP_COLUMN = 414;

/** On a desktop the app stands in a phone-wide column, and that column is its window. */
export function windowSize(): { width: number; height: number } {
  const { innerWidth, innerHeight } = window;
  const desktop = innerWidth > WIDEST_PHONE && matchMedia("(pointer: fine)").matches;
  return { width: desktop ? DESKTOP_COLUMN : innerWidth, height: innerHeight };
}

export const pixelRatio = (): number => window.devicePixelRatio || 1;

/** One device pixel, the thinnest line the screen can draw. */
export const hairline = 1 / pixelRatio();

export const appState = (): AppState => (document.hidden ? "background" : "active");

export function onAppState(listener: (state: AppState) => void): Stop {
  return listen(document, "visibilitychange", () => listener(appState()));
}

export const isConnected = (): boolean => navigator.onLine;

export function onConnectivity(listener: (connected: boolean) => void): Stop {
  const hear = () => listener(isConnected());
  return stopAll(listen(window, "online", hear), listen(window, "offline", hear));
}

/** The page's own origin: where a service that is mounted beside the app answers. */
export const pageOrigin = (): string => location.origin;

function listen(target: EventTarget, name: string, listener: () => void): Stop {
  target.addEventListener(name, listener);
  return () => target.removeEventListener(name, listener);
}
