import { AddToCart, type AddToCartProps } from "@components/goods/AddToCart";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, globalstyles, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { AddBuyCar, plainGoods } from "@store/actions/CartActions";
import { bindStore } from "@store/bindStore";
import type { CmsFloorItem, FloorProps } from "./CmsPage";
import { FloorFrame, TITLE_HEIGHT } from "./FloorFrame";
import { CARD_HEIGHT, GAP } from "./GoodsGridFloor";
import { tapFloor } from "./tapFloor";

/** The shopping type of goods that wait in the cart. */
const CART = 1;

const bind = bindStore([], { AddBuyCar });

/** Goods with their prices, to open or to put into the cart at once. */
export default bind<FloorProps>(({ AddBuyCar: add, ...floor }) => {
  if (floor.data.length === 0) return null;
  const addShopCar = ({ link }: CmsFloorItem, onAdded: () => void) =>
    add({ addItems: [plainGoods(link)] }, CART, onAdded, silent);
  return (
    <FloorFrame floor={floor} title={TITLE_HEIGHT}>
      <Box style={look.grid}>
        {floor.data.map((item, place) => (
          <Card
            // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place
            key={place}
            item={item}
            onPress={() => tapFloor(floor, item, place)}
            add={(onAdded) => addShopCar(item, onAdded)}
          />
        ))}
      </Box>
    </FloorFrame>
  );
});

/** A failure leaves the card as it was. */
const silent = () => {};

interface CardProps {
  item: CmsFloorItem;
  onPress: () => void;
  add: AddToCartProps["add"];
}

function Card({ item, onPress, add }: CardProps) {
  const { name, ecPrice, discountPrice } = item.renderData;
  const price = amountOf(ecPrice);
  const other = amountOf(discountPrice) ?? 0;
  return (
    <Touch style={look.card} onPress={onPress}>
      <ThumbnailImage source={{ uri: item.img }} imgType="i240" style={look.picture} />
      <Text lines={2} style={look.name}>
        {name}
      </Text>
      <Box style={look.prices}>
        {price !== undefined && <PriceText pri={price} small notShowUnit p={50} />}
        {other > 0 && <PriceText pri={other} notShowUnit p={36} fcNum={3} />}
      </Box>
      <AddToCart style={look.add} add={add} />
    </Touch>
  );
}

const { f44, fc1 } = globalstyles;
const look = styles({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: scale(GAP),
    paddingBottom: scale(GAP),
  },
  card: {
    width: scale(556),
    height: scale(CARD_HEIGHT),
    alignItems: "center",
    border: `${hairline}px solid #c0c0c0`,
  },
  picture: { marginTop: scale(50), width: scale(440), height: scale(440) },
  name: {
    marginTop: scale(46),
    width: "100%",
    padding: `0 ${scale(20)}px`,
    fontSize: f44,
    lineHeight: scale(58),
    color: fc1,
  },
  prices: {
    position: "absolute",
    left: scale(20),
    right: scale(108),
    bottom: scale(20),
    flexDirection: "row",
    alignItems: "baseline",
    gap: scale(16),
  },
  add: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: scale(108),
    height: scale(108),
    alignItems: "center",
    justifyContent: "center",
  },
});
