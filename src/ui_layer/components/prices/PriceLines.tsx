import { type Amount, amountOf, centsOf, f36, f46, ink, lightLine, reducedBy, scale, sumOf } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { PriceText } from "./PriceText";

export interface PriceLine {
  label: string;
  /** In smaller type after the label. */
  note?: string;
  /** Yuan, also of a reduction above 0. */
  amount: Amount;
  /** Is taken off, and shown only when there is something to take. */
  reduction?: boolean;
  /** In place of the bill's sign. */
  sign?: string | undefined;
}

/** What the lines add up to, never below 0; nothing while a charge is unknown. */
export function totalOf(lines: readonly PriceLine[]): number | undefined {
  const charges = lines.filter(({ reduction }) => !reduction).map(({ amount }) => amountOf(amount));
  const reductions = lines.filter(takesOff).map(({ amount }) => amount);
  return charges.includes(undefined) ? undefined : reducedBy(sumOf(charges), ...reductions);
}

const takesOff = ({ reduction, amount }: PriceLine) => reduction && centsOf(amount) > 0;

interface PriceLinesProps {
  lines: readonly PriceLine[];
  /** The label of a last line with their sum. */
  total?: string;
  /** The lines' amounts are written as they stand. */
  asGiven?: boolean;
  sign?: string | undefined;
}

/** The bill of an order, in a `Section`. */
export const PriceLines = ({ lines, total, asGiven, sign }: PriceLinesProps) => (
  <Box style={look.bill}>
    {lines
      .filter((line) => !line.reduction || takesOff(line))
      .map(({ label, note, amount, reduction, sign: own = sign }) => (
        <Box key={label} style={look.line}>
          <Text style={look.label}>
            {label}
            {note && <Text style={look.note}>{note}</Text>}
          </Text>
          <PriceText
            yuan={reduction ? -Number(amount) : amount}
            sign={own}
            asGiven={asGiven}
            p={46}
            fcNum={reduction ? 0 : 1}
          />
        </Box>
      ))}
    {total && (
      <Box style={[look.line, look.sum]}>
        <Text style={[look.label, look.total]}>{total}</Text>
        <PriceText yuan={totalOf(lines)} sign={sign} p={54} w="b" />
      </Box>
    )}
  </Box>
);

const look = styles({
  bill: { padding: `${scale(40)}px ${scale(50)}px`, gap: scale(28) },
  line: { flexDirection: "row", alignItems: "baseline", gap: scale(40) },
  label: { flex: 1, fontSize: f46, color: ink.second },
  note: { fontSize: f36, color: ink.note },
  sum: { paddingTop: scale(32), borderTop: `1px solid ${lightLine}` },
  total: { color: ink.main },
});
