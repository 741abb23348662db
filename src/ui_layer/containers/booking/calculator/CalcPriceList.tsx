/*
 * Lists the parts of a total, one row for each label with its amount formatted as a price. Rows
 * follow the order of the record's keys, so the caller sets the order by how he builds it.
 */
import { StringUtil } from "@components/basics/StringUtil";
import { type Amount, f46, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * Shown only when `data` is left out altogether; an empty record draws an empty list.
 */
const PLACEHOLDER = { 裸车价: 120_000 };

/** What a total is made of: yuan by label. */
export const CalcPriceList = ({ data = PLACEHOLDER }: { data?: Readonly<Record<string, Amount>> }) => (
  <Box style={CalcPriceListStyle.list}>
    {Object.entries(data).map(([label, amount]) => (
      <Box key={label} style={CalcPriceListStyle.row}>
        <Text style={CalcPriceListStyle.label}>{label}</Text>
        <Text style={CalcPriceListStyle.amount}>{StringUtil.formatPrice(amount)}</Text>
      </Box>
    ))}
  </Box>
);

const CalcPriceListStyle = styles({
  list: { padding: `0 ${space.edge}px ${space.block}px` },
  row: { minHeight: 42, ...inRow, gap: space.near, borderBottom: `1px solid ${stroke.divider}` },
  label: { flex: 1, fontSize: f46, color: ink.second },
  amount: { fontSize: f46, color: ink.main },
});
