import { f44, ground, ink, phoneBars, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

export interface BottomTab {
  title: string;
  icon: string;
  markedIcon?: string;
}

interface BottomTabsProps {
  tabs: readonly BottomTab[];
  /** The place of the marked tab. A tap doesn't move the mark. */
  index: number;
  /** Laid over the look of each tab, and of the marked one: their `color` is that of icon and title. */
  tabStyle?: Style;
  markedStyle?: Style;
  onPress?: ((index: number) => void) | undefined;
}

/** The bar along the lower edge of a brand's and of a dealer's screens. */
export const BottomTabs = ({
  tabs,
  index,
  tabStyle,
  markedStyle = look.marked,
  onPress,
}: BottomTabsProps) => (
  <Box style={look.bar} role="tablist">
    {tabs.map(({ title, icon, markedIcon = icon }, place) => (
      <Touch
        key={title}
        role="tab"
        checked={place === index}
        style={[look.tab, tabStyle, place === index && markedStyle]}
        onPress={() => onPress?.(place)}
      >
        <Icon source={place === index ? markedIcon : icon} size={18} />
        <Text style={look.title}>{title}</Text>
      </Touch>
    ))}
  </Box>
);

const look = styles({
  bar: { paddingBottom: phoneBars.bottom, flexDirection: "row", background: ground.card },
  tab: {
    flex: 1,
    minHeight: Math.max(44, scale(132)),
    ...inRow,
    justifyContent: "center",
    gap: 4,
    borderTop: `1px solid ${stroke.divider}`,
    color: ink.second,
  },
  marked: { color: ink.red },
  title: { fontSize: f44, color: "inherit" },
});
