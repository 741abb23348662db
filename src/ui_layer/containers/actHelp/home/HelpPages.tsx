/*
 * Lays both pages over each other in one frame and slides them sideways by style alone. Both stay
 * mounted, so the hidden page keeps its state and its refs; the caller owns the selected index.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { givenText } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { ActHelpTabBar } from "./ActHelpTabBar";

/**
 * The order is fixed by the layout below: index 0 leaves to the left, index 1 to the right.
 */
const TABS = [{ text: "今日0元领" }, { text: "我的领取" }];

interface HelpPagesProps {
  title: string | undefined;
  rightButton?: ReactNode;
  tabsIcons?: readonly string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  goods: ReactNode;
  tasks: ReactNode;
  /** What opens above the pages. */
  children?: ReactNode;
}

/** The campaign's two pages between title and tabs. Only the tabs turn them. */
export function HelpPages({
  title,
  rightButton,
  tabsIcons,
  selectedIndex,
  onSelect,
  ...pages
}: HelpPagesProps) {
  return (
    <TitledPage title={givenText(title) ?? "大牌好物助力0元领"} rightButton={rightButton}>
      <Box style={look.frame}>
        <Box style={[look.page, selectedIndex !== 0 && look.before]}>{pages.goods}</Box>
        <Box style={[look.page, selectedIndex !== 1 && look.after]}>{pages.tasks}</Box>
      </Box>
      <ActHelpTabBar
        tabs={TABS}
        tabsIcons={tabsIcons}
        tabsSelectIndex={selectedIndex}
        onClickTabs={onSelect}
      />
      {pages.children}
    </TitledPage>
  );
}

/**
 * Paint containment clips the page that is moved aside and makes the frame the box its absolute
 * pages fill. Visibility is part of the transition, so a leaving page stays visible while it
 * slides and cannot take focus afterwards.
 */
const look = styles({
  frame: { flex: 1, contain: "paint" },
  page: { position: "absolute", inset: 0, transition: "transform .25s, visibility .25s" },
  before: { transform: "translateX(-100%)", visibility: "hidden" },
  after: { transform: "translateX(100%)", visibility: "hidden" },
});
