/*
 * Fixes the tabs of a dealer's pages and draws them as a bar, for which each page gives its own
 * index and handles the presses itself.
 */
import { dealerIcons } from "@assets/dealer";
import { type BottomTab, BottomTabs } from "@components/tabs/BottomTabs";
import { ground, ink, scale, stroke } from "@globals";
import { styles } from "@platform/view/styles";

/**
 * Positions in dealerTabs, so both must keep the same order: models is 1 because 全部车型 stands
 * second.
 */
export const DealerTab = { home: 0, models: 1, maintenance: 2 } as const;

export const dealerTabs: readonly BottomTab[] = [
  { title: "首页", icon: dealerIcons.home, markedIcon: dealerIcons.homeMarked },
  { title: "全部车型", icon: dealerIcons.car, markedIcon: dealerIcons.carMarked },
  { title: "快速保养", icon: dealerIcons.maintenance },
];

interface AgencyBottomBarProps {
  /**
   * No selection is kept here: after a press the mark moves only if the owner passes another
   * index.
   */
  index?: number;
  onPress?: (index: number) => void;
}

/** The tabs of one dealer's pages. */
export const AgencyBottomBarReact = ({ index = DealerTab.home, onPress }: AgencyBottomBarProps) => (
  <BottomTabs
    tabs={dealerTabs}
    index={index}
    tabStyle={look.tab}
    markedStyle={look.marked}
    onPress={onPress}
  />
);

/**
 * A tab is at least 44 high, also where scale(150) comes out smaller.
 */
const look = styles({
  tab: {
    minHeight: Math.max(44, scale(150)),
    borderRight: `1px solid ${stroke.divider}`,
    color: ink.main,
    background: ground.inset,
  },
  marked: { color: "#f32e32", background: ground.card },
});
