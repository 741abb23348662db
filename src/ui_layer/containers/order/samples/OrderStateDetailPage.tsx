/*
 * Draws a fixed order history of five entries, each with a marker of two strokes and a dot beside
 * its text. Nothing is loaded, and the number in the heading is part of the mock-up.
 */
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { SamplePage } from "./SampleTabs";

const ENTRIES = ["您提交了订单,1等待系统确认", ...Array<string>(4).fill("您提交了订单,等待系统确认")];

/**
 * An entry has no padding above or below, so that its strokes can meet those of its neighbours and
 * look like one line.
 */
const entry = (text: string) => (
  <Box style={look.entry}>
    <Box style={look.marker}>
      <Box style={look.stroke} />
      <Box style={look.dot} />
      <Box style={look.stroke} />
    </Box>
    <Text style={look.text}>{text}</Text>
  </Box>
);

/** A mock-up of an order's history. */
export default function OrderStateDetailPage() {
  // Four entries have the same text, so only the index can tell them apart as a key. That works
  // because the list never changes.
  return (
    <SamplePage heading="订单编号:2016051601">
      <List items={ENTRIES} rowKey={(_text, index) => index} row={entry} />
    </SamplePage>
  );
}

const look = styles({
  entry: { padding: `0 ${space.edge}px`, ...inRow, gap: space.edge },
  marker: { alignItems: "center" },
  stroke: { width: 2, height: 22, background: ground.red },
  dot: { width: 10, height: 10, borderRadius: 5, background: ink.link },
  text: { flex: 1, fontSize: scale(46), color: ink.main },
});
