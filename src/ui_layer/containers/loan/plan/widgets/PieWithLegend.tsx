/*
 * Draws a pie chart beside a legend with one line per part: a coloured dot, the label and the
 * written amount. The parts and colours go unchanged to the chart, while the legend pairs them by
 * position, so both arrays must keep the same order. With a press handler the legend becomes a
 * touch area ending in an arrow; without one the same lines stand plain.
 */
import { PriceText } from "@components/prices/PriceText";
import { RowArrow } from "@components/rows/RowArrow";
import { type Amount, f40, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { LoanPieChart } from "./LoanPieChart";

interface PieWithLegendProps {
  /**
   * The label is also the React key of its legend line, so no two parts may share one.
   */
  parts: readonly { label: string; value: Amount }[];
  colors: readonly string[];
  write: (amount: Amount) => string | undefined;
  /** The legend leads to more. */
  onPress?: (() => void) | undefined;
}

/** What a loan is made of. */
export function PieWithLegend({ parts, colors, write, onPress }: PieWithLegendProps) {
  const lines = (
    <Box style={look.lines}>
      {parts.map(({ label, value }, place) => (
        <Box key={label} style={look.line}>
          <Box style={[look.dot, { background: colors[place] }]} />
          <Text style={look.label}>{label}</Text>
          <PriceText yuan={write(value)} asGiven fcNum={1} w="b" />
        </Box>
      ))}
    </Box>
  );
  return (
    <Box style={look.block}>
      <LoanPieChart data={parts} colors={colors} outerRadius={140} />
      {onPress ? (
        <Touch style={look.legend} onPress={onPress}>
          {lines}
          <RowArrow />
        </Touch>
      ) : (
        lines
      )}
    </Box>
  );
}

const look = styles({
  block: { ...inRow, padding: space.edge, gap: scale(80) },
  legend: { ...inRow, flex: 1, gap: space.near },
  lines: { flex: 1, gap: space.block },
  line: { ...inRow, gap: space.near },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flex: 1, fontSize: f40, color: ink.second },
});
