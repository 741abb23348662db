import { TitleBar } from "@components/bars/TitleBar";
import { ground } from "@globals";
import { SceneContext } from "@platform/router/SceneContext";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { type ReactNode, useContext } from "react";

interface SheetSceneProps {
  title: string;
  children: (closeScene: () => void) => ReactNode;
}

/** The ground for a sheet that is opened by its key, without the page that it belongs to. */
export function SheetScene({ title, children }: SheetSceneProps) {
  const scene = useContext(SceneContext);
  return (
    <Box style={look.page}>
      <TitleBar title={title} />
      {children(() => scene?.close())}
    </Box>
  );
}

const look = styles({ page: { flex: 1, background: ground.page } });
