/*
 * Draws the title bar with the two tabs in the middle and, on the self-service road, the city
 * button at the right. It keeps no state: a tap only calls onRoad or onCity, and the tabs change
 * when the owner passes another road.
 */
import { icons } from "@assets/icons";
import { TitleBar } from "@components/bars/TitleBar";
import { CityButton, NIGHT } from "@components/maintenance/NightBar";
import { HelperUtils, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Heading } from "@platform/view/Heading";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useEffect } from "react";

/**
 * Each road has the text of its tab and the number reported for it. Road is taken from these keys,
 * so a key added here also becomes a valid road.
 */
const TABS = {
  self: { text: "自助保养", statistic: 271 },
  card: { text: "vu年/次卡", statistic: 272 },
};
export type Road = keyof typeof TABS;

interface MaintainCenterTabBarProps {
  road: Road;
  /** Of the self-service page. */
  cityName: string;
  onRoad: (road: Road) => void;
  onCity: () => void;
}

export function MaintainCenterTabBar({ road, cityName, onRoad, onCity }: MaintainCenterTabBarProps) {
  useEffect(() => HelperUtils.uploadAction(TABS[road].statistic));
  // own is the road the tab stands for and road the open one; where they are equal, the tab is
  // checked and its text bold.
  const tab = (own: Road) => (
    <Touch role="tab" checked={own === road} style={look.tab} onPress={() => onRoad(own)}>
      <Text style={[look.text, own === road && look.chosen]}>{TABS[own].text}</Text>
    </Touch>
  );
  const tabs = (
    <Heading style={look.title}>
      <Box role="tablist" style={look.tabs}>
        {tab("self")}
        <Box style={look.divider} />
        {tab("card")}
      </Box>
    </Heading>
  );
  // On the card road this is false, which draws nothing at the right.
  const city = road === "self" && <CityButton name={cityName} icon={icons.down} onPress={onCity} />;
  return (
    <Box style={look.ground}>
      <TitleBar bgTransparent noLine titleView={tabs} rightButton={city} />
    </Box>
  );
}

const look = styles({
  ground: { background: NIGHT },
  title: { flex: 1, alignItems: "center" },
  tabs: { ...inRow, gap: scale(40) },
  tab: { height: 40, justifyContent: "center" },
  text: { fontSize: scale(54), whiteSpace: "nowrap", color: "#b3b7be" },
  chosen: { fontWeight: "bold", color: ink.onColour },
  divider: { width: 1, height: scale(44), background: "#5a616b" },
});
