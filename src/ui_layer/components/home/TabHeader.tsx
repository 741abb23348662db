/*
 * Lays a bar out in three parts: an entry on the left, the title with an optional view beside it
 * in the middle, and the caller's own controls on the right. It keeps no state; a press on the
 * left goes straight to `entry.open`.
 */
import { f44, fc2, naviBarHeight, phoneBars, scale, textNormal } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";

interface TabHeaderProps {
  /** The way to everything that the tab offers. */
  entry: { icon: string; text: string; open: () => void };
  title: string;
  /** Beside the title. */
  besideTitle?: ReactNode;
  right: ReactNode;
}

/** The white bar over a tab's page. */
export const TabHeader = ({ entry, title, besideTitle, right }: TabHeaderProps) => (
  <Box style={look.bar}>
    <Touch style={[look.side, look.entry]} onPress={entry.open}>
      <Icon source={entry.icon} size={scale(58)} color={fc2} />
      <Text style={look.entryText}>{entry.text}</Text>
    </Touch>
    <Box style={look.middle}>
      <Text style={look.title}>{title}</Text>
      {besideTitle}
    </Box>
    <Box style={[look.side, look.right]}>{right}</Box>
  </Box>
);

/**
 * Both sides have `flex: 1` and so share the free width equally, which keeps the title centred
 * while their contents fit. `phoneBars.top` counts in the height as well as in the padding, so the
 * bar grows by it instead of squeezing its row.
 */
const look = styles({
  bar: {
    height: `calc(${naviBarHeight}px + ${phoneBars.top})`,
    padding: `${phoneBars.top} ${scale(40)}px 0`,
    flexDirection: "row",
    alignItems: "stretch",
    borderBottom: "1px solid #ddd",
    background: "#fff",
  },
  side: { flex: 1, ...inRow },
  entry: { gap: scale(14) },
  entryText: { fontSize: f44, color: fc2 },
  middle: { ...inRow, gap: scale(24) },
  title: { fontSize: scale(57), fontWeight: "bold", color: textNormal },
  right: { justifyContent: "flex-end" },
});
