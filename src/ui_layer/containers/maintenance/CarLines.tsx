/*
 * Lays out one car as a row, with a title of at most two lines, an optional note beneath it and
 * room for the caller's own content at the end.
 */
import { BrandBadge } from "@components/maintenance/CarStrip";
import { f44, f48, givenText, ground, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface CarLinesProps {
  logo: string | undefined;
  title: string;
  /**
   * Undefined or empty leaves the second line out, and the title stands alone.
   */
  note?: string | undefined;
  /** Stands at the right end. */
  children?: ReactNode;
}

/** A car on a white ground: its brand's badge beside two lines. */
export const CarLines = ({ logo, title, note, children }: CarLinesProps) => (
  <Box style={look.row}>
    <BrandBadge logo={logo} />
    <Box style={look.lines}>
      <Text lines={2} style={look.title}>
        {title}
      </Text>
      {note && <Text style={look.note}>{givenText(note)}</Text>}
    </Box>
    {children}
  </Box>
);

/**
 * The lines take all the free width, which is what pushes the children to the right end.
 */
const look = styles({
  row: { padding: `${space.block}px ${space.edge}px`, ...inRow, gap: space.block, background: ground.card },
  lines: { flex: 1, gap: space.tight },
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  note: { fontSize: f44, color: ink.note },
});
