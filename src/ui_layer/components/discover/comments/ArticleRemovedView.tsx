/*
 * Fills the page with a picture, a notice that the article was taken down, and a button. The
 * button offers other articles but simply goes back, so what the reader sees next depends on where
 * he came from.
 */
import { discoverPictures } from "@assets/discover";
import { back, f46, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** Stands in for an article that was withdrawn. */
export const ArticleRemovedView = () => (
  <Box style={look.page}>
    <Picture source={discoverPictures.withdrawn} fit="contain" style={look.picture} />
    <Text style={look.text}>该文章已下架</Text>
    <Touch style={look.button} onPress={back}>
      <Text style={look.text}>查看其它</Text>
    </Touch>
  </Box>
);

/**
 * The button's corner radius of 65 is half its minimum height of 130, which makes its ends round.
 */
const look = styles({
  page: { flex: 1, alignItems: "center", gap: space.edge, background: ground.page },
  picture: { width: scale(450), height: scale(450), marginTop: scale(430) },
  text: { fontSize: f46, color: ink.second },
  button: {
    width: scale(420),
    minHeight: scale(130),
    ...centred,
    border: `1px solid ${ink.note}`,
    borderRadius: scale(65),
  },
});
