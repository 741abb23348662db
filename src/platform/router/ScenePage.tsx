import { type ReactNode, useContext, useEffect, useMemo, useRef } from "react";
import { lookAgain } from "../askingAgain";
import { SceneContext } from "./SceneContext";

/** One of several pages that a scene shows in turn. While another one is to be seen, nothing on it asks for anything. */
export function ScenePage({ shown, children }: { shown: boolean; children: ReactNode }) {
  const scene = useContext(SceneContext);
  const isShown = useRef(shown);
  isShown.current = shown;
  const page = useMemo(
    () => scene && { ...scene, isTurnedAway: () => !isShown.current || scene.isTurnedAway?.() === true },
    [scene],
  );
  useEffect(() => {
    if (shown) lookAgain();
  }, [shown]);
  return <SceneContext value={page}>{children}</SceneContext>;
}
