import { Component, createRef, memo, type ReactNode } from "react";
import { afterInteractions } from "../interactions";
import type { Stop } from "../stop";
import { Scroll, type ScrollPlace, type ScrollProps } from "./Scroll";
import { draw, type Style } from "./styles";

export interface Section<T> {
  key: string;
  items: readonly T[];
}

export interface ListProps<T> extends Omit<ScrollProps, "children"> {
  items?: readonly T[];
  /** In place of `items`: rows under headers. */
  sections?: readonly Section<T>[];
  sectionHeader?: (section: Section<T>) => ReactNode;
  /** Headers stay at the top while their rows pass below. */
  stickyHeaders?: boolean;
  /** What tells rows apart: a row keeps its state when others come and go. */
  rowKey: (item: T, index: number) => string | number;
  row: (item: T, index: number) => ReactNode;
  /**
   * Rows are drawn again whenever the list is. Given this, a row is drawn again only when its item
   * or one of these values has changed: for long lists.
   */
  watch?: readonly unknown[];
  /** The expected height of a row, which stands for it while it is out of view. */
  rowHeight?: number;
  columns?: number;
  header?: ReactNode;
  footer?: ReactNode;
  /** Shown when there are no rows. */
  empty?: ReactNode;
}

/** The one list of the app. Rows out of view cost no layout. */
export class List<T> extends Component<ListProps<T>> {
  private readonly scroll = createRef<Scroll>();
  private stopWaiting: Stop | undefined;

  get place(): ScrollPlace | undefined {
    return this.scroll.current?.place;
  }

  scrollTo = (offset: number, animated?: boolean) => this.scroll.current?.scrollTo(offset, animated);

  /** Brings the section of this key to the top. */
  scrollToSection = (key: string, animated?: boolean): void => {
    const { sections = [], header } = this.props;
    const place = sections.findIndex((section) => section.key === key);
    if (place >= 0) this.scroll.current?.scrollToChild(place + (header ? 1 : 0), animated);
  };

  /**
   * The browser skips the rows out of view when the list is first drawn. Were they left so, every
   * frame of a long list's scrolling would pay for asking which of them have come near.
   */
  override componentDidMount() {
    this.stopWaiting = afterInteractions(() => this.scroll.current?.element?.classList.add("laid-out"));
  }

  override componentWillUnmount() {
    this.stopWaiting?.();
  }

  private rows(items: readonly T[]): ReactNode {
    const { row, rowKey, watch, rowHeight = 80, columns = 1, horizontal } = this.props;
    const style: Style = !horizontal && {
      containIntrinsicHeight: `auto ${rowHeight}px`,
      width: columns > 1 ? `${100 / columns}%` : undefined,
    };
    if (items.length === 0) return null;
    return (
      <div role="list" className="rows">
        {items.map((item, index) => (
          <Row key={rowKey(item, index)} item={item} index={index} row={row} watch={watch} style={style} />
        ))}
      </div>
    );
  }

  private section = (section: Section<T>) => (
    <div key={section.key}>
      <div className={this.props.stickyHeaders ? "sticky" : undefined}>
        {this.props.sectionHeader?.(section)}
      </div>
      {this.rows(section.items)}
    </div>
  );

  override render() {
    const { items = [], sections, header, footer, empty, columns = 1, contentStyle, ...scroll } = this.props;
    const count = sections ? sections.length : items.length;
    const grid: Style = columns > 1 && { flexDirection: "row", flexWrap: "wrap" };
    return (
      <Scroll ref={this.scroll} {...scroll} contentStyle={[contentStyle, grid]}>
        {header && <div style={{ width: columns > 1 ? "100%" : undefined }}>{header}</div>}
        {sections ? sections.map(this.section) : this.rows(items)}
        {count === 0 && empty}
        {footer}
      </Scroll>
    );
  }
}

interface RowProps<T> {
  item: T;
  index: number;
  row: (item: T, index: number) => ReactNode;
  watch: readonly unknown[] | undefined;
  style: Style;
}

function PlainRow<T>({ item, index, row, style }: RowProps<T>) {
  return (
    <div role="listitem" {...draw("box row", style)}>
      {row(item, index)}
    </div>
  );
}

const Row = memo(PlainRow, (before, after) => {
  const { watch } = after;
  return (
    watch !== undefined &&
    before.item === after.item &&
    before.index === after.index &&
    watch.every((value, place) => value === before.watch?.[place])
  );
}) as typeof PlainRow;
