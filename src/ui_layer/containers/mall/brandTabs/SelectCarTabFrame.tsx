/*
 * Lays a tab bar over a pager of two pages, with a link to the car finder beside the tabs. The
 * pager decides which page is shown: a tap on a tab only asks it to go there, and its `onPage`
 * then sets the index from which the marked tab and the height of the box are taken. While the
 * pages move, `onMove` feeds the bar its scroll value.
 */
import { icons } from "@assets/icons";
import { borderColor, f44, ground, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Pager } from "@platform/view/Pager";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useRef, useState } from "react";
import { BadgeScrollTabBar, TAB_BAR_HEIGHT } from "./BadgeScrollTabBar";

interface SelectCarTabFrameProps {
  underlineColor: string;
  /** Of the two pages. */
  heights: readonly [number, number];
  children: readonly [brands: ReactNode, conditions: ReactNode];
}

/**
 * The order is shared: index 0 is the brands and 1 the conditions in `TABS`, in `heights` and in
 * `children`, so a change to one has to be made in all three.
 */
const TABS = [{ label: "热门品牌" }, { label: "条件选车" }];

/** Brands and conditions under two tabs, with the way to the car finder beside them. */
export function SelectCarTabFrame({ underlineColor, heights, children }: SelectCarTabFrameProps) {
  const pager = useRef<Pager>(null);
  const [shown, setShown] = useState(0);
  // Undefined until the pager first reports a move.
  const [held, setHeld] = useState<number>();
  return (
    <Box style={look.block}>
      <BadgeScrollTabBar
        tabs={TABS}
        activeTab={shown}
        scrollValue={held}
        underlineColor={underlineColor}
        goToPage={(index) => pager.current?.goToPage(index)}
      />
      <Touch style={look.link} onPress={() => openScene("SelectCarCenter", {})}>
        <Box style={look.divider} />
        <Text style={look.linkText}>选车中心</Text>
        <Icon source={icons.next} size={14} color={ink.second} />
      </Touch>
      <Box style={[look.pages, { height: heights[shown] }]}>
        <Pager ref={pager} onPage={setShown} onMove={setHeld}>
          {children}
        </Pager>
      </Box>
    </Box>
  );
}

const look = styles({
  block: { background: ground.card },
  link: {
    position: "absolute",
    top: 0,
    right: scale(44),
    height: TAB_BAR_HEIGHT,
    ...inRow,
  },
  divider: { width: 1, height: 14, marginRight: scale(50), background: borderColor },
  linkText: { fontSize: f44, color: ink.second },
  pages: { transition: "height .25s" },
});
