import { SwipeRow } from "@components/SwipeRow";
import { globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { Tick } from "./Tick";

interface ShelfRowProps {
  /** While the list is edited: whether the row is ticked. */
  ticked: boolean | undefined;
  onTick: () => void;
  onPress: () => void;
  /** iOS removes a row by the button behind it, Android asks after a long press. */
  swipeText: string;
  onSwipeRemove: () => void;
  onLongPress: () => void;
  children: ReactNode;
}

/** A row that can be opened, ticked and removed. */
export function ShelfRow(props: ShelfRowProps) {
  const { ticked, onTick, onPress, onLongPress, children } = props;
  const row = (
    <Box style={look.row}>
      {ticked !== undefined && (
        <Touch
          role="checkbox"
          checked={ticked}
          label="选择"
          style={look.tick}
          feedback="none"
          onPress={onTick}
        >
          <Tick on={ticked} />
        </Touch>
      )}
      <Touch style={look.rest} onPress={onPress} onLongPress={isAndroid ? onLongPress : undefined}>
        {children}
      </Touch>
    </Box>
  );
  return isAndroid ? (
    row
  ) : (
    <SwipeRow text={props.swipeText} onPress={props.onSwipeRemove}>
      {row}
    </SwipeRow>
  );
}

const { isAndroid, borderColor } = globalstyles;
const look = styles({
  row: {
    flexDirection: "row",
    borderBottom: `${hairline}px solid ${borderColor}`,
    background: "#fff",
  },
  tick: { width: scale(130), alignItems: "center", justifyContent: "center", marginRight: scale(-40) },
  rest: { flex: 1 },
});
