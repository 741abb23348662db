import { TabStrip } from "@components/tabs/TabStrip";
import { ground } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { type ReactNode, useRef, useState } from "react";

interface ModelPageScrollViewProps {
  /** What stands above the tabs. */
  children: ReactNode;
  titles: readonly string[];
  body: (shown: number) => ReactNode;
}

/** One scrolling page whose tabs stay under the title bar once they have come up to it. */
export function ModelPageScrollView({ children, titles, body }: ModelPageScrollViewProps) {
  const [shown, setShown] = useState(0);
  const page = useRef<Scroll>(null);
  const upper = useRef<HTMLDivElement>(null);

  const backToTabs = () => {
    const tabsTop = upper.current?.offsetHeight ?? 0;
    if (page.current && page.current.place.offset > tabsTop) page.current.scrollTo(tabsTop, false);
  };
  const select = (index: number) => {
    setShown(index);
    backToTabs();
  };
  return (
    <Scroll ref={page} style={look.page}>
      <Box ref={upper}>{children}</Box>
      <Box style={look.tabs}>
        <TabStrip large titles={titles} chosen={shown} onChoose={select} onChooseAgain={backToTabs} />
      </Box>
      {body(shown)}
    </Scroll>
  );
}

const look = styles({
  // The tabs lie over what scrolls under them, not over the sheets of the page.
  page: { background: ground.card, overflowAnchor: "none", isolation: "isolate" },
  // At 0, rounding leaves a seam above them through which the page shows.
  tabs: { position: "sticky", top: -1, zIndex: 1 },
});
