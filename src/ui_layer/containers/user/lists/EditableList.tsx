import { ConfirmPop } from "@components/ConfirmPop";
import { scale } from "@globals";
import { Box } from "@platform/view/Box";
import { List } from "@platform/view/List";
import { styles } from "@platform/view/styles";
import { Component, type ReactNode } from "react";
import { EditBar } from "./EditBar";
import { ShelfRow } from "./ShelfRow";

type Id = number | string;

export interface EditableListProps<T extends { id: Id }> {
  items: readonly T[];
  /** How many ticks make up all; there may be more than are loaded. */
  total?: number;
  editing: boolean;
  row: (item: T) => ReactNode;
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
  all: boolean;
  /** The row that a long press asks to remove. */
  asked: T | undefined;
}

const NONE: ReadonlySet<Id> = new Set();

/** A list whose rows are removed one by one, or several at once while it is edited. */
export class EditableList<T extends { id: Id }> extends Component<EditableListProps<T>, State<T>> {
  override state: State<T> = { ticked: NONE, all: false, asked: undefined };

  /** What is no longer there is no longer ticked either. */
  private get ticked(): T[] {
    return this.props.items.filter(({ id }) => this.state.ticked.has(id));
  }

  override componentDidUpdate({ editing }: EditableListProps<T>) {
    if (editing !== this.props.editing) this.setState({ ticked: NONE, all: false });
  }

  private tick = ({ id }: T) => {
    const { items, total = items.length } = this.props;
    const ticked = new Set(this.ticked.map((item) => item.id));
    if (!ticked.delete(id)) ticked.add(id);
    this.setState({ ticked, all: ticked.size === total });
  };

  private tickAll = () => {
    const all = !this.state.all;
    this.setState({ all, ticked: all ? new Set(this.props.items.map(({ id }) => id)) : NONE });
  };

  private commit = () => {
    const { asked } = this.state;
    if (asked) this.props.onRemove(asked);
  };

  private row = (item: T, index: number) => {
    const { editing, row, above, onOpen, words, onRemove } = this.props;
    return (
      <>
        {above?.(item, index)}
        <ShelfRow
          ticked={editing ? this.state.ticked.has(item.id) : undefined}
          onTick={() => this.tick(item)}
          onPress={() => onOpen(item)}
          swipeText={words.swipe}
          onSwipeRemove={() => onRemove(item)}
          onLongPress={() => this.setState({ asked: item })}
        >
          {row(item)}
        </ShelfRow>
      </>
    );
  };

  override render() {
    const { items, editing, words, onRemoveTicked, empty } = this.props;
    return (
      <Box style={look.area}>
        <List items={items} rowKey={({ id }) => id} rowHeight={ROW} row={this.row} empty={empty} />
        {editing && items.length > 0 && (
          <EditBar
            all={this.state.all}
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
