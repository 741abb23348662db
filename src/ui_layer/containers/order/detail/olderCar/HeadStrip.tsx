/*
 * Draws a heading strip of a coloured marker, an icon and a title on the page's background colour,
 * so that it stands apart from the section that follows.
 */
import { globalstyles, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** Names the white section under it. */
export const HeadStrip = ({ icon, title }: { icon: string; title: string }) => (
  <Box style={look.strip}>
    <Box style={look.marker} />
    <Icon source={icon} size={scale(54)} color={ink.second} />
    <Text style={look.title}>{title}</Text>
  </Box>
);

/**
 * The marker's radius is half of its width, 5 of 10, which rounds its ends completely.
 */
const look = styles({
  strip: { padding: `0 ${space.edge}px ${space.block}px`, ...inRow, gap: scale(18), background: ground.page },
  marker: { width: scale(10), height: scale(44), borderRadius: scale(5), background: globalstyles.sc2 },
  title: { fontSize: scale(42), fontWeight: 600, color: ink.main },
});
