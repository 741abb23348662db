/*
 * Draws a heading row of fixed parts without state: the bar, one line of title, and whatever the
 * caller puts after it.
 */
import { f44, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

/** A title behind a small orange bar. Its children stand at the right end. */
export const MarkedTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <Box style={look.row}>
    <Box style={look.mark} />
    <Text lines={1} style={look.title}>
      {title}
    </Text>
    {children}
  </Box>
);

/**
 * The title takes all the free width, which is what pushes the children to the right end.
 */
const look = styles({
  row: { minHeight: 40, padding: `0 ${space.edge}px`, ...inRow, gap: space.near },
  mark: { width: 3, height: scale(44), borderRadius: 2, background: ground.orange },
  title: { flex: 1, fontSize: f44, color: ink.main },
});
