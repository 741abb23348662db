/*
 * Stacks the colours, the outer sizes and the highlight panels of a car model. It fetches nothing:
 * the caller hands over the highlights, and missing sizes become an empty object.
 */
import type { CarHighlights } from "@app/services/carDetail/carParams";
import { f50, fc1, lightLine, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type CarColor, CarColorChips } from "./CarColorChips";
import { HighlightPanels } from "./HighlightPanels";
import { type AppearanceSize, OuterSize } from "./OuterSize";

export interface CarOverviewInfo {
  /**
   * Not drawn here: `FixedPriceCarConfig` asks for the highlights by it when it has no model id of
   * its own.
   */
  carModelId?: string | number | undefined;
  carColorArray?: readonly CarColor[];
  appearanceSize?: AppearanceSize;
}

/** A car model at a glance: its colours, its sizes and what it is good at. */
export function CarOverview({
  carColorArray,
  appearanceSize,
  highlights,
}: CarOverviewInfo & { highlights: CarHighlights }) {
  return (
    <Box style={look.page}>
      <Colours colours={carColorArray} />
      <OuterSize sizes={appearanceSize ?? {}} />
      <HighlightPanels highlights={highlights} />
    </Box>
  );
}

function Colours({ colours }: { colours: CarOverviewInfo["carColorArray"] }) {
  // `CarColorChips` has the same guard, but without this one the title and the fixed height would
  // stay.
  if (!Array.isArray(colours) || colours.length === 0) return null;
  // From four colours on the chips stand in two rows, so this limit must match the one in
  // `CarColorChips`.
  return (
    <Box style={[look.colours, colours.length > 3 && look.twoRows]}>
      <Text style={look.title}>车身颜色</Text>
      <CarColorChips carColorArray={colours} />
    </Box>
  );
}

const look = styles({
  page: { backgroundColor: "#fff" },
  colours: {
    height: scale(400),
    gap: scale(80),
    justifyContent: "center",
    borderBottom: `1px solid ${lightLine}`,
  },
  twoRows: { height: scale(630) },
  title: { fontSize: f50, fontWeight: "bold", color: fc1, textAlign: "center" },
});
