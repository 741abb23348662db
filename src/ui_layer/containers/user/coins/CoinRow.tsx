/*
 * Draws one entry of a coin history, with its kind and time on the left and the signed amount on
 * the right. It keeps no state: all it shows comes from its props.
 */
import { f36, f48, f50, fc1, ink, lightLine, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** Coins that came or went. */
export interface CoinTransaction {
  tradeType?: number;
  amount?: number;
  /** Above 0 the coins came. */
  countType?: number;
  tradeTime?: string;
}

/**
 * A type that is not listed, such as 7, finds nothing here: the kind stays blank while the rest of
 * the row is drawn.
 */
const KINDS: Readonly<Record<number, string>> = {
  101: "充值",
  102: "退还",
  201: "充值营销(充返)",
  301: "消费",
};

/**
 * Without a countType neither sign nor amount appears. 0 counts as gone: amount 8 with countType 0
 * reads "- 8". A missing tradeType becomes 0, which has no name either.
 */
export const CoinRow = ({ tradeType = 0, amount, countType, tradeTime }: CoinTransaction) => (
  <Box style={look.row}>
    <Box style={look.texts}>
      <Text style={look.kind}>{KINDS[tradeType]}</Text>
      <Text style={look.time}>{tradeTime}</Text>
    </Box>
    {countType != null && (
      <Text style={[look.amount, countType > 0 && look.credit]}>
        {countType > 0 ? "+" : "-"} {amount}
      </Text>
    )}
  </Box>
);

const look = styles({
  row: {
    height: scale(200),
    padding: `0 ${scale(50)}px`,
    ...inRow,
    borderBottom: `${hairline}px solid ${lightLine}`,
  },
  texts: { flex: 1, gap: scale(10) },
  kind: { fontSize: f48, color: fc1 },
  time: { fontSize: f36, color: ink.note },
  amount: { fontSize: f50, color: "#999999" },
  credit: { color: "#e32f37" },
});
