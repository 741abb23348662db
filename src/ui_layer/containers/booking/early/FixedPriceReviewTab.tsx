/*
 * Draws the same list twice with a coloured band between. The list is a module variable, so it is
 * shared by both copies and outlives the component: a later mount starts with the long list.
 */
import { f46, ground, ink, LogInfo, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Component } from "react";

/**
 * For example, times(2, "a") gives ["a", "a"].
 */
const times = (count: number, text: string) => Array.from({ length: count }, () => text);

/** The short list is only ever seen before the first tab has mounted. */
let rows = ["写代码", "哄妹纸", "做饭洗碗家务事", "等等..."];

/** Holds the place of a car's reviews. */
export class FixedPriceReviewTab extends Component {
  constructor(props: object) {
    super(props);
    LogInfo("componentWillMount");
  }

  override componentDidMount() {
    LogInfo("componentDidMount");
    // This makes 13 rows, 7 of them the first text, which therefore appears 14 times on the
    // screen.
    rows = [...times(7, "写代码"), ...times(4, "哄妹纸"), "等等...", "做饭洗碗家务事"];
    // React doesn't watch a module variable, so the new rows would stay unseen without this call.
    this.forceUpdate();
  }

  override render() {
    return (
      <Scroll>
        <Rows />
        <Box style={look.band} />
        <Rows />
      </Scroll>
    );
  }
}

/**
 * Texts repeat, so the place is the key.
 */
const Rows = () =>
  rows.map((text, place) => (
    <Text key={place} lines={1} style={look.row}>
      {text}
    </Text>
  ));

const ROW = 44;
const look = styles({
  row: {
    padding: `0 ${space.edge}px`,
    borderBottom: `1px solid ${stroke.divider}`,
    fontSize: f46,
    lineHeight: ROW,
    color: ink.main,
  },
  band: { height: ROW, background: ground.red },
});
