/*
 * Draws a row of equally wide tabs that scrolls sideways, with an optional count on each and a
 * line beneath the active one. The active tab and the finger's position come from the owner, and a
 * tap only reports its index through goToPage. Tab positions are computed from one fixed step, not
 * measured, so the scrolling, the line and the styles must all use the same constants.
 */
import { f48, ink, scale, space, stroke, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useEffect, useRef } from "react";

interface TabLabel {
  label: string;
  badge?: number;
  badgeColor?: string;
}

interface BadgeScrollTabBarProps {
  tabs: readonly TabLabel[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** Where a finger holds the pages: 0.5 is halfway to the second. */
  scrollValue?: number | undefined;
  underlineColor?: string;
  activeTextColor?: string;
  inactiveTextColor?: string;
}

export const TAB_BAR_HEIGHT = Math.max(44, scale(130));
const TAB_WIDTH = scale(220);
/**
 * From the start of one tab to the start of the next; the tab's right margin is derived from it.
 */
const TAB_STEP = TAB_WIDTH + scale(70);
/** So much of the neighbour shows beside a tab that was scrolled into view. */
const PEEK = 50;

/**
 * Scrolls no further than needed, and not at all when the tab is wholly visible. Say tabs are 80
 * wide with a step of 105 in a strip of 300: tab 3 starts at 315 and needs an offset of 95, so
 * from 0 the strip goes to 165, or to 115 if it is the last. Back to tab 1, which starts at 105,
 * it goes to 55.
 */
function bringIntoView(strip: Scroll, tab: number, isLast: boolean) {
  const { offset, length } = strip.place;
  const start = tab * TAB_STEP;
  const beyond = start + TAB_WIDTH - length;
  if (beyond > offset) strip.scrollTo(beyond + 20 + (isLast ? 0 : PEEK), true);
  else if (start < offset) strip.scrollTo(Math.max(0, start - PEEK), true);
}

/** Tabs from the left, each with room for a count, over a line that follows the pages. */
export function BadgeScrollTabBar(props: BadgeScrollTabBarProps) {
  const { tabs, activeTab, goToPage, scrollValue, underlineColor = "navy" } = props;
  const { activeTextColor = themeColor, inactiveTextColor = ink.main } = props;
  const strip = useRef<Scroll>(null);
  // Runs after drawing, when the strip exists, and again when the active tab or the number of tabs
  // changes.
  useEffect(() => {
    if (strip.current) bringIntoView(strip.current, activeTab, activeTab === tabs.length - 1);
  }, [activeTab, tabs.length]);

  // A held position wins over the active tab, and 0 counts as one. With a step of 105, a value of
  // 0.5 puts the line at 52.5. The transition is left out meanwhile, so the line keeps up with the
  // finger.
  const line = {
    background: underlineColor,
    transform: `translateX(${(scrollValue ?? activeTab) * TAB_STEP}px)`,
  };
  // Labels serve as keys and must differ from each other. A count of 0 or none draws no badge.
  return (
    <Box style={look.bar} role="tablist">
      <Scroll ref={strip} horizontal>
        {tabs.map(({ label, badge = 0, badgeColor = activeTextColor }, index) => (
          <Touch
            key={label}
            role="tab"
            feedback="none"
            checked={index === activeTab}
            style={look.tab}
            onPress={() => goToPage(index)}
          >
            <Text style={[look.label, { color: index === activeTab ? activeTextColor : inactiveTextColor }]}>
              {label}
            </Text>
            {badge > 0 && <Text style={[look.badge, { background: badgeColor }]}>{badge}</Text>}
          </Touch>
        ))}
        <Box style={[look.line, scrollValue === undefined && look.sliding, line]} />
      </Scroll>
    </Box>
  );
}

const look = styles({
  bar: { padding: `0 ${space.edge}px`, borderBottom: `1px solid ${stroke.divider}` },
  tab: {
    width: TAB_WIDTH,
    height: TAB_BAR_HEIGHT,
    marginRight: TAB_STEP - TAB_WIDTH,
    ...inRow,
    justifyContent: "center",
  },
  label: { fontSize: f48, whiteSpace: "nowrap" },
  badge: {
    minWidth: 17,
    borderRadius: 4.5,
    fontSize: 11,
    fontWeight: "bold",
    textAlign: "center",
    color: ink.onColour,
  },
  line: { position: "absolute", left: 0, bottom: 0, width: TAB_WIDTH, height: 1 },
  sliding: { transition: "transform .25s" },
});
