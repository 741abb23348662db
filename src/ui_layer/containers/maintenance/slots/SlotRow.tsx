/*
 * Draws one slot as a row with its time, optional content such as a price, and a button to book
 * it. It keeps no state: the caller decides through `closed` whether the row is greyed and its
 * button disabled.
 */
import type { BookingSlot } from "@components/maintenance/slots";
import { f44, f48, ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface SlotRowProps {
  slot: BookingSlot;
  closed?: boolean;
  onBook: () => void;
  /** Stands before the button: a price. */
  children?: ReactNode;
}

/**
 * Follows the screen's scale in whole pixels but never drops below 45: a scaled height of 40.2
 * gives 45, one of 61.6 gives 62.
 */
export const SLOT_ROW_HEIGHT = Math.max(45, Math.round(scale(150)));

/**
 * The visible text of the button is the same in every row, so its label adds the slot to tell the
 * buttons apart.
 */
export const SlotRow = ({ slot, closed = false, onBook, children }: SlotRowProps) => (
  <Box style={look.row}>
    <Text style={[look.slot, closed && look.closed]}>{slot}</Text>
    {children}
    <Touch
      style={[look.button, closed && look.closed, closed && look.shut]}
      label={`下单 ${slot}`}
      disabled={closed}
      onPress={onBook}
    >
      <Text>下单</Text>
    </Touch>
  </Box>
);

/**
 * `closed` greys both the time and the button, `shut` only the button. The border turns
 * transparent instead of being removed, so a closed button keeps its size.
 */
const look = styles({
  row: {
    height: SLOT_ROW_HEIGHT,
    padding: `0 ${space.edge}px`,
    ...inRow,
    gap: space.edge,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  slot: { flex: 1, fontSize: f48, color: ink.main },
  button: {
    padding: "4px 16px",
    border: `1px solid ${ink.red}`,
    borderRadius: 16,
    fontSize: f44,
    color: ink.red,
  },
  closed: { color: ink.note },
  shut: { borderColor: "transparent", background: ground.page },
});
