import { globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useRef } from "react";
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
  return isAndroid ? row : <Swipe {...props}>{row}</Swipe>;
}

function Swipe({ swipeText, onSwipeRemove, children }: ShelfRowProps) {
  const area = useRef<Scroll>(null);
  const remove = () => {
    area.current?.scrollTo(0);
    onSwipeRemove();
  };
  return (
    <Scroll ref={area} horizontal style={look.swipe}>
      {children}
      <Touch style={look.remove} onPress={remove}>
        <Text style={look.removeText}>{swipeText}</Text>
      </Touch>
    </Scroll>
  );
}

const { isAndroid, deviceWidth, f48, themeColor, borderColor } = globalstyles;
const look = styles({
  row: {
    width: deviceWidth,
    flexDirection: "row",
    borderBottom: `${hairline}px solid ${borderColor}`,
    background: "#fff",
    scrollSnapAlign: "start",
  },
  tick: { width: scale(130), alignItems: "center", justifyContent: "center", marginRight: scale(-40) },
  rest: { flex: 1 },
  swipe: { scrollSnapType: "x mandatory" },
  remove: {
    width: scale(232),
    alignItems: "center",
    justifyContent: "center",
    background: themeColor,
    scrollSnapAlign: "end",
  },
  removeText: { fontSize: f48, color: "#fff", textAlign: "center" },
});
