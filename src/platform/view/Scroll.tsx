import { Component, createRef, type ReactNode, type TouchEvent, type UIEvent } from "react";
import { clock } from "../clock";
import type { Stop } from "../stop";
import { PullToRefresh } from "./PullToRefresh";
import { draw, type Style } from "./styles";
import { isField, leaveField } from "./tap";

export interface ScrollPlace {
  /** How far the content is scrolled, along the list's direction. */
  offset: number;
  /** The visible length and the content's length in the same direction. */
  length: number;
  contentLength: number;
}

export interface ScrollProps {
  style?: Style;
  contentStyle?: Style;
  horizontal?: boolean;
  /** Shows how far the area is scrolled, where the device draws that over the content. */
  indicator?: boolean;
  onScroll?: (place: ScrollPlace) => void;
  /** Scrolling is reported at most every so many milliseconds, and once when it rests. */
  scrollEvery?: number;
  /** `cameBack`: the end had been out of reach since it was told last. */
  onEndReached?: (cameBack: boolean) => void;
  /** How near the end, in pixels, counts as reached. */
  endReachedWithin?: number;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Stands beside the spinner of a pull. */
  refreshLabel?: string;
  /** How much of the area's top lies under a header of the screen. */
  covered?: number;
  /** A finger that moves the content closes the keyboard. */
  dragClosesKeyboard?: boolean;
  /** How far a finger has scrolled the content when it lifts. */
  onDragEnd?: (scrolled: number) => void;
  /** A finger has come down on the area, or has left it. */
  onFinger?: (isDown: boolean) => void;
  children?: ReactNode;
}

/** What pulling an area down does. A page hands it to the tabs that it embeds. */
export type RefreshControl = Pick<ScrollProps, "onRefresh" | "refreshing">;

/** A scrolling area: the ground of every list and every long page. */
export class Scroll extends Component<ScrollProps> {
  private readonly area = createRef<HTMLDivElement>();
  private readonly content = createRef<HTMLDivElement>();
  private watcher: ResizeObserver | undefined;
  private report: Stop | undefined;
  /** While the end is near: the content length it was reported for, so that each page asks once. */
  private endedAt = -1;
  private draggedFrom: number | undefined;

  scrollTo = (offset: number, animated = true): void => {
    const side = this.props.horizontal ? "left" : "top";
    this.area.current?.scrollTo({ [side]: offset, behavior: animated ? "smooth" : "auto" });
  };

  /** Brings a child (by its place among the content's children) to the start of the area. */
  scrollToChild = (index: number, animated = true): void => {
    const child = this.content.current?.children[index];
    if (child instanceof HTMLElement) {
      this.scrollTo(this.props.horizontal ? child.offsetLeft : child.offsetTop, animated);
    }
  };

  get element(): Element | null {
    return this.area.current;
  }

  get place(): ScrollPlace {
    const area = this.area.current;
    if (!area) return { offset: 0, length: 0, contentLength: 0 };
    return this.props.horizontal
      ? { offset: area.scrollLeft, length: area.clientWidth, contentLength: area.scrollWidth }
      : { offset: area.scrollTop, length: area.clientHeight, contentLength: area.scrollHeight };
  }

  override componentDidMount() {
    if (!this.props.onEndReached) return;
    this.watcher = new ResizeObserver(this.checkEnd);
    for (const part of [this.area.current, this.content.current]) if (part) this.watcher.observe(part);
  }

  override componentWillUnmount() {
    this.watcher?.disconnect();
    this.report?.();
  }

  private scrolled = (event: UIEvent) => {
    if (event.target !== event.currentTarget) return;
    this.checkEnd();
    const { onScroll, scrollEvery = 16 } = this.props;
    if (!onScroll || this.report) return;
    this.report = clock.after(scrollEvery, () => {
      this.report = undefined;
      this.props.onScroll?.(this.place);
    });
  };

  private dragged = (event: TouchEvent) => {
    if (this.props.dragClosesKeyboard) closeKeyboard(event);
    if (this.props.onDragEnd) this.draggedFrom ??= this.place.offset;
  };

  private lifted = () => {
    if (this.draggedFrom !== undefined) this.props.onDragEnd?.(this.place.offset - this.draggedFrom);
    this.draggedFrom = undefined;
    this.props.onFinger?.(false);
  };

  private checkEnd = () => {
    const { onEndReached, endReachedWithin = 100 } = this.props;
    if (!onEndReached) return;
    const { offset, length, contentLength } = this.place;
    if (length === 0) return;
    const isNear = contentLength - offset - length <= endReachedWithin;
    const toldAt = this.endedAt;
    this.endedAt = isNear ? contentLength : -1;
    if (isNear && toldAt !== contentLength) onEndReached(toldAt < 0);
  };

  override render() {
    const { style, contentStyle, horizontal, onRefresh, refreshing = false, covered = 0 } = this.props;
    const { dragClosesKeyboard, onDragEnd, onFinger } = this.props;
    const kind = `scroll${horizontal ? " sideways" : ""}${this.props.indicator ? " indicated" : ""}`;
    return (
      <div
        ref={this.area}
        onScroll={this.scrolled}
        onTouchMove={dragClosesKeyboard || onDragEnd ? this.dragged : undefined}
        onTouchStart={onFinger && (() => onFinger(true))}
        onTouchEnd={(onDragEnd || onFinger) && this.lifted}
        {...draw(kind, style)}
      >
        {onRefresh && (
          <PullToRefresh
            area={this.area}
            refreshing={refreshing}
            onRefresh={onRefresh}
            covered={covered}
            label={this.props.refreshLabel}
          />
        )}
        <div ref={this.content} {...draw("scroll-content", contentStyle)}>
          {this.props.children}
        </div>
      </div>
    );
  }
}

/** In the field itself the finger moves the cursor. */
const closeKeyboard = (event: TouchEvent) => {
  if (!isField(event.target)) leaveField();
};
