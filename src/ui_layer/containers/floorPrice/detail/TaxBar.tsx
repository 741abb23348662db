import { icons } from "@assets/icons";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { ink, space } from "@globals";
import type { QuotationInfo } from "@network/InquirySheet";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";
import { common, grouped } from "../looks";

const TAXES = [
  ["购置税", "purchaseTax"],
  ["车船税", "vehicleTax"],
  ["交强险", "tci"],
  ["上牌费", "licensingFees"],
  ["商业保险", "commercialInsurance"],
] as const;

/** What comes on top of a quotation's price; a tap unfolds the items. */
export function TaxBar({ figures }: { figures: QuotationInfo }) {
  const [showTax, setShowTax] = useState(false);
  return (
    <Box style={look.bar}>
      <Box style={look.row}>
        <Touch style={look.half} onPress={() => setShowTax(!showTax)}>
          <Text style={[common.small, look.sum]}>
            预估税费 <PriceText inline yuan={grouped(figures.estimatedTotalTax)} sign={SPACED} />
          </Text>
          <Icon source={showTax ? icons.up : icons.down} size={14} color={ink.second} />
        </Touch>
        <Box style={[look.half, look.divided]}>
          <Text style={[common.small, look.sum]}>
            预估总价 <PriceText inline yuan={grouped(figures.estimatedTotalPrice)} sign={SPACED} />
          </Text>
        </Box>
      </Box>
      {showTax && (
        <Box style={[look.row, look.items]}>
          {TAXES.map(([label, field], place) => (
            <Box key={field} style={[look.item, place > 0 && look.divided]}>
              <PriceText
                inline
                yuan={grouped(figures[field])}
                sign={SPACED}
                containerStyle={[common.small, look.sum]}
              />
              <Text style={common.small}>{label}</Text>
            </Box>
          ))}
        </Box>
      )}
    </Box>
  );
}

const LINE = "1px solid #d5e6f5";
const look = styles({
  bar: { margin: `0 ${space.edge}px`, borderRadius: 6, background: "#f0f7fd" },
  row: { flexDirection: "row" },
  half: {
    flex: 1,
    minHeight: 44,
    ...inRow,
    justifyContent: "center",
    gap: 2,
  },
  divided: { borderLeft: LINE },
  sum: { whiteSpace: "nowrap", color: ink.main },
  items: { padding: `${space.near}px 0`, borderTop: LINE },
  item: { flex: 1, alignItems: "center" },
});
