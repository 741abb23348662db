/*
 * A row of equally wide options of which one is marked, with a tick in its corner. The row only
 * compares each place with `index` and reports presses, so without an owner that passes a new
 * `index` the mark stays put.
 */
import { icons } from "@assets/icons";
import { f44, ground, ink, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface CalcOptionRowProps {
  /**
   * The texts are the cells' keys too, so they must differ from each other. The fallback text
   * appears only if the list is left out; an empty list draws no cells.
   */
  data?: readonly string[];
  /** The marked one. */
  index?: number;
  /**
   * Gets the place counted from 0, so the second option reports 1. Pressing the marked one reports
   * as well.
   */
  onPress?: (index: number) => void;
  style?: Style;
}

/** One of a few, side by side. Its owner holds the choice. */
export const CalcOptionRow = ({ data = ["暂无数据"], index = 0, onPress, style }: CalcOptionRowProps) => (
  <Box style={[look.row, style]}>
    {data.map((text, place) => (
      <CalcOptionCell key={text} text={text} checked={place === index} onPress={() => onPress?.(place)} />
    ))}
  </Box>
);

interface CalcOptionCellProps {
  text?: string;
  checked: boolean;
  onPress: () => void;
}

const CalcOptionCell = ({ text = "默认文字", checked, onPress }: CalcOptionCellProps) => (
  <Touch role="radio" checked={checked} style={[look.cell, checked && look.marked]} onPress={onPress}>
    <Text style={look.text}>{text}</Text>
    {checked && (
      <Box style={look.corner}>
        <Icon source={icons.check} size={10} color={ink.onColour} />
      </Box>
    )}
  </Touch>
);

/**
 * The outline is an inset shadow and not a border: it goes from 1px to 2px on the marked cell
 * without moving the text or changing the cell's size.
 */
const look = styles({
  row: { flexDirection: "row", gap: space.near },
  cell: {
    flex: 1,
    height: 34,
    ...centred,
    overflow: "hidden",
    borderRadius: 4,
    boxShadow: `inset 0 0 0 1px ${stroke.outline}`,
    color: ink.main,
    background: ground.card,
  },
  marked: { boxShadow: `inset 0 0 0 2px ${ground.orange}`, color: ink.orange },
  text: { fontSize: f44 },
  corner: {
    position: "absolute",
    right: 0,
    bottom: 0,
    padding: 1,
    borderRadius: "4px 0 0",
    background: ground.orange,
  },
});
