import { SwipeRow } from "@components/lists/SwipeRow";
import { borderColor, isAndroid, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { memo, type ReactNode } from "react";
import { Tick } from "./Tick";

/** What a row asks of its list. */
export interface ShelfActions<T> {
  tick: (item: T) => void;
  open: (item: T) => void;
  remove: (item: T) => void;
  askToRemove: (item: T) => void;
}

interface ShelfRowProps<T> {
  item: T;
  content: (item: T) => ReactNode;
  /** While the list is edited: whether the row is ticked. */
  ticked: boolean | undefined;
  /** iOS removes a row by the button behind it, Android asks after a long press. */
  swipeText: string;
  actions: ShelfActions<T>;
}

function PlainShelfRow<T>({ item, content, ticked, swipeText, actions }: ShelfRowProps<T>) {
  const row = (
    <Box style={look.row}>
      {ticked !== undefined && (
        <Touch
          role="checkbox"
          checked={ticked}
          label="选择"
          style={look.tick}
          feedback="none"
          onPress={() => actions.tick(item)}
        >
          <Tick on={ticked} />
        </Touch>
      )}
      <Touch
        style={look.rest}
        onPress={() => actions.open(item)}
        onLongPress={isAndroid ? () => actions.askToRemove(item) : undefined}
      >
        {content(item)}
      </Touch>
    </Box>
  );
  if (isAndroid) return row;
  return (
    <SwipeRow text={swipeText} onPress={() => actions.remove(item)}>
      {row}
    </SwipeRow>
  );
}

/** A row that can be opened, ticked and removed. A tick draws only its own row again. */
export const ShelfRow = memo(PlainShelfRow) as typeof PlainShelfRow;

const look = styles({
  row: { flexDirection: "row", borderBottom: `${hairline}px solid ${borderColor}`, background: "#fff" },
  tick: { zIndex: 1, width: 44, ...centred, marginRight: scale(-40) },
  rest: { flex: 1 },
});
