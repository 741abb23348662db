/*
 * Draws a full page saying that the goods are off the shelf, with others offered below. The strip
 * takes position 3, the cart's, which shows goods and not cars; it gets no `onPress`, so nothing
 * here is told when goods go into the cart.
 */
import { offShelfPicture } from "@assets/goodsPage";
import { TitledPage } from "@components/bars/TitledPage";
import { GuessYouLikeStrip } from "@components/goods/GuessYouLikeStrip";
import { f44, f48, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** The whole screen, in place of goods that are no longer sold. */
export const GoodsOffShelfView = () => (
  <TitledPage title="商品已下架" white>
    <Box style={look.middle}>
      <Picture source={offShelfPicture} fit="contain" style={look.picture} />
      <Text style={look.sorry}>很抱歉，该商品已下架</Text>
      <Text style={look.advice}>请选购其他商品</Text>
    </Box>
    <Box style={look.others}>
      <GuessYouLikeStrip typeCode={3} />
    </Box>
  </TitledPage>
);

/**
 * `middle` takes the height that is left; `others` keeps 700 design pixels even while the strip
 * draws nothing.
 */
const look = styles({
  middle: { flex: 1, ...centred, gap: space.tight },
  picture: { height: scale(420), marginBottom: space.block },
  sorry: { fontSize: f48, color: ink.main },
  advice: { fontSize: f44, color: ink.note },
  others: { minHeight: scale(700), borderTop: `${scale(40)}px solid ${ground.page}` },
});
