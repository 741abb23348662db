/*
 * Draws a row of four cells, each with a figure, a label and a page that a tap opens. The summary
 * and the visits are first turned into figures, and for a guest the row then puts a dash in place
 * of each.
 */
import type { UserCentreSummary } from "@app/services/user/summary";
import { f40, HelperUtils, ink, lightLine, scale, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { targets } from "../centre/targets";

interface CountersProps {
  summary: UserCentreSummary;
  /** The service has answered. */
  known: boolean;
  visits: number;
}

/**
 * The figures from the summary read -- until the service has answered, while visits does not wait
 * for it. Favourites add up two counts, a missing one being 0, so 3 and none give 3.
 */
const counters = ({ summary, known, visits }: CountersProps) => [
  { label: "优惠券", count: known ? summary.couponCount : "--", open: targets.coupons },
  { label: "vu币", count: known ? (summary.yunjuCoin ?? "-") : "--", open: targets.coins },
  {
    label: "收藏夹",
    count: known ? (summary.favoriteCount ?? 0) + (summary.favoriteContentCount ?? 0) : "--",
    open: targets.favourites,
  },
  { label: "浏览历史", count: visits, open: targets.history },
];

export const Counters = (counts: CountersProps) => (
  <Box style={look.row}>
    {counters(counts).map(({ label, count, open }) => (
      <Touch key={label} style={look.cell} onPress={open}>
        <Text style={look.count}>{HelperUtils.isLogin() ? count : "-"}</Text>
        <Text style={look.label}>{label}</Text>
      </Touch>
    ))}
  </Box>
);

/**
 * Four cells of 25% fill the row, so the width has to change with the number of counters.
 */
const look = styles({
  row: { flexDirection: "row", background: "#fff", borderBottom: `${hairline}px solid ${lightLine}` },
  cell: { width: "25%", height: scale(220), ...centred, gap: scale(10) },
  count: { fontSize: scale(58), fontWeight: "bold", lineHeight: scale(70), color: themeColor },
  label: { fontSize: f40, color: ink.note },
});
