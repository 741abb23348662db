/*
 * Draws a heading row whose title group stays at the left whether or not a button is passed, as
 * the last box is rendered even when empty and takes up the free width.
 */
import { f48, ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/** A title between two short bars, with a button at the right end. */
export const BarredHeading = ({ title, children }: { title: string; children?: ReactNode }) => (
  <Box style={look.row}>
    <Box style={look.bar} />
    <Text style={look.title}>{title}</Text>
    <Box style={look.bar} />
    <Box style={look.end}>{children}</Box>
  </Box>
);

/**
 * 46 is only a minimum, so a taller child makes the row grow.
 */
const look = styles({
  row: { minHeight: 46, paddingLeft: space.edge, ...inRow, gap: space.near },
  bar: { width: 10, height: 2, borderRadius: 1, background: ground.red },
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  end: { flex: 1, alignItems: "flex-end" },
});
