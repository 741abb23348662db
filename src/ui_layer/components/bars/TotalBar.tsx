import { MainButton, type MainButtonProps } from "@components/buttons/MainButton";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, borderColor, f36, f46, ink, phoneBars, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

export interface TotalBarProps extends Pick<MainButtonProps, "text" | "disabled" | "busy" | "onPress"> {
  /** With its colon: "应付金额：". */
  label: string;
  /** Yuan; "--" while it is unknown. */
  total: Amount;
  sign?: string | undefined;
  /** Writes the total as it stands, without filling its decimals. */
  asGiven?: boolean;
  /** A small line below the total. */
  note?: string | undefined;
  /** Stands at the left end, such as a cart's "全选". */
  children?: ReactNode;
}

/** The foot of an order page: what is to be paid, and the button that orders. */
export const TotalBar = ({ label, total, sign, asGiven, note, children, ...button }: TotalBarProps) => (
  <Box style={look.bar}>
    <Box style={look.left}>
      {children}
      <Box role="status" style={[look.sum, Boolean(children) && look.atButton]}>
        <Box style={look.line}>
          <Text style={look.label}>{label}</Text>
          <PriceText yuan={total} sign={sign} asGiven={asGiven} p={60} w="b" small />
        </Box>
        {note && (
          <Text lines={1} style={look.note}>
            {note}
          </Text>
        )}
      </Box>
    </Box>
    <MainButton {...button} pinned style={look.button} />
  </Box>
);

const look = styles({
  bar: { flexDirection: "row", background: "#fff" },
  left: {
    flex: 1,
    padding: `0 ${scale(30)}px ${phoneBars.bottom} ${scale(50)}px`,
    ...inRow,
    borderTop: `${hairline}px solid ${borderColor}`,
  },
  sum: { flex: 1 },
  atButton: { alignItems: "flex-end" },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline" },
  label: { fontSize: f46, color: ink.main },
  note: { fontSize: f36, color: ink.second },
  button: { minWidth: scale(420) },
});
