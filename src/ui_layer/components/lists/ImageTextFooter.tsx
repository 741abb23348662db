/*
 * Draws a centred text with an optional picture above it. `memo` skips the draw while both props
 * are the same values as before, so a picture object made anew by the parent each time would undo
 * that.
 */
import { f36, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture, type PictureSource } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { memo } from "react";

/**
 * Without a text the padded box still takes up its room.
 */
interface ImageTextFooterProps {
  footerImage?: PictureSource;
  footerText?: string;
}

/** A text, and a picture over it, at the foot of a list. */
export const ImageTextFooter = memo(({ footerImage, footerText }: ImageTextFooterProps) => (
  <Box style={look.footer}>
    {footerImage && <Picture source={footerImage} style={look.picture} />}
    <Text style={look.text}>{footerText}</Text>
  </Box>
));

const look = styles({
  footer: { alignItems: "center", padding: "10px 0" },
  picture: { width: scale(240), height: scale(210) },
  text: { fontSize: f36, color: "#aaaaaa", textAlign: "center" },
});
