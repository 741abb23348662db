/*
 * Makes two full-page scenes, each with one side of a sedan; `alone` fixes the layout, and as no
 * `touchBack` is passed, the diagram takes no taps.
 */
import { type Layout, layouts } from "@assets/carSprayPrint/layouts";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { PanelDiagram } from "./PanelDiagram";

const alone = (layout: Layout) => () => (
  <Box style={look.page}>
    <PanelDiagram layout={layout} />
  </Box>
);

export const SedanLeftSide = alone(layouts.sedanLeft);
export const SedanRightSide = alone(layouts.sedanRight);

const look = styles({ page: { flex: 1, ...centred, background: ground.card } });
