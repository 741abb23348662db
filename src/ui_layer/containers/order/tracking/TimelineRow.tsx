/*
 * Draws one event of a timeline: a rail with the marker at the left, and the words with their time
 * at the right. The rail has a part above and a part below the marker, each drawing its piece of
 * the line, so rows that stand directly under each other seem to share one line.
 */
import { CommonStyle } from "@components/order/CommonStyle";
import { ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface TimelineRowProps {
  /** Stands on the line, beside the first words. */
  marker: ReactNode;
  isFirst: boolean;
  /**
   * A list of one sets both flags, which leaves its marker without a line.
   */
  isLast: boolean;
  colours: readonly [words: string, time: string];
  lines?: number;
  time: string | undefined;
  children: ReactNode;
}

/** One event on the line that runs down a list of them. */
export function TimelineRow({ marker, isFirst, isLast, colours, lines, time, children }: TimelineRowProps) {
  // The part above the marker has a fixed height and the part below fills the rest, so the line
  // reaches the row's end however long the words are.
  return (
    <Box role="listitem" style={look.row}>
      <Box style={look.rail}>
        <Box style={[look.above, !isFirst && look.line]} />
        <Box style={look.marker}>{marker}</Box>
        <Box style={[look.below, !isLast && look.line]} />
      </Box>
      <Box style={[look.event, !isLast && look.ruled]}>
        <Text lines={lines} style={[look.words, { color: colours[0] }]}>
          {children}
        </Text>
        <Text style={[look.time, { color: colours[1] }]}>{time}</Text>
      </Box>
    </Box>
  );
}

/** `size` is in design pixels. */
export const Dot = ({ size, color = stroke.outline }: { size: number; color?: string | undefined }) => (
  <Box style={[look.dot, { width: scale(size), height: scale(size), background: color }]} />
);

/**
 * The marker's height is also the line height of the words, and `above` is as high as the event's
 * top padding. Together they keep the marker level with the first line, so each pair must change
 * together.
 */
const MARKER = scale(66);
const look = styles({
  row: { paddingLeft: space.edge, flexDirection: "row", gap: space.block },
  rail: { width: MARKER, alignItems: "center" },
  above: { height: scale(40) },
  marker: { height: MARKER, justifyContent: "center" },
  below: { flex: 1 },
  line: { width: 1, background: stroke.outline },
  dot: { borderRadius: "50%" },
  event: { flex: 1, padding: `${scale(40)}px ${space.edge}px ${scale(40)}px 0`, gap: space.tight },
  ruled: { borderBottom: CommonStyle.hairline },
  words: { fontSize: scale(44), lineHeight: MARKER, color: ink.main },
  time: { fontSize: scale(38) },
});
