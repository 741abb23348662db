/*
 * Draws a car of the comparison as a row with a tick, in two forms with the same look. `CarPkRow`
 * shows the tick it is given and only reports a tap. `CarPkSwipeRow` holds its tick itself and
 * reports each new value. Its way to delete depends on the system: on Android a long press goes to
 * the caller, elsewhere the row sits in a `SwipeRow` with a delete button.
 */
import { useFromProps } from "@components/forms/useFromProps";
import { SwipeRow } from "@components/lists/SwipeRow";
import { Tick } from "@components/shelf/Tick";
import { f46, ink, scale, space, stroke } from "@globals";
import { os } from "@platform/device";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CarPkEntry } from "@store/slices/carpk";

/** A car of the comparison list. Only its tick answers. */
export const CarPkRow = ({
  name,
  checked,
  onTick,
}: {
  name: string;
  checked: boolean;
  /**
   * Only reports the tap: the tick stays as it is until the caller passes another `checked`.
   */
  onTick: () => void;
}) => (
  <Box style={look.row}>
    <Touch role="checkbox" checked={checked} label={name} feedback="none" style={look.tick} onPress={onTick}>
      <Tick on={checked} />
    </Touch>
    <Name text={name} />
  </Box>
);

interface CarPkSwipeRowProps {
  rowData: CarPkEntry;
  /**
   * Left out, it counts as not ticked.
   */
  selected?: boolean;
  /**
   * Gets the new value, so tapping an unticked row passes true.
   */
  onSelect?: (selected: boolean) => void;
  /**
   * Comes from the swipe button alone, so on Android deleting has to start from `onLongPress`.
   */
  onDelete?: () => void;
  onLongPress?: () => void;
}

/** A car of the comparison as one button, which keeps its own tick and offers to delete in the way of its phone. */
export function CarPkSwipeRow(props: CarPkSwipeRowProps) {
  const { rowData, onSelect, onDelete, onLongPress } = props;
  const [selected, setSelected] = useFromProps(props, (given) => given.selected === true);
  const swipes = os !== "android";
  // Both calls use the value of this drawing, so the row's own tick and the one reported agree.
  const flip = () => {
    setSelected(!selected);
    onSelect?.(!selected);
  };
  // Here the whole row is the checkbox and the tick is only a picture in it. The name lies inside
  // the button, while in `CarPkRow` it lies outside and has to be passed as the label.
  const row = (
    <Touch
      role="checkbox"
      checked={selected}
      style={look.row}
      onPress={flip}
      onLongPress={swipes ? undefined : onLongPress}
    >
      <Box style={look.tick}>
        <Tick on={selected} />
      </Box>
      <Name text={rowData.name} />
    </Touch>
  );
  if (!swipes) return row;
  return (
    <SwipeRow text="删除" onPress={() => onDelete?.()}>
      {row}
    </SwipeRow>
  );
}

const Name = ({ text }: { text: string }) => (
  <Text lines={1} style={look.name}>
    {text}
  </Text>
);

/**
 * The row is never lower than 45, however small `scale(170)` is: 40 would become 45. The tick's
 * full height lets `CarPkRow` answer over the whole height of the row.
 */
const look = styles({
  row: {
    height: Math.max(scale(170), 45),
    paddingRight: space.edge,
    ...inRow,
    borderBottom: `1px solid ${stroke.divider}`,
  },
  tick: { height: "100%", padding: `0 ${space.edge}px`, justifyContent: "center" },
  name: { flex: 1, fontSize: f46, color: ink.main },
});
