import { type Stop, stopAll } from "./stop";

type Os = "ios" | "android";
export type AppState = "active" | "inactive" | "background";

/** One value for the whole run: what the user agent says, or what a test sets before the app loads. */
export let os: Os = /iPhone|iPad|iPod/.test(navigator.userAgent) ? "ios" : "android";
export function setOs(value: Os): void {
  os = value;
}

/** Upright phones are no wider. On all else the app stands in a column as wide as one. */
const WIDEST_PHONE = 480;
const COLUMN = 414;

/**
 * The window that the app is drawn for, reckoned once: that of the upright phone, however it lies at the start.
 * Whatever the window becomes, the app keeps this width.
 */
export const appWindow = ((): { width: number; height: number } => {
  const { innerWidth, innerHeight } = window;
  // Some phones turn the sizes of their screen with it, others don't.
  const width = Math.min(innerWidth, screen.width, screen.height);
  if (width > WIDEST_PHONE) return { width: COLUMN, height: innerHeight };
  return { width, height: width < innerWidth ? innerWidth : innerHeight };
})();

/** A window that has become too narrow for the app, as when a phone is folded, shows it smaller. */
export function keepAppInWindow(): void {
  const tag = document.querySelector<HTMLMetaElement>("meta[name=viewport]");
  const seen = window.visualViewport;
  if (!tag || !seen) return;
  const usual = tag.content;
  const shrunk = usual.replace("device-width, initial-scale=1", String(appWindow.width));
  seen.addEventListener("resize", () => {
    const isNarrow = Math.round(seen.width * seen.scale) < appWindow.width;
    const content = isNarrow ? shrunk : usual;
    if (tag.content !== content) tag.content = content;
  });
}

export const pixelRatio = (): number => window.devicePixelRatio || 1;

/** One device pixel, the thinnest line the screen can draw. */
export const hairline = 1 / pixelRatio();

export const appState = (): AppState => (document.hidden ? "background" : "active");

export function onAppState(listener: (state: AppState) => void): Stop {
  return listen(document, "visibilitychange", () => listener(appState()));
}

/** Waits until the user looks at the app. */
export const inView = (): Promise<void> =>
  new Promise((go) => {
    if (appState() === "active") return go();
    const stop = onAppState((state) => {
      if (state !== "active") return;
      stop();
      go();
    });
  });

export const isConnected = (): boolean => navigator.onLine;

export function onConnectivity(listener: (connected: boolean) => void): Stop {
  const hear = () => listener(isConnected());
  return stopAll(listen(window, "online", hear), listen(window, "offline", hear));
}

/** The app's version. The page holds it, so that a new one alone changes no script. */
export const pageVersion: string = document.documentElement.dataset.version ?? "";

/** The page's own origin: where a service that is mounted beside the app answers. */
export const pageOrigin = (): string => location.origin;

function listen(target: EventTarget, name: string, listener: () => void): Stop {
  target.addEventListener(name, listener);
  return () => target.removeEventListener(name, listener);
}
