import { TitledPage } from "@components/bars/TitledPage";
import { SceneContext } from "@platform/router/SceneContext";
import { type ReactNode, useContext } from "react";

interface SheetSceneProps {
  title: string;
  children: (closeScene: () => void) => ReactNode;
}

/** The ground for a sheet that is opened by its key, without the page that it belongs to. */
export function SheetScene({ title, children }: SheetSceneProps) {
  const scene = useContext(SceneContext);
  return <TitledPage title={title}>{children(() => scene?.close())}</TitledPage>;
}
