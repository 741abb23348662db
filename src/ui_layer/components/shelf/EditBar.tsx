/*
 * Draws the bar under a list in editing: an area that ticks everything, and beside it the button
 * that removes. It holds no state of its own. The caller hands in `all` and hears of presses
 * through `onAll` and `onRemove`, so the tick changes when the caller draws the bar again with
 * another `all`.
 */
import { borderColor, f48, fc1, phoneBars, scale, themeColor } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { Tick } from "./Tick";

interface EditBarProps {
  all: boolean;
  onAll: () => void;
  removeText: string;
  onRemove: () => void;
  /** The button takes half of the bar. */
  halves?: boolean;
}

/** Below a list that is being edited. */
export const EditBar = ({ all, onAll, removeText, onRemove, halves }: EditBarProps) => (
  <Box style={look.bar}>
    <Touch role="checkbox" checked={all} style={look.all} feedback="none" onPress={onAll}>
      <Tick on={all} />
      <Text style={look.text}>全选</Text>
    </Touch>
    <Touch style={[look.remove, halves && look.half]} onPress={onRemove}>
      <Text style={look.removeText}>{removeText}</Text>
    </Touch>
  </Box>
);

/**
 * Before `phoneBars.bottom` is added, the bar is at least 45px high, also where `scale(160)` comes
 * out smaller.
 */
const look = styles({
  bar: {
    height: `calc(${Math.max(scale(160), 45)}px + ${phoneBars.bottom})`,
    paddingBottom: phoneBars.bottom,
    flexDirection: "row",
    borderTop: `${hairline}px solid ${borderColor}`,
    background: "#fff",
  },
  all: { flex: 1, paddingLeft: scale(40), ...inRow, gap: scale(28) },
  text: { fontSize: f48, color: fc1 },
  remove: { width: scale(540), ...centred, background: themeColor },
  half: { width: "50%" },
  removeText: { fontSize: f48, color: "#fff" },
});
