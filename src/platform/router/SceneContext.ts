import { createContext } from "react";
import type { SceneRecord } from "./Router";

/** What a view knows of the scene it stands in. */
export interface SceneHandle {
  readonly key: string;
  /** What the scene was opened with. */
  readonly params?: SceneRecord;
  /** Closes this scene, wherever it stands in the stack. */
  close: () => void;
  isShown: () => boolean;
  /** It has been closed, and stays mounted only while it slides out. */
  isLeaving?: () => boolean;
  /** The element that holds what lies over the scene's own content and moves with it. */
  overlay: () => HTMLElement | null;
}

export const SceneContext = createContext<SceneHandle | null>(null);
