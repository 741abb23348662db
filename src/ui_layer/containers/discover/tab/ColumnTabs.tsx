/*
 * Draws the strip of tabs above the discover columns. The parent owns the choice: a tap merely
 * reports its index through onChoose, and the mark moves when a new chosen comes back.
 */
import type { ArticleColumn } from "@app/services/discover/ArticleApi";
import { borderColor, f50, ink, scale, space } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useEffect, useRef } from "react";

interface ColumnTabsProps {
  columns: readonly ArticleColumn[];
  chosen: number;
  onChoose: (index: number) => void;
}

/** So many tabs share the width; more are as wide as their names, and scroll. */
const FEW = 4;
/** So many tabs before the chosen one stay in view. */
const BEFORE = 2;

export function ColumnTabs({ columns, chosen, onChoose }: ColumnTabsProps) {
  // Stays null while there is one column, as no Scroll is drawn then.
  const strip = useRef<Scroll>(null);
  // With tab 5 chosen the strip scrolls to child 3; tabs 0 and 1 are held at child 0. The effect
  // stands before the early return because hooks must run in the same order at each render.
  useEffect(() => strip.current?.scrollToChild(Math.max(chosen - BEFORE, 0)), [chosen]);
  // A single column leaves nothing to choose, so a thin line takes the place of the tabs.
  if (columns.length === 1) return <Box style={look.line} />;
  // Four tabs still share the width evenly by flex 1; with five, each takes its own width and the
  // strip gets lines above and below.
  const few = columns.length <= FEW;
  return (
    <Box role="tablist" style={!few && look.ruled}>
      <Scroll ref={strip} horizontal contentStyle={few ? look.shared : look.running}>
        {columns.map(({ id, name }, index) => (
          <Touch
            key={id}
            role="tab"
            feedback="none"
            checked={index === chosen}
            style={[look.tab, few ? look.even : look.own]}
            onPress={() => onChoose(index)}
          >
            <Text style={[look.name, index === chosen && look.chosen]}>{name}</Text>
          </Touch>
        ))}
      </Scroll>
    </Box>
  );
}

const look = styles({
  line: { height: 1, background: borderColor },
  ruled: { borderBlock: `${hairline}px solid ${borderColor}` },
  shared: { padding: `0 ${space.edge}px` },
  running: { paddingRight: space.block },
  tab: { minHeight: Math.max(scale(130), 44), ...centred },
  even: { flex: 1 },
  own: { minWidth: 44, padding: `0 ${scale(20)}px 0 ${space.edge}px` },
  name: { fontSize: f50, color: ink.main, whiteSpace: "nowrap" },
  chosen: { fontWeight: "bold", color: "#FC0F0F" },
});
