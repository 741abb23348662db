import type { ComponentType } from "react";
import { createRoot } from "react-dom/client";
import { watchBackKey } from "./backKey";
import { appWindow, keepAppInWindow } from "./device";
import { watchTouches } from "./interactions";
import { openShell } from "./native/registry";
import { RootLayer } from "./overlay/rootLayer";
import { hearNearMisses } from "./view/reach";
import "./view/views.css";

/**
 * Starts the app under the name that the phone's shell knows it by. It stands in a
 * phone-wide column; alerts, toasts and other root-level views lie above all of it.
 */
export function registerRoot(name: string, Root: ComponentType): void {
  const place = document.getElementById("root");
  if (!place) throw new Error(`no place for ${name} on this page`);
  openShell();
  keepAppInWindow();
  watchBackKey();
  watchTouches();
  hearNearMisses();
  createRoot(place).render(
    <main className="window" style={{ width: appWindow.width }} data-app={name}>
      <Root />
      <RootLayer />
    </main>,
  );
}

/** The launch picture of the page itself. A shell has another one, over the web view. */
export const hidePagePicture = (): void => document.getElementById("splash")?.remove();
