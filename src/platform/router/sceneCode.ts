import type { ComponentType } from "react";
import type { SceneLoader } from "./Router";

const loaded = new WeakMap<SceneLoader, ComponentType<object>>();

/** A scene's screen, once its code is there. */
export const screenOf = (loader: SceneLoader | undefined): ComponentType<object> | undefined =>
  loader && loaded.get(loader);

/** Brings a scene's code, for its opening or ahead of it. */
export async function loadScreen(loader: SceneLoader): Promise<void> {
  loaded.set(loader, (await loader()).default);
}
