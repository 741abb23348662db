/*
 * Draws one tab for each title, with a coloured title and a small bar under the selected one. The
 * component holds no selection: a tap goes to buttonAction with the tab's place, and the parent
 * answers by passing a new selected.
 */
import { borderColor, f48, globalstyles, scale, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface ScrollTabBarProps {
  /**
   * Titles serve as React keys and have to differ from one another.
   */
  titles: readonly string[];
  selected: number;
  /** Hears the place of the tapped title. */
  buttonAction: (index: number) => void;
}

/** The two ways to sign in. */
export function ScrollTabBar({ titles, selected, buttonAction }: ScrollTabBarProps) {
  return (
    <Box style={look.bar} role="tablist">
      {titles.map((title, index) => (
        <Touch
          key={title}
          role="tab"
          feedback="none"
          checked={index === selected}
          style={[look.tab, index > 0 && look.divided]}
          onPress={() => buttonAction(index)}
        >
          <Text style={[look.title, index === selected && look.red]}>{title}</Text>
          {index === selected && <Box style={look.pointer} />}
        </Touch>
      ))}
    </Box>
  );
}

const { h170, fColorNormal } = globalstyles;
/**
 * The divider is a background image because a border would run the full height of the tab. It is
 * one hairline wide, 40% high and centred on the left edge, and only tabs after the first get it,
 * so two tabs have a single line between them.
 */
const look = styles({
  bar: { height: h170, flexDirection: "row", borderBottom: `${hairline}px solid ${borderColor}` },
  tab: { flex: 1, ...centred },
  divided: {
    // Shorter than the bar.
    backgroundImage: `linear-gradient(${borderColor}, ${borderColor})`,
    backgroundSize: `${hairline}px 40%`,
    backgroundPosition: "left center",
    backgroundRepeat: "no-repeat",
  },
  title: { fontSize: f48, color: fColorNormal },
  red: { color: themeColor },
  pointer: {
    position: "absolute",
    bottom: 0,
    width: scale(100),
    height: 3,
    borderRadius: 3,
    backgroundColor: themeColor,
  },
});
