/*
 * The tab bar at the foot of a brand's pages, built from a short list of tabs. The first tab
 * stands for the pages themselves and has no action; the other two open the dealers and the
 * maintenance scene chosen by the caller.
 */
import { carIcons } from "@assets/buyItNow";
import { catalogueIcons } from "@assets/qijiandian";
import { PHONE_BAR } from "@components/buttons/MainButton";
import { ground, type Id, ink, openScene, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface BrandTabBarProps {
  /**
   * Needed for the dealers only; the maintenance scene is opened without it.
   */
  brandId: Id;
  /** Where "快速保养" leads. */
  maintenance: "BeforeMainterance" | "NSelfMainTainPage";
}

/** The foot of a brand's pages. They are its home; the other tabs lead away. */
export function BrandTabBar({ brandId, maintenance }: BrandTabBarProps) {
  // A tab without `open` is the current one: this alone makes it checked, red and without an
  // action. Giving the first tab an `open` would take its mark away.
  const tabs = [
    { title: "首页", icon: catalogueIcons.home },
    {
      title: "经销商",
      icon: carIcons.dealer,
      open: () => openScene("AgencyListContainer", { index: 1, brandId }),
    },
    { title: "快速保养", icon: catalogueIcons.maintenance, open: () => openScene(maintenance) },
  ];
  // The title serves as key, so no two tabs may share one.
  return (
    <Box style={look.bar} role="tablist">
      {tabs.map(({ title, icon, open }) => (
        <Touch key={title} style={[look.tab, !open && look.shown]} role="tab" checked={!open} onPress={open}>
          <Icon source={icon} size={22} color={open ? ink.second : ink.red} />
          <Text style={look.title}>{title}</Text>
        </Touch>
      ))}
    </Box>
  );
}

const look = styles({
  bar: {
    flexDirection: "row",
    paddingBottom: PHONE_BAR,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.inset,
  },
  tab: { flex: 1, height: 50, alignItems: "center", justifyContent: "center", gap: 2, color: ink.second },
  shown: { color: ink.red, background: ground.card },
  title: { fontSize: 11, lineHeight: 14 },
});
