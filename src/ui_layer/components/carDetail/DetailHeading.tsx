/*
 * Draws the bar above a section: a title cut to one line, red on request, with a strip in the
 * theme colour at its left edge.
 */
import { f50, ink, lightLine, m50, textNormal, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** The title of a section of a new-car page. */
export const DetailHeading = ({ title, red }: { title: string; red?: boolean }) => (
  <Box style={look.bar}>
    <Box style={look.mark} />
    <Text lines={1} style={[look.title, red && look.red]}>
      {title}
    </Text>
  </Box>
);

/**
 * The mark is absolute and takes no room in the row, so `marginLeft` alone keeps the title off it.
 */
const look = styles({
  bar: { height: 44, ...inRow, backgroundColor: "#fff", borderBottom: `1px solid ${lightLine}` },
  mark: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3, backgroundColor: themeColor },
  title: { marginLeft: m50, fontSize: f50, color: textNormal },
  red: { color: ink.red },
});
