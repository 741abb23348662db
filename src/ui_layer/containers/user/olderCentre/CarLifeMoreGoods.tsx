import { getAds } from "@app/services/adverts/adverts";
import { widgetPictures } from "@assets/widgets";
import { Parabola } from "@components/goods/Parabola";
import { globalstyles, HelperUtils, openScene, scale } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { measure } from "@platform/view/measure";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { AddBuyCar, plainGoods } from "@store/actions/CartActions";
import { type BoundTo, bindStore } from "@store/bindStore";
import { createRef } from "react";
import { type GoodsAd, GoodsCell } from "./GoodsCell";

const POSITION = "MA-YHZ-01";
/** Where a ball lands: before the lower edge of the screen, right of its middle. */
const LANDING = { across: 0.6, fromBottom: 97 };

const bind = bindStore([], { AddBuyCar });

/** Goods that the user may like, ready for the cart. Nothing while there are none. */
class CarLifeMoreGoods extends Screen<BoundTo<typeof bind>, { goods: readonly GoodsAd[] }> {
  override state: { goods: readonly GoodsAd[] } = { goods: [] };
  private readonly strip = createRef<HTMLDivElement>();
  private readonly balls = createRef<Parabola>();
  private flying: GoodsAd = {};

  override componentDidMount() {
    this.load();
  }

  private async load() {
    const ads = await this.latest("goods", getAds([POSITION], { isCache: 2 }));
    this.setState({ goods: ads[POSITION]?.items ?? [] });
  }

  private addToCar = (goods: GoodsAd, cell: HTMLElement | null) => {
    if (!HelperUtils.checkQuick()) return;
    if (!HelperUtils.isLogin()) {
      openScene("UserLogin");
      return;
    }
    const item = plainGoods(goods.jump);
    if (item.skuId === "") return;
    this.launchBall(goods, cell);
    this.props.AddBuyCar({ addItems: [item] }, 1);
  };

  private launchBall(goods: GoodsAd, cell: HTMLElement | null) {
    if (!cell || !this.strip.current) return;
    this.flying = goods;
    const strip = measure(this.strip.current);
    const { pageX, pageY, width, height } = measure(cell);
    this.balls.current?._addBall({
      start: { x: pageX + width - strip.pageX, y: pageY + height - strip.pageY },
      end: { x: LANDING.across * deviceWidth, y: deviceHeight - LANDING.fromBottom - strip.pageY },
    });
  }

  private ball = ({ translateX, translateY }: { translateX: number; translateY: number }) => (
    <Picture
      source={this.flying.imgUrl || widgetPictures.noPicture}
      fit="contain"
      style={[look.ball, { transform: `translate(${translateX}px, ${translateY}px)` }]}
    />
  );

  override render() {
    const { goods } = this.state;
    if (goods.length === 0) return null;
    return (
      <Box ref={this.strip} style={look.strip}>
        <Text style={look.title}>猜你喜欢</Text>
        <Box style={look.grid}>
          {goods.map((one, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an advert is its place
            <GoodsCell key={place} goods={one} onAddToCart={this.addToCar} />
          ))}
        </Box>
        <Parabola ref={this.balls} duration={1000} rate={0.9} renderParabola={this.ball} />
      </Box>
    );
  }
}
export default bind(CarLifeMoreGoods);

const { deviceWidth, deviceHeight, f48, fc1 } = globalstyles;
const look = styles({
  strip: { background: "#fff" },
  title: {
    padding: `${scale(44)}px ${scale(50)}px`,
    fontSize: f48,
    fontWeight: "bold",
    color: fc1,
  },
  grid: { flexDirection: "row", flexWrap: "wrap" },
  ball: { position: "absolute", width: 80, height: 50, borderRadius: 10 },
});
