import { ConfirmPop } from "@components/dialogs/ConfirmPop";
import { bringRowBack } from "@components/lists/SwipeRow";
import type { Id } from "@globals";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Component, type ReactNode } from "react";
import { EditBar } from "./EditBar";
import { type ShelfActions, ShelfRow } from "./ShelfRow";

interface EditableListProps<T extends { id: Id }> {
  items: readonly T[];
  /** How many ticks make up all; there may be more than are loaded. */
  total?: number;
  editing: boolean;
  /** What a row shows. A row is drawn again when its item changes, or this function does. */
  row: (item: T) => ReactNode;
  /** About how high a row is, where it isn't a `ShelfCard`. */
  rowHeight?: number;
  /** What stands above a row, such as the day it belongs to. */
  above?: (item: T, index: number) => ReactNode;
  onOpen: (item: T) => void;
  /** The words of removing: on the bar, behind a row, and the question after a long press. */
  words: { bar: string; swipe: string; question: string };
  onRemove: (item: T) => void;
  onRemoveTicked: (items: T[]) => void;
  empty: ReactNode;
}

interface State<T> {
  ticked: ReadonlySet<Id>;
  /** All were ticked at once, also those that are not loaded. */
  all: boolean;
  /** The row that a long press asks to remove. */
  asked: T | undefined;
  /** How many rows are drawn: more near their end. */
  drawn: number;
}

const NONE: ReadonlySet<Id> = new Set();
const BATCH = 20;
const NEAR_END = 1000;

/** A list whose rows are removed one by one, or several at once while it is edited. */
export class EditableList<T extends { id: Id }> extends Component<EditableListProps<T>, State<T>> {
  override state: State<T> = { ticked: NONE, all: false, asked: undefined, drawn: BATCH };

  /** What is no longer there is no longer ticked either. */
  private get ticked(): T[] {
    return this.props.items.filter(({ id }) => this.state.ticked.has(id));
  }

  private get all(): boolean {
    const { items, total = items.length } = this.props;
    const { length } = this.ticked;
    return length === total || (this.state.all && length === items.length);
  }

  override componentDidUpdate({ editing }: EditableListProps<T>) {
    if (editing === this.props.editing) return;
    this.setState({ ticked: NONE, all: false });
    bringRowBack();
  }

  private tickAll = () => {
    const all = !this.all;
    this.setState({ all, ticked: all ? new Set(this.props.items.map(({ id }) => id)) : NONE });
  };

  private readonly actions: ShelfActions<T> = {
    tick: ({ id }) => {
      const ticked = new Set(this.state.ticked);
      if (!ticked.delete(id)) ticked.add(id);
      this.setState({ ticked, all: false });
    },
    open: (item) => this.props.onOpen(item),
    remove: (item) => this.props.onRemove(item),
    askToRemove: (asked) => this.setState({ asked }),
  };

  private commit = () => {
    const { asked } = this.state;
    if (asked) this.props.onRemove(asked);
  };

  private row = (item: T, index: number) => {
    const { editing, row, above, words } = this.props;
    return (
      <>
        {above?.(item, index)}
        <ShelfRow
          item={item}
          content={row}
          ticked={editing ? this.state.ticked.has(item.id) : undefined}
          swipeText={words.swipe}
          actions={this.actions}
        />
      </>
    );
  };

  override render() {
    const { items, editing, words, onRemoveTicked, empty, rowHeight = ROW } = this.props;
    return (
      <Box style={look.area}>
        <List
          items={items.slice(0, this.state.drawn)}
          rowKey={({ id }) => id}
          rowHeight={rowHeight}
          row={this.row}
          empty={empty}
          onEndReached={() => this.setState(({ drawn }) => ({ drawn: drawn + BATCH }))}
          endReachedWithin={NEAR_END}
        />
        {editing && items.length > 0 && (
          <EditBar
            all={this.all}
            onAll={this.tickAll}
            removeText={words.bar}
            onRemove={() => onRemoveTicked(this.ticked)}
          />
        )}
        <ConfirmPop
          showSharePop={this.state.asked !== undefined}
          context={words.question}
          commit={this.commit}
          dismissSharePop={() => this.setState({ asked: undefined })}
        />
      </Box>
    );
  }
}

const ROW = scale(442);
const look = styles({ area: { flex: 1 } });
