import { dealerIcons } from "@assets/dealer";
import { BottomTabs } from "@components/tabs/BottomTabs";
import { ground, type Id, ink, openScene } from "@globals";
import { styles } from "@platform/view/styles";

interface BrandTabBarProps {
  brandId: Id;
  /** The place of the marked tab. */
  index?: number;
  /** The brand's own pages are its home, and need none. */
  onHome?: () => void;
  /** Where "快速保养" leads. */
  maintenance?: "BeforeMainterance" | "NSelfMainTainPage";
}

/** The foot of a brand's pages, and of the list of its dealers. */
export function BrandTabBar({ brandId, index = 0, onHome, maintenance }: BrandTabBarProps) {
  const openDealers = () => openScene("AgencyListContainer", { index: 1, brandId });
  const tabs = [
    { title: "首页", icon: dealerIcons.home, open: onHome },
    { title: "经销商", icon: dealerIcons.dealer, open: openDealers },
    {
      title: "快速保养",
      icon: dealerIcons.maintenance,
      open: () => openScene(maintenance ?? "BeforeMainterance"),
    },
  ];
  return (
    <BottomTabs
      tabs={tabs}
      index={index}
      tabStyle={look.tab}
      markedStyle={look.marked}
      onPress={(place) => tabs[place]?.open?.()}
    />
  );
}

const look = styles({
  tab: { background: ground.inset },
  marked: { color: ink.red, background: ground.card },
});
