/*
 * Shows a dealer's home and series as two pages, one visible at a time, above a bar whose third
 * tab opens a screen of its own.
 */
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { BottomTabs } from "@components/tabs/BottomTabs";
import { ground, openScene } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { useState } from "react";
import { DealerTab, dealerTabs } from "./AgencyBottomBarReact";
import AgencyCarListContainer from "./cars/AgencyCarListContainer";
import { givenOrSample } from "./dealerRecord";
import AgencyDetailContainer from "./home/AgencyDetailContainer";

/**
 * Titles and order come from dealerTabs, so the numbers of DealerTab fit these tabs too.
 */
const tabs = dealerTabs.map(({ title }) => ({
  title,
  icon: dealerIcons.car,
  markedIcon: dealerIcons.carMarked,
}));

/** For developers: one dealer's pages as the tabs of one screen. */
export default function AgencyLauncherContainer({ agencyInfo }: { agencyInfo?: AgencyInfo }) {
  // Worked out on the first render and then kept: a later change of agencyInfo isn't taken up, and
  // both pages get the same dealer.
  const [dealer] = useState(() => givenOrSample(agencyInfo));
  const [selected, setSelected] = useState<number>(DealerTab.home);
  // Holds the series page back until its tab is first pressed; from then on the page stays
  // mounted. Without this it would start its load unseen.
  const [modelsSeen, setModelsSeen] = useState(false);

  // Maintenance leaves `selected` alone, so the former tab is still marked on return.
  function press(tab: number) {
    if (tab === DealerTab.maintenance) openScene("NSelfMainTainPage");
    else setSelected(tab);
    if (tab === DealerTab.models) setModelsSeen(true);
  }

  // Pages are hidden by `display`, not unmounted, so they keep their data and state while the
  // other is shown.
  return (
    <>
      <Box style={selected === DealerTab.home ? look.page : look.hidden}>
        <AgencyDetailContainer agencyInfo={dealer} />
      </Box>
      <Box style={selected === DealerTab.models ? look.page : look.hidden}>
        {modelsSeen && <AgencyCarListContainer agencyInfo={dealer} />}
      </Box>
      <BottomTabs
        tabs={tabs}
        index={selected}
        tabStyle={look.tab}
        markedStyle={look.marked}
        onPress={press}
      />
    </>
  );
}

/**
 * `minHeight: 0` lets a page shrink below the height of its content, so a long one needn't push
 * the tabs off the screen.
 */
const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.card },
  hidden: { display: "none" },
  tab: { minHeight: 50, flexDirection: "column", gap: 0, color: "black", background: "#eee" },
  marked: { color: "#166AF6" },
});
