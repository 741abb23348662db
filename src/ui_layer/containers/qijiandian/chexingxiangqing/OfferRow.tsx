/*
 * Draws one tappable row for an offer: a coloured label with an optional icon, grey words, an
 * optional price and an arrow. The caller supplies the content and what a tap does; the row holds
 * no state.
 */
import { RowArrow } from "@components/rows/RowArrow";
import { f40, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface OfferRowProps {
  label: string;
  /**
   * Without it the label holds only its text.
   */
  icon?: string | undefined;
  /**
   * Names the entry of `look` that colours the label, so a new tone needs a style of the same
   * name.
   */
  tone?: "red" | "orange";
  /** Before the arrow. */
  price?: ReactNode;
  /**
   * Listed after the row's own style.
   */
  style?: Style;
  onPress: () => void;
  /** The grey words in the middle. */
  children: ReactNode;
}

/** One way to buy the shown car. */
export const OfferRow = ({ label, icon, tone = "red", price, style, onPress, children }: OfferRowProps) => (
  <Touch style={[look.row, style]} feedback="underlay" onPress={onPress}>
    <Box style={[look.label, look[tone]]}>
      {icon && <Icon source={icon} size={12} color={ink.onColour} />}
      <Text style={look.labelText}>{label}</Text>
    </Box>
    <Text style={look.words}>{children}</Text>
    {price}
    <RowArrow size={14} />
  </Touch>
);

/**
 * The row is at least 44 high: where scale(150) gives 40, it still takes 44. `words` takes the
 * free width, which pushes price and arrow to the far end.
 */
const look = styles({
  row: {
    minHeight: Math.max(44, scale(150)),
    marginTop: 1,
    padding: `0 ${space.block}px 0 ${space.edge}px`,
    ...inRow,
    gap: 3,
    background: ground.card,
  },
  label: {
    minWidth: scale(240),
    minHeight: 18,
    marginRight: 4,
    padding: "0 4px",
    ...inRow,
    justifyContent: "center",
    gap: 2,
    borderRadius: "9px 2px 9px 2px",
  },
  red: { background: ground.red },
  orange: { background: ground.orange },
  labelText: { fontSize: 11, fontWeight: 600, whiteSpace: "nowrap", color: ink.onColour },
  words: { flex: 1, fontSize: f40, fontVariantNumeric: "tabular-nums", color: ink.second },
});
