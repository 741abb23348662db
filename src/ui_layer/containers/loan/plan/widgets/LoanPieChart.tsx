import { type Amount, amountOf, scale, stroke } from "@globals";
import { Drawing, Strokes } from "@platform/view/Drawing";
import type { Style } from "@platform/view/styles";

interface LoanPieChartProps {
  data?: readonly { label?: string; value: Amount }[];
  /** By the place of their entries. */
  colors?: readonly string[];
  /** In design pixels. */
  outerRadius?: number;
  style?: Style;
}

const THIRDS = [{ value: 1 }, { value: 1 }, { value: 1 }];
const PALETTE = "#1f77b4 #ff7f0e #2ca02c #d62728 #9467bd #8c564b #e377c2 #7f7f7f #bcbd22 #17becf".split(" ");
const RADIUS = 100;

/** On the rim, so much of a turn after twelve o'clock. */
const pointAt = (turn: number): string =>
  [Math.sin, (angle: number) => -Math.cos(angle)]
    .map((side) => Math.round(side(turn * 2 * Math.PI) * RADIUS * 100) / 100)
    .join(" ");

/** In two arcs, as one alone can't close a circle. */
function sector(from: number, to: number): string {
  const arcs = [(from + to) / 2, to].map((turn) => `A${RADIUS} ${RADIUS} 0 0 1 ${pointAt(turn)}`);
  return `M0 0L${pointAt(from)}${arcs.join("")}Z`;
}

/** Clockwise from twelve o'clock, larger values first. Without any value it is a grey disc. */
export function LoanPieChart({
  data = THIRDS,
  colors = PALETTE,
  outerRadius = 100,
  style,
}: LoanPieChartProps) {
  const parts = data
    .map(({ value }, place) => ({ size: amountOf(value) ?? 0, fill: colors[place] ?? stroke.outline }))
    .filter(({ size }) => size > 0)
    .sort((one, other) => other.size - one.size);
  const before = (place: number) => parts.slice(0, place).reduce((sum, { size }) => sum + size, 0);
  const turnAt = (place: number) => before(place) / before(parts.length);
  const slices = parts.map(({ fill }, place) => ({ fill, d: sector(turnAt(place), turnAt(place + 1)) }));
  const side = scale(2 * outerRadius);
  return (
    <Drawing width={2 * RADIUS} height={2 * RADIUS} style={[{ width: side, height: side }, style]}>
      <Strokes
        of={slices.length > 0 ? slices : [{ fill: stroke.divider, d: sector(0, 1) }]}
        left={RADIUS}
        top={RADIUS}
      />
    </Drawing>
  );
}
