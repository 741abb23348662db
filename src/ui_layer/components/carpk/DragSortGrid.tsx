/*
 * Lays its children out as equal blocks that the user drags into a new order, deletes with a
 * corner button, or adds to through the button on an inactive block. The order lives in state as a
 * list of child keys, and render looks the children up by those keys. SortableBlocks reports
 * lifting, moving, swapping and dropping, and the handlers here turn that into state changes and
 * calls to the host. Nothing is drawn inside the outer box until its layout has reported a width.
 */
import { carpkIcons } from "@assets/carpk";
import { icons } from "@assets/icons";
import { deviceWidth, ground, ink, scale } from "@globals";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { SortableBlocks } from "@platform/view/SortableBlocks";
import { centred, type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactElement } from "react";

/** What the grid reads of a child. */
export interface BlockProps {
  /** It takes no press, and has the add button in place of the delete button. */
  inactive?: boolean;
  setUnSelect?: () => void;
  onTap?: () => void;
  onDoubleTap?: () => void;
}

export interface OrderEntry {
  key: string;
  order: number;
}

/** Times are milliseconds. */
interface DragSortGridProps {
  itemWidth?: number;
  itemHeight?: number;
  /** Counts where `itemWidth` is missing or doesn't fit. */
  itemsPerRow?: number;
  blockTransitionDuration?: number;
  activeBlockCenteringDuration?: number;
  dragActivationTreshold?: number;
  doubleTapTreshold?: number;
  dragStartAnimation?: Style;
  onDragStart?: (item: OrderEntry) => void;
  /** After every drop and every delete. */
  onDragRelease?: (result: { itemOrder: OrderEntry[] }) => void;
  onDeleteItem?: (deleted: { item: OrderEntry }) => void;
  /** A block is held near an edge of the window. It stays under the finger, however far the host scrolls. */
  scrollToX?: (step: number) => void;
  onBlockDragSetScrollEanble?: (enabled: boolean) => void;
  onPressAddView?: () => void;
  style?: Style;
  /** Told apart by their keys. The last one never gives way. */
  children: readonly ReactElement<BlockProps>[];
}

interface State {
  width?: number;
  /** The keys in the user's order. */
  order: readonly string[];
  /** The children that `order` was last matched with. */
  matched?: DragSortGridProps["children"];
}

const EDGE = { within: 100, step: 5 };

/** Blocks that the user sorts by dragging, deletes, and adds to. */
export class DragSortGrid extends Screen<DragSortGridProps, State> {
  /** A known block keeps its place, a new one takes the next free one. */
  static getDerivedStateFromProps({ children }: DragSortGridProps, { order, matched }: State) {
    // Compared by identity, so a change of the grid's own state skips the matching. That keeps a
    // deleted key out of the order until the host hands over a new array.
    if (children === matched) return null;
    const keys = children.map(({ key }) => String(key));
    // With order [a, b, c] and children c, a, d the filter leaves [a, c], and the Set adds only d:
    // [a, c, d].
    return {
      matched: children,
      order: [...new Set([...order.filter((key) => keys.includes(key)), ...keys])],
    };
  }

  override state: State = { order: [] };
  /**
   * One count for the whole grid, set back to 0 when the wait after the last press runs out.
   */
  private taps = 0;
  private stopWaiting: Stop | undefined;

  /**
   * Reads the place from the current state, so a key that has already left the order gives -1.
   */
  private entryOf = (key: string): OrderEntry => ({ key, order: this.state.order.indexOf(key) });

  /**
   * Switches the host's scrolling off for as long as the block is held; afterDragRelease switches
   * it on again.
   */
  private activateDrag = (key: string) => {
    this.props.onDragStart?.(this.entryOf(key));
    this.props.onBlockDragSetScrollEanble?.(false);
  };

  private onMoveBlock = (x: number) => {
    // In a window 400 wide, x = 60 asks for a step of -5, x = 350 for 5, and x = 200 for none.
    if (x < EDGE.within) this.props.scrollToX?.(-EDGE.step);
    else if (deviceWidth - x < EDGE.within) this.props.scrollToX?.(EDGE.step);
  };

  /**
   * Builds on the previous state, so swaps that follow each other quickly all count. Swapping a
   * and c turns [a, b, c] into [c, b, a].
   */
  private swap = (one: string, other: string) =>
    this.setState(({ order }) => ({
      order: order.map((key) => (key === one ? other : key === other ? one : key)),
    }));

  /**
   * A delete passes its shortened list, because `this.state` may still hold the old one right
   * after setState.
   */
  private afterDragRelease = (keys = this.state.order) => {
    this.props.onBlockDragSetScrollEanble?.(true);
    this.props.onDragRelease?.({ itemOrder: keys.map((key, order) => ({ key, order })) });
  };

  private clickDeleteBlock(key: string, { setUnSelect }: BlockProps) {
    const order = this.state.order.filter((other) => other !== key);
    setUnSelect?.();
    // Must come before setState, so that the host hears the place the block had. Deleting b from
    // [a, b, c] reports order 1, and the release then lists a as 0 and c as 1.
    this.props.onDeleteItem?.({ item: this.entryOf(key) });
    this.setState({ order });
    this.afterDragRelease(order);
  }

  private tap({ onTap, onDoubleTap }: BlockProps) {
    // Each press starts the wait afresh. A second press within it calls onDoubleTap at once, a
    // third calls nothing, and onTap comes only when the wait ends with a count of 1.
    this.stopWaiting?.();
    if (++this.taps === 2) onDoubleTap?.();
    this.stopWaiting = this.later(this.props.doubleTapTreshold ?? 150, () => {
      if (this.taps === 1) onTap?.();
      this.taps = 0;
    });
  }

  private blockSize(gridWidth: number) {
    const { itemWidth, itemHeight = itemWidth, itemsPerRow = 4 } = this.props;
    // A width of 0, or one that fills the grid or more, falls through to square blocks: a grid of
    // 360 with 4 per row gives 90 by 90. Without an itemHeight the block is as high as it is wide.
    if (itemWidth && itemHeight && itemWidth < gridWidth) return { width: itemWidth, height: itemHeight };
    return { width: gridWidth / itemsPerRow, height: gridWidth / itemsPerRow };
  }

  private block = (child: ReactElement<BlockProps>) => {
    const { children, onPressAddView } = this.props;
    const key = String(child.key);
    const { inactive = false } = child.props;
    const view = inactive ? (
      <>
        {child}
        <Touch style={look.add} label="添加" onPress={onPressAddView}>
          <Icon source={carpkIcons.add} size={scale(90)} color={ink.red} />
        </Touch>
      </>
    ) : (
      <>
        <Touch style={look.press} feedback="none" onPress={() => this.tap(child.props)}>
          {child}
        </Touch>
        <Touch style={look.remove} label="删除" onPress={() => this.clickDeleteBlock(key, child.props)}>
          <Icon source={icons.clear} size={scale(66)} color={ink.note} />
        </Touch>
      </>
    );
    // The last child is the last in the host's array, wherever the user's order puts it.
    return { key, view, fixed: inactive, keepsPlace: child === children.at(-1) };
  };

  override render() {
    const { children, style, dragStartAnimation, dragActivationTreshold: lift = 100 } = this.props;
    const { blockTransitionDuration: move = 300, activeBlockCenteringDuration: drop = 200 } = this.props;
    const { width, order } = this.state;
    // A key without a child adds nothing, and a child whose key was deleted isn't drawn even while
    // the host still passes it.
    const sorted = order.flatMap((key) => children.find((child) => String(child.key) === key) ?? []);
    return (
      <Box style={style} onLayout={(frame) => this.setState({ width: frame.width })}>
        {width !== undefined && (
          <SortableBlocks
            blocks={sorted.map(this.block)}
            size={this.blockSize(width)}
            times={{ lift, move, drop }}
            liftedStyle={dragStartAnimation}
            onLift={this.activateDrag}
            onMove={this.onMoveBlock}
            onSwap={this.swap}
            onDrop={() => this.afterDragRelease()}
          />
        )}
      </Box>
    );
  }
}

const button = { position: "absolute", ...centred } as const;
const look = styles({
  press: { flex: 1 },
  remove: { ...button, top: 0, right: 0, width: scale(150), height: scale(150) },
  add: {
    ...button,
    top: "calc(50% - 15px)",
    left: scale(220),
    width: scale(180),
    height: scale(180),
    border: `1px dashed ${ground.red}`,
    borderRadius: "50%",
    background: ground.redTint,
  },
});
