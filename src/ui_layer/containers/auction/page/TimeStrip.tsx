/*
 * Picks the countdown that fits the lot and draws it above the foot bar. The status decides which
 * seconds are used, and whether their end calls `onEnd`, through which LiveAuction reloads the
 * lot.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import { f40, ground, ink, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { TimeLeft } from "../parts";
import { type Lot, mayClaim } from "./lot";

function countOf(lot: Lot): { label?: string; seconds?: number | undefined; changesLot?: true } {
  const { status, dissurplusSec, surplusSec, endDate } = lot.detail;
  // A zero status counts as not yet started, and so does NaN, which askForLot gets from a status
  // that is no number.
  if (!status) return { label: "距开始", seconds: dissurplusSec, changesLot: true };
  if (status === AuctionStatus.Starting) return { label: "距结束", seconds: surplusSec, changesLot: true };
  // The end of the winner's time does not set `changesLot`, so it triggers no reload. Anyone else
  // gets an empty answer.
  return mayClaim(lot) ? { label: "剩余操作时间", seconds: endDate } : {};
}

/** The time until the start, until the end, or that the winner has left. */
export function TimeStrip({ lot, onEnd }: { lot: Lot; onEnd: () => void }) {
  const { label, seconds, changesLot } = countOf(lot);
  // Missing or zero seconds draw no strip, which also keeps an undefined label off the screen.
  if (!seconds) return null;
  return (
    <Box style={look.strip}>
      <Text style={look.label}>{`${label}：`}</Text>
      <TimeLeft
        seconds={seconds}
        asOf={lot.asOf}
        onEnd={changesLot && onEnd}
        boxStyle={Boolean(lot.detail.status) && look.urgent}
      />
    </Box>
  );
}

const look = styles({
  strip: {
    minHeight: Math.max(scale(80), 28),
    ...inRow,
    justifyContent: "center",
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.page,
  },
  label: { fontSize: f40, color: ink.main },
  urgent: { background: ground.red },
});
