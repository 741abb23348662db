/*
 * Cuts the items into rows and gives the list those rows instead of the single items. Within a
 * row, `renderItem` draws each item and learns its column, counted from 0. Scrolling, the end of
 * the list and the footer are left to the list.
 */
import { deviceWidth } from "@globals";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Fragment, type ReactNode } from "react";

interface GridViewProps<T> {
  items?: readonly T[] | undefined;
  itemsPerRow: number;
  /** Draws an item, given its place within its row. */
  renderItem: (item: T, place: number) => ReactNode;
  showVerScroll?: boolean;
  style?: Style;
  contentContainerStyle?: Style;
  onEndReached?: () => void;
  renderFooter?: () => ReactNode;
}

/** A scrolling list that lays its items out in rows. */
export function GridView<T>({
  items = [],
  itemsPerRow,
  renderItem,
  showVerScroll = true,
  style,
  contentContainerStyle,
  onEndReached,
  renderFooter,
}: GridViewProps<T>) {
  // Rows are known by their index, as their arrays are made anew with each draw. The row height
  // assumes square cells: two columns on a width of 360 give 180.
  return (
    <List
      items={rowsOf(items, itemsPerRow)}
      rowKey={(_row, index) => index}
      rowHeight={deviceWidth / itemsPerRow}
      row={(row) => (
        <Box style={look.row}>
          {row.map((item, place) => (
            <Fragment key={place}>{renderItem(item, place)}</Fragment>
          ))}
        </Box>
      )}
      indicator={showVerScroll}
      style={style}
      contentStyle={contentContainerStyle}
      onEndReached={onEndReached}
      footer={renderFooter?.()}
    />
  );
}
/** @public */
export default GridView;

/**
 * `length` must be a positive whole number. Seven items by two give 4 rows, and the last,
 * `slice(6, 8)`, holds one item; no items give no rows.
 */
const rowsOf = <T,>(items: readonly T[], length: number): T[][] =>
  Array.from({ length: Math.ceil(items.length / length) }, (_, row) =>
    items.slice(row * length, (row + 1) * length),
  );

const look = styles({ row: inRow });
