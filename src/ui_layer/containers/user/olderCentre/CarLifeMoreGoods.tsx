/*
 * Loads the adverts of one position and lays them out as a grid of goods under a title. When a
 * cell reports goods sent to the cart, it passes its button along, and the strip lets the picture
 * fly from there to a fixed point on the screen.
 */
import { getAds } from "@app/services/adverts/adverts";
import { FlyingGoods } from "@components/goods/FlyingGoods";
import { deviceHeight, deviceWidth, f48, fc1, scale } from "@globals";
import { listOf } from "@network/read";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { createRef } from "react";
import { type GoodsAd, GoodsCell } from "./GoodsCell";

const POSITION = "MA-YHZ-01";
/** Where a ball lands: before the lower edge of the screen, right of its middle. */
const LANDING = { x: 0.6 * deviceWidth, y: deviceHeight - 97 };

async function fetchGoods(): Promise<GoodsAd[]> {
  const ads = await getAds([POSITION], { isCache: 2 });
  // The answer is keyed by position, so the one asked for is looked up again, and it may have no
  // entry.
  return listOf(ads[POSITION]?.items);
}

/** Goods that the user may like, ready for the cart. Nothing while there are none. */
export default class CarLifeMoreGoods extends Screen<object> {
  private readonly goods = this.opensWith(fetchGoods);
  /**
   * Set while the strip is drawn. The cells start a flight through it, so the strip itself need
   * not draw again.
   */
  private readonly flying = createRef<FlyingGoods>();

  override render() {
    const goods = this.goods.data ?? [];
    // Goods still loading and an empty answer are treated alike, so no title stands over an empty
    // grid.
    if (goods.length === 0) return null;
    return (
      <Box style={look.strip}>
        <Text style={look.title}>猜你喜欢</Text>
        <Box style={look.grid}>
          {goods.map((one, place) => (
            <GoodsCell
              key={place}
              goods={one}
              onSend={(button) => this.flying.current?.fly(one.imgUrl, button)}
            />
          ))}
        </Box>
        <FlyingGoods ref={this.flying} to={LANDING} />
      </Box>
    );
  }
}

const look = styles({
  strip: { background: "#fff" },
  title: { padding: `${scale(44)}px ${scale(50)}px`, fontSize: f48, fontWeight: "bold", color: fc1 },
  grid: { flexDirection: "row", flexWrap: "wrap" },
});
