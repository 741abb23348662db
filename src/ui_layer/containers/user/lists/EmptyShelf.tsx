/*
 * Draws a picture with a line of text under it, both handed in by the caller, centred across and
 * pushed down from the top by a scaled padding.
 */
import { globalstyles, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** Stands in for a list without rows. */
export const EmptyShelf = ({ picture, text }: { picture: string; text: string }) => (
  <Box style={look.column}>
    <Picture source={picture} fit="contain" style={look.picture} />
    <Text style={look.text}>{text}</Text>
  </Box>
);

const { fc2, f46 } = globalstyles;
/**
 * The picture's box is 520 by 400 before scaling, whatever size the picture has.
 */
const look = styles({
  column: { paddingTop: scale(360), alignItems: "center" },
  picture: { width: scale(520), height: scale(400) },
  text: { marginTop: scale(40), fontSize: f46, color: fc2 },
});
