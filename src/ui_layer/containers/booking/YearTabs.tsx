/*
 * A bar of model years that scrolls sideways, with the shown year coloured and underlined. It
 * holds no state: a press reports the year through `onPick`, and the mark moves only when the
 * owner passes a new `shown`.
 */
import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

interface YearTabsProps {
  /**
   * Each year is also the key of its tab, so none may occur twice.
   */
  years: readonly string[];
  /**
   * Matched as exact text; if it isn't among the years, no tab is marked.
   */
  shown: string;
  onPick: (year: string) => void;
}

export const YearTabs = ({ years, shown, onPick }: YearTabsProps) => (
  <Scroll horizontal style={look.bar}>
    {years.map((year) => (
      <Touch
        key={year}
        style={look.tab}
        role="tab"
        feedback="none"
        checked={year === shown}
        onPress={() => onPick(year)}
      >
        <Text style={[look.text, year === shown && look.shown]}>{year} 款</Text>
        {year === shown && <Box style={look.line} />}
      </Touch>
    ))}
  </Scroll>
);

const { exchange, f46, textNormal, themeColor, borderColor } = globalstyles;
/**
 * Tabs grow to fill the bar when they are few and keep their least width when they are many, which
 * makes the bar scroll. The underline is placed absolutely, so it doesn't push the text up.
 */
const look = styles({
  bar: { height: exchange(140), borderBottom: `1px solid ${borderColor}` },
  tab: {
    minWidth: exchange(260),
    flexGrow: 1,
    height: exchange(140),
    alignItems: "center",
    justifyContent: "center",
  },
  text: { fontSize: f46, color: textNormal },
  shown: { color: themeColor },
  line: {
    position: "absolute",
    bottom: 0,
    width: exchange(120),
    height: 2,
    borderRadius: 2,
    background: themeColor,
  },
});
