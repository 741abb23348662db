/*
 * Draws one invoice head as three lines of label and value, with the bar of actions below. It
 * keeps no state: a press goes up with its kind and the record it belongs to.
 */
import { rowText } from "@components/rows/InfoRow";
import { scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { InvoiceRecord } from "@store/slices/fetchSlice";
import { RowActions, type RowPress } from "../lists/RowActions";

interface InvoiceRowProps {
  invoiceData: InvoiceRecord;
  isDefault: boolean;
  onPress: (kind: RowPress, invoice: InvoiceRecord) => void;
}

export function InvoiceRow({ invoiceData, isDefault, onPress }: InvoiceRowProps) {
  // The keys are the labels, and Object.entries yields them in the order written here, so moving a
  // key moves its line. They serve as React keys too, which an object's keys can, being unique.
  const lines = { 发票名称: "普通发票", 发票抬头: invoiceData.title, 发票内容: invoiceData.content };
  return (
    <>
      <Box style={look.lines}>
        {Object.entries(lines).map(([label, value]) => (
          <Box key={label} style={look.line}>
            <Text style={rowText.fact}>{label}</Text>
            <Text style={[rowText.entry, look.value]}>{value}</Text>
          </Box>
        ))}
      </Box>
      <RowActions isDefault={isDefault} onPress={(kind) => onPress(kind, invoiceData)} />
    </>
  );
}

const look = styles({
  lines: { padding: `${scale(44)}px ${space.edge}px`, gap: space.near },
  line: { flexDirection: "row", gap: space.edge },
  value: { flex: 1, textAlign: "right" },
});
