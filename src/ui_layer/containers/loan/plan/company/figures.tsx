/*
 * Writes a plan's figures as text in two layouts: a one-line box that leads to the sliders, and
 * four columns for the sheet above them. Both go through `inWan` and `inYuan`, which rest on
 * `written`, so an amount reads the same in either place and an unknown one turns into dashes.
 * Neither layout reckons anything but the unit.
 */
import { RowArrow } from "@components/rows/RowArrow";
import { type Amount, amountOf, f40, f46, ground, ink, space, stroke, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { PlanFigures, Terms } from "../product";

/**
 * `write` is called with a real number or not at all, so the formatters need no check of their
 * own. Comparing with undefined lets a zero through as an amount.
 */
function written(amount: Amount, write: (yuan: number) => string): string {
  const yuan = amountOf(amount);
  return yuan === undefined ? "--" : write(yuan);
}
/**
 * Divides before formatting: 50,940 becomes 5.094 and reads "5.09万".
 */
const inWan = (amount: Amount) => written(amount, (yuan) => `${yuanText(yuan / 10_000)}万`);
/**
 * Leaves the number as it is, so 5187.98 reads "5187.98元" and 1000 reads "1000元".
 */
const inYuan = (amount: Amount) => written(amount, (yuan) => `${yuan}元`);

interface PlanBoxProps {
  figures: PlanFigures;
  /**
   * The terms that the figures belong to, not where the sliders stand. A term that matched none of
   * the car's choices shows as "?".
   */
  terms: Terms;
  onPress: () => void;
}

/** The plan in one line. It leads to the sliders. */
export const PlanBox = ({ figures, terms, onPress }: PlanBoxProps) => (
  <Touch style={look.box} onPress={onPress}>
    <Box style={look.halves}>
      <Text style={look.label}>
        首付 <Text style={[look.figure, look.red]}>{inWan(figures.downPayment)}</Text>(
        {terms.scale?.name ?? "?"})
      </Text>
      <Text style={look.label}>
        月供 <Text style={[look.figure, look.red]}>{inYuan(figures.monthAmount)}</Text>x
        {terms.life?.name ?? "?"}
      </Text>
    </Box>
    <RowArrow />
  </Touch>
);

export function FigureColumns({ figures }: { figures: PlanFigures }) {
  // The labels serve as keys below and must differ. Columns without `red` pass undefined to the
  // style list and keep the main ink.
  const columns = [
    { label: "首付", text: inWan(figures.downPayment), red: true },
    { label: "月供", text: inYuan(figures.monthAmount), red: true },
    { label: "分期额度", text: inWan(figures.loanAmount) },
    { label: "分期成本", text: inWan(figures.costAmount) },
  ];
  return (
    <Box style={look.columns}>
      {columns.map(({ label, text, red }) => (
        <Box key={label} style={look.column}>
          <Text style={look.label}>{label}</Text>
          <Text style={[look.figure, red && look.red]}>{text}</Text>
        </Box>
      ))}
    </Box>
  );
}

const look = styles({
  box: {
    minHeight: 48,
    margin: `${space.near}px ${space.edge}px 0`,
    padding: space.block,
    ...inRow,
    gap: space.near,
    border: "1px solid #f8c9cb",
    borderRadius: 6,
    background: ground.redTint,
  },
  halves: { flex: 1, flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 8 },
  label: { fontSize: f40, color: ink.second },
  figure: { fontSize: f46, fontWeight: 600, color: ink.main },
  red: { color: ink.red },
  columns: {
    marginBottom: space.edge,
    padding: `${space.edge}px ${space.near}px`,
    flexDirection: "row",
    borderBottom: `1px solid ${stroke.divider}`,
  },
  column: { flex: 1, alignItems: "center", gap: space.tight },
});
