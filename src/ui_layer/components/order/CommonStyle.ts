/*
 * Gives order blocks one spacing, one hairline and one row shape, so that a number changed here
 * changes wherever these are used.
 */
import { globalstyles, ground, scale, space } from "@globals";
import { inRow, styles } from "@platform/view/styles";

const separator = scale(40);
const borderColor = "#e2e2e2";
/**
 * Half the general border width; `hairline` is built from it too, so the two stay equal.
 */
const borderWidth = globalstyles.borderWidth / 2;

/** What the sections of all order screens have in common. */
export const CommonStyle = {
  separator,
  borderColor,
  borderWidth,
  hairline: `${borderWidth}px solid ${borderColor}`,
  ...styles({
    blockBackground: { marginBottom: separator, background: ground.card },
    row: {
      minHeight: Math.max(45, scale(150)),
      padding: `0 ${space.edge}px`,
      ...inRow,
      gap: space.near,
      background: ground.card,
    },
  }),
} as const;
