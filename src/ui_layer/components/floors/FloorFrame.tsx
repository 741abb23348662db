import { DESIGN_WIDTH, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { type Style, styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import type { FloorProps } from "./CmsPage";

interface FloorFrameProps {
  floor: FloorProps;
  /** Height of the band that shows the title's picture, in design pixels. */
  title?: number;
  gapless?: boolean | undefined;
  style?: Style;
  children?: ReactNode;
}

export const TITLE_HEIGHT = 100;

/** What floors have in common: the white ground, the title's picture and the gap below. */
export function FloorFrame({ floor, title = 0, gapless, style, children }: FloorFrameProps) {
  return (
    <Box style={[look.floor, style, !gapless && { marginBottom: scale(gapOf(floor)) }]}>
      {title > 0 && <Picture source={floor.titleIcon} style={[look.title, { height: scale(title) }]} />}
      {children}
    </Box>
  );
}

/** The gap below a floor, in design pixels. */
export const gapOf = ({ bottomLineHeight }: Pick<FloorProps, "bottomLineHeight">): number =>
  Math.max(0, Number(bottomLineHeight) || 0);

const look = styles({
  floor: { background: "#fff" },
  title: { width: scale(DESIGN_WIDTH) },
});
