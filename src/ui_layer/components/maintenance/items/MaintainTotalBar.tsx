/*
 * Draws the bar with the total, a badge for the price details and the button that leads to the
 * time slots. An error text takes the place of the totals and removes the badge, but the button
 * stays and reports its tap as before. The bar decides nothing about whether a booking is
 * possible; that is left to the caller's onSelectTime.
 */
import { maintenanceIcons } from "@assets/maintenance";
import { MainButton } from "@components/buttons/MainButton";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { centsOf, f36, f44, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { MaintenancePriceSummary } from "./options";

/**
 * Partial, because the bar is also drawn while there are no prices; the total then reads 0.00.
 */
interface MaintainTotalBarProps extends Partial<MaintenancePriceSummary> {
  /** Stands in place of the totals. */
  errorText?: string | undefined;
  onPressSavePop: () => void;
  onSelectTime: () => void;
}

export function MaintainTotalBar({
  errorText,
  onPressSavePop,
  onSelectTime,
  ...prices
}: MaintainTotalBarProps) {
  // The badge is a child of the bar itself, not of the left box, since its absolute position is
  // measured from the bar.
  return (
    <Box style={look.bar}>
      <Box role="status" style={look.left}>
        {errorText ? <Text style={look.error}>{errorText}</Text> : <Totals {...prices} />}
      </Box>
      {!errorText && (
        <Touch style={look.badge} hitSlop={8} onPress={onPressSavePop}>
          <Icon source={maintenanceIcons.saving} size={13} color={ink.main} />
          <Text style={look.badgeText}>费用明细</Text>
        </Touch>
      )}
      <MainButton text="选时段" pinned style={look.button} onPress={onSelectTime} />
    </Box>
  );
}

/**
 * The original price and the saving come together or not at all, depending on a discount above
 * zero. With 542.00 before and 386.00 now, the line tells of 156.00 saved; without a discount the
 * total stands alone.
 */
const Totals = ({ totalPrice = 0, originalPrice, totalDiscountPrice }: Partial<MaintenancePriceSummary>) => (
  <>
    <Box>
      <Text style={look.note}>总计:</Text>
      <PriceText yuan={totalPrice} sign={SPACED} p={56} w="b" small />
    </Box>
    {centsOf(totalDiscountPrice) > 0 && (
      <Box style={look.saving}>
        <Text lines={1} style={look.note}>
          原价: <PriceText yuan={originalPrice ?? 0} p={36} line />
        </Text>
        <Text lines={1} style={look.note}>
          为您节省:
          <PriceText yuan={totalDiscountPrice} p={36} />
        </Text>
      </Box>
    )}
  </>
);

/**
 * The badge's bottom edge lies 2px below the top of the bar, so it sits on the bar and overlaps
 * the border. The left box adds the phone's bottom inset to its padding, to keep the totals above
 * the system's own bar.
 */
const look = styles({
  bar: { position: "relative", flexDirection: "row", background: ground.card },
  left: {
    flex: 1,
    padding: `0 ${space.near}px ${phoneBars.bottom} ${space.edge}px`,
    ...inRow,
    gap: space.block,
    borderTop: `1px solid ${stroke.divider}`,
  },
  error: { flex: 1, fontSize: f44, color: ink.second, textAlign: "center" },
  note: { fontSize: f36, color: ink.second },
  saving: { flex: 1, paddingLeft: space.block, borderLeft: `1px solid ${stroke.divider}` },
  badge: {
    position: "absolute",
    left: space.block,
    bottom: "calc(100% - 2px)",
    padding: "3px 8px",
    ...inRow,
    gap: 2,
    borderRadius: "10px 10px 10px 2px",
    background: ground.amber,
  },
  badgeText: { fontSize: f36, color: ink.main },
  button: { minWidth: scale(360) },
});
