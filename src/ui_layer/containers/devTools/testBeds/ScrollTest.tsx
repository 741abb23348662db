/*
 * Draws a horizontal row of three cards that snaps to screen-wide pages. A scroll event puts the
 * offset into the state, and the next drawing turns it into one scale for all the cards.
 */
import { deviceWidth } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useState } from "react";
import { common } from "../looks";
import { type Curve, valueAt } from "./curve";

const CARDS = ["Card 1", "Card 2", "Card 3"];
const SIDE = 200;
const MARGIN = 20;
/**
 * Size by scroll offset: double at the start, half after one screen's width. Halfway there it is 2
 * - 1.5 / 2 = 1.25.
 */
const SCALE: Curve = [
  [-deviceWidth, 1],
  [0, 2],
  [deviceWidth, 0.5],
];
/**
 * Left edges of the pages, where empty boxes give the scrolling its snap points. On a screen 375
 * wide, three cards of 240 with their margins take 720, so there are ceil(1.92) = 2 starts, at 0
 * and 375.
 */
const PAGE_STARTS = Array.from(
  { length: Math.ceil((CARDS.length * (SIDE + 2 * MARGIN)) / deviceWidth) },
  (_, page) => page * deviceWidth,
);

/** Cards whose size follows the scrolling. */
export default function ScrollTest() {
  const [offset, setOffset] = useState(0);
  const scaled = { transform: `scale(${valueAt(SCALE, offset)})` };
  return (
    <Scroll
      horizontal
      style={[common.page, look.paging]}
      contentStyle={look.row}
      onScroll={(place) => setOffset(place.offset)}
    >
      {PAGE_STARTS.map((left) => (
        <Box key={left} style={[look.pageStart, { left }]} />
      ))}
      {CARDS.map((text) => (
        <Box key={text} style={[look.card, scaled]}>
          <Text style={common.text}>{text}</Text>
        </Box>
      ))}
    </Scroll>
  );
}

const look = styles({
  paging: { scrollSnapType: "x mandatory" },
  // Grown cards must not lengthen the way that their size depends on.
  row: { position: "relative", alignItems: "center", contain: "paint" },
  pageStart: { position: "absolute", width: 1, height: 1, scrollSnapAlign: "start" },
  card: {
    width: SIDE,
    height: SIDE,
    margin: `0 ${MARGIN}px`,
    ...centred,
    border: `${hairline}px solid black`,
    borderRadius: 10,
  },
});
