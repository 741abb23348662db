import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface TabStripProps {
  titles: readonly string[];
  chosen: number;
  onChoose: (index: number) => void;
}

/** Tabs with a line under the chosen one. They share the width, and scroll where there are many. */
export const TabStrip = ({ titles, chosen, onChoose }: TabStripProps) => (
  <Box style={look.bar} role="tablist">
    <Scroll horizontal>
      {titles.map((title, index) => (
        <Touch
          key={title}
          style={look.tab}
          role="tab"
          feedback="none"
          checked={index === chosen}
          onPress={() => index !== chosen && onChoose(index)}
        >
          <Text style={[look.title, index === chosen && look.chosen]}>{title}</Text>
        </Touch>
      ))}
    </Scroll>
  </Box>
);

const { exchange, f46, fc2, themeColor, lightLine } = globalstyles;
const HEIGHT = exchange(130);
const LINE = 2;
const look = styles({
  bar: { height: HEIGHT, borderBottom: `1px solid ${lightLine}` },
  tab: { minWidth: exchange(260), flexGrow: 1, height: HEIGHT, alignItems: "center" },
  title: {
    lineHeight: `${HEIGHT - LINE}px`,
    borderBottom: `${LINE}px solid transparent`,
    fontSize: f46,
    color: fc2,
  },
  chosen: { borderBottomColor: themeColor, color: themeColor },
});
