/*
 * Draws equally wide tabs from a list of texts and keeps no selection of its own. A tap only
 * passes its index to onClickTabs; icon, colour and underline change when the parent hands back a
 * new tabsSelectIndex.
 */
import { giftIcon } from "@assets/actHelp";
import { f48, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CAMPAIGN_RED } from "../common";

interface ActHelpTabBarProps {
  /**
   * The text is also the React key, so no two tabs may share one.
   */
  tabs: readonly { text: string }[];
  /** Two for each tab: selected, then unselected. */
  tabsIcons?: readonly string[] | undefined;
  tabsSelectIndex: number;
  /** Hears a tap on the selected tab too. */
  onClickTabs: (index: number) => void;
}

export const ActHelpTabBar = ({ tabs, tabsIcons, tabsSelectIndex, onClickTabs }: ActHelpTabBarProps) => (
  <Box style={look.bar} role="tablist">
    {tabs.map(({ text }, index) => {
      const selected = index === tabsSelectIndex;
      // Tab 1 reads entry 2 when selected and 3 when not. Without an entry the gift icon stands
      // in, and it keeps the secondary colour even when selected, because the red needs both a
      // selection and an icon of the tab's own.
      const icon = tabsIcons?.[2 * index + (selected ? 0 : 1)];
      return (
        <Touch key={text} role="tab" checked={selected} style={look.tab} onPress={() => onClickTabs(index)}>
          <Icon source={icon ?? giftIcon} size={22} color={selected && icon ? CAMPAIGN_RED : ink.second} />
          <Text style={look.text}>{text}</Text>
          {selected && <Box style={look.indicator} />}
        </Touch>
      );
    })}
  </Box>
);

const look = styles({
  bar: {
    flexDirection: "row",
    paddingBottom: phoneBars.bottom,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  tab: {
    flex: 1,
    height: scale(195),
    ...inRow,
    justifyContent: "center",
    gap: space.near,
  },
  text: { fontSize: f48, fontWeight: 500, color: ink.main },
  indicator: {
    position: "absolute",
    left: "25%",
    right: "25%",
    bottom: 0,
    height: 3,
    background: CAMPAIGN_RED,
  },
});
