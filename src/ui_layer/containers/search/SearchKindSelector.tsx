/*
 * Draws the kinds of search as a row of equally wide tabs and marks the selected one. It keeps no
 * state: the caller passes the selection in and changes it when `callback` reports a press on
 * another tab, while a press on the selected tab is ignored.
 */
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type SearchType, searchKinds, searchTypes } from "./searchKinds";

interface SearchKindSelectorProps {
  selected: SearchType;
  callback: (kind: SearchType) => void;
}

export const SearchKindSelector = ({ selected, callback }: SearchKindSelectorProps) => (
  <Box style={look.bar} role="tablist">
    {searchTypes.map((kind) => (
      <Touch
        key={kind}
        style={look.tab}
        role="tab"
        checked={kind === selected}
        onPress={() => kind !== selected && callback(kind)}
      >
        <Text style={[look.label, kind === selected && look.selected]}>{searchKinds[kind].label}</Text>
      </Touch>
    ))}
  </Box>
);

const { exchange, f46, fc2, themeColor, lightLine } = globalstyles;
/**
 * Taken off the line height so that text and underline together fill the bar's height. Unselected
 * labels have a transparent underline, so selecting one changes colours without moving the text.
 */
const UNDERLINE = 2;
const look = styles({
  bar: { height: exchange(130), flexDirection: "row", borderBottom: `1px solid ${lightLine}` },
  tab: { flex: 1, alignItems: "center" },
  label: {
    height: "100%",
    lineHeight: `${exchange(130) - UNDERLINE}px`,
    borderBottom: `${UNDERLINE}px solid transparent`,
    fontSize: f46,
    color: fc2,
  },
  selected: { borderBottomColor: themeColor, color: themeColor },
});
