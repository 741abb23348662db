/*
 * Draws a row of equally wide tabs and keeps no state of its own. A tap passes the tab's place to
 * onChoose, also when that tab is chosen already, and the highlight moves only once the parent
 * passes a new chosen.
 */
import { f48, fc1, sc9, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface HalfTabsProps {
  /**
   * Each title is also its tab's React key, so no two may be equal.
   */
  titles: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
}

/** Tabs that share the width of the screen. */
export const HalfTabs = ({ titles, chosen, onChoose }: HalfTabsProps) => (
  <Box style={look.row} role="tablist">
    {titles.map((title, index) => (
      <Touch
        key={title}
        role="tab"
        checked={index === chosen}
        style={[look.tab, index === chosen && look.chosen]}
        feedback="none"
        onPress={() => onChoose(index)}
      >
        <Text style={[look.text, index === chosen && look.chosenText]}>{title}</Text>
      </Touch>
    ))}
  </Box>
);

const look = styles({
  row: { flexDirection: "row" },
  tab: { flex: 1, height: 44, ...centred, background: sc9 },
  chosen: { background: "#fff" },
  text: { fontSize: f48, color: fc1 },
  chosenText: { color: themeColor, fontWeight: "bold" },
});
