/*
 * Shows a horizontal row of tabs with the chosen one marked, and rearranges it after a tap by the
 * rule named in `order`. A tap goes through `choose`, which updates order and mark at once,
 * scrolls back to the start unless the order is fixed, and tells `onChoose` last, after the wait
 * if there is one. State is taken from the props once, so a later `items` or `selectId` from the
 * parent changes nothing.
 */
import { ground, ink, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { createRef, type ReactNode } from "react";

export interface StripItem {
  id: number;
  text: string;
  icon: ReactNode;
}

type Order = readonly StripItem[];

/**
 * Moves one item to the front and leaves the rest in their order; an id that is not in the list
 * changes nothing. With 1 2 3 6 4, choosing 6 gives 6 1 2 3 4.
 */
const withFirst = (items: Order, id: number | undefined): Order => [
  ...items.filter((item) => item.id === id),
  ...items.filter((item) => item.id !== id),
];

/** The order after a tap. */
const ORDERS = {
  /** By the most recent choice. */
  recent: (shown, _given, id) => withFirst(shown, id),
  /** The chosen one before the others as they were given. It takes no further tap. */
  chosenFirst: (_shown, given, id) => withFirst(given, id),
  fixed: (shown) => shown,
} satisfies Record<string, (shown: Order, given: Order, id: number) => Order>;

interface ChannelStripProps {
  items: Order;
  order: keyof typeof ORDERS;
  /** Marked and first at the start. */
  selectId: number | undefined;
  onChoose?: ((item: StripItem) => void) | undefined;
  /** Lets the strip settle before `onChoose` is told. */
  waitsMs?: number;
  /** For a strip that folds away. */
  height?: number | undefined;
  itemStyle?: Style;
}

/** The ways to buy, side by side. It keeps the items and the choice it was created with. */
export class ChannelStrip extends Screen<ChannelStripProps, { shown: Order; selectId: number | undefined }> {
  override state = { shown: withFirst(this.props.items, this.props.selectId), selectId: this.props.selectId };
  /**
   * `chosenFirst` starts from this list on each tap, so the item chosen before drops back to its
   * own place.
   */
  private readonly given = this.props.items;
  private readonly row = createRef<Scroll>();

  private async choose(item: StripItem) {
    const { order, waitsMs } = this.props;
    if (order === "chosenFirst" && item.id === this.state.selectId) return;
    this.setState(({ shown }) => ({ shown: ORDERS[order](shown, this.given, item.id), selectId: item.id }));
    if (order !== "fixed") this.row.current?.scrollTo(0);
    if (waitsMs) await this.answer(new Promise<void>((settled) => this.later(waitsMs, settled)));
    // Read after the wait, so the handler is the one from the latest props. Two quick taps are
    // both told, each with its own item.
    this.props.onChoose?.(item);
  }

  override render() {
    // A height of 0 must still reach the style, hence the test against undefined below; it also
    // hides the strip, so folded tabs take no focus. Undefined leaves the height to the contents.
    const { height, itemStyle } = this.props;
    const { shown, selectId } = this.state;
    return (
      <Box
        role="tablist"
        style={[look.strip, height === 0 && look.folded, height !== undefined && { height }]}
      >
        <Scroll ref={this.row} horizontal style={look.row} contentStyle={look.items}>
          {shown.map((item) => (
            <Touch
              key={item.id}
              role="tab"
              checked={item.id === selectId}
              style={[look.item, itemStyle, item.id === selectId && look.marked]}
              onPress={() => this.choose(item)}
            >
              {item.icon}
              <Text lines={1} style={[look.text, item.id === selectId && look.markedText]}>
                {item.text}
              </Text>
            </Touch>
          ))}
        </Scroll>
      </Box>
    );
  }
}

const look = styles({
  strip: {
    background: ground.card,
    overflow: "hidden",
    transition: "height .35s cubic-bezier(.3, 1.3, .5, 1), visibility .35s",
  },
  folded: { visibility: "hidden" },
  row: { flex: "1 0 auto" },
  items: { minHeight: "100%" },
  item: {
    width: scale((1242 * 2) / 9.2),
    minHeight: scale(200),
    paddingBlock: scale(10),
    ...centred,
    gap: scale(15),
  },
  marked: { background: "#eee" },
  text: { fontSize: scale(40), lineHeight: Math.max(13, scale(48)), color: ink.second },
  markedText: { fontWeight: "bold", color: ink.main },
});
