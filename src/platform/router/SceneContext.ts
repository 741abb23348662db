import { createContext } from "react";
import { appState } from "../device";
import type { SceneRecord } from "./Router";

/** What a view knows of the scene it stands in. */
export interface SceneHandle {
  readonly key: string;
  /** What the scene was opened with. */
  readonly params?: SceneRecord;
  /** Closes this scene, wherever it stands in the stack. */
  close: () => void;
  isShown: () => boolean;
  /** The view stands on one of several pages of the scene, and another one is to be seen. */
  isTurnedAway?: () => boolean;
  /** It has been closed, and stays mounted only while it slides out. */
  isLeaving?: () => boolean;
  /** The element that holds what lies over the scene's own content and moves with it. */
  overlay: () => HTMLElement | null;
}

export const SceneContext = createContext<SceneHandle | null>(null);

/** Whether the user has it before him; what stands in no scene is always there. */
export const isSeen = (scene: SceneHandle | null | undefined): boolean =>
  scene?.isShown() !== false && !scene?.isTurnedAway?.() && appState() === "active";
