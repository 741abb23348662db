/*
 * Draws the head of the flash sale list: the period tabs, the line with the countdown, and the
 * banners. These components keep no state of their own. The selected period, the time status and
 * the banners come in as props, and a tab tap or the end of the countdown goes back to the parent
 * through a callback. A banner tap is handled here, by jumping to the banner's target.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { icons } from "@assets/icons";
import { BannerPager } from "@components/pictures/BannerPager";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { f36, f44, f48, ground, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { clockText } from "../saleParts";
import type { SaleBanner } from "./requests";
import { type FlashSalePeriod, FlashSalePeriods, type TimeStatus } from "./timeStatus";

interface TabsProps {
  selected: FlashSalePeriod;
  onSelect: (period: FlashSalePeriod) => void;
}

/**
 * The selected tab is found by identity, so `selected` must be an element of `FlashSalePeriods`;
 * an equal copy would light no tab.
 */
export const FlashSalePeriodTabs = ({ selected, onSelect }: TabsProps) => (
  <Box role="tablist" style={look.tabs}>
    {FlashSalePeriods.map((period) => (
      <Touch
        key={period.time}
        role="tab"
        checked={period === selected}
        style={[look.tab, period === selected && look.selected]}
        onPress={() => onSelect(period)}
      >
        <Text style={look.time}>{period.time}</Text>
        <Text style={look.title}>{period.title}</Text>
      </Touch>
    ))}
  </Box>
);

/**
 * `seconds` holds milliseconds, hence the division: 90000 starts the timer at 90. At 0, as for a
 * sale that is over, no timer is mounted and the tip stands alone.
 */
export const CountdownStrip = ({ timeStatus, onEnd }: { timeStatus: TimeStatus; onEnd: () => void }) => (
  <Box style={look.strip}>
    <Icon source={icons.clock} size={16} color={ink.red} />
    <Text style={look.tip}>{timeStatus.timeTipInfo}</Text>
    {timeStatus.seconds > 0 && (
      <CountdownTimer
        seconds={timeStatus.seconds / 1000}
        onInteral={(left) => <Text style={look.left}> {clockText(left)}</Text>}
        onTimeEnd={onEnd}
      />
    )}
  </Box>
);

export function SaleBanners({ banners = [] }: { banners: readonly SaleBanner[] | undefined }) {
  // A banner without a jump stays visible, but tapping it does nothing.
  const follow = (place: number) => banners[place]?.jump && jumpTo(banners[place].jump);
  // Paging needs at least two banners. A single one is drawn as a plain picture, and an empty list
  // leaves no gap.
  if (banners.length > 1)
    return <BannerPager imgSet={banners} imageKey="image" pageStyle={look.banner} onPress={follow} />;
  return banners[0] ? (
    <Touch label="活动" onPress={() => follow(0)}>
      <Picture source={banners[0].image} style={look.banner} />
    </Touch>
  ) : null;
}

/**
 * `Math.max` keeps a tab at least 48 high where the scaled 170 would come out smaller.
 */
const look = styles({
  tabs: { flexDirection: "row" },
  tab: {
    flex: 1,
    minHeight: Math.max(scale(170), 48),
    ...centred,
    color: "#999999",
    background: "#2a3846",
  },
  selected: { color: ink.onColour, background: ground.red },
  time: { fontSize: scale(62), lineHeight: "1.25", fontWeight: "bold" },
  title: { fontSize: f36 },
  strip: { minHeight: 38, ...inRow, justifyContent: "center", gap: 5 },
  tip: { fontSize: f44, color: ink.main },
  left: { fontSize: f48, fontWeight: "bold", fontVariantNumeric: "tabular-nums", color: ink.red },
  banner: { width: "100%", height: scale(280) },
});
