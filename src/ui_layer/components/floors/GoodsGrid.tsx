/*
 * Draws the goods of a floor as bordered cards that wrap in centred rows under the title's
 * picture. A tap on a card goes through `tapFloor`, while the card's cart data comes from the same
 * `link` record.
 */
import { GoodsCard } from "@components/goods/GoodsCard";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, scale } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { plainGoods } from "@store/actions/CartActions";
import type { CmsFloorItem, FloorProps } from "./CmsPage";
import { FloorFrame, TITLE_HEIGHT } from "./FloorFrame";
import { CARD_HEIGHT, GAP } from "./GoodsGridFloor";
import { tapFloor } from "./tapFloor";

/** Goods with their prices, to open or to put into the cart at once. */
export default function GoodsGrid(floor: FloorProps) {
  // Matches the height of 0 that `GoodsGridFloor` tells for a floor without goods; a title alone
  // would push the page down.
  if (floor.data.length === 0) return null;
  return (
    <FloorFrame floor={floor} title={TITLE_HEIGHT}>
      <Box style={look.grid}>
        {floor.data.map((item, place) => (
          <Card key={place} item={item} onPress={() => tapFloor(floor, item, place)} />
        ))}
      </Box>
    </FloorFrame>
  );
}

function Card({ item, onPress }: { item: CmsFloorItem; onPress: () => void }) {
  const { name, ecPrice, discountPrice } = item.renderData;
  const price = amountOf(ecPrice);
  // A missing second price becomes 0 and is hidden like a real 0, whereas the main price is hidden
  // only when it is undefined.
  const other = amountOf(discountPrice) ?? 0;
  const cart = { goods: plainGoods(item.link), quiet: true };
  return (
    <GoodsCard picture={item.img} name={name} cart={cart} style={look.card} onPress={onPress}>
      {price !== undefined && <PriceText pri={price} small notShowUnit p={50} />}
      {other > 0 && <PriceText pri={other} notShowUnit p={36} fcNum={3} />}
    </GoodsCard>
  );
}

/**
 * The bottom padding stands for the last row's gap, so that n rows take n × (`CARD_HEIGHT` +
 * `GAP`), as `GoodsGridFloor` reckons. It also counts on two cards to a row: 2 × 556 + 30 = 1142
 * design pixels.
 */
const look = styles({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: scale(GAP),
    paddingBottom: scale(GAP),
  },
  card: { width: scale(556), height: scale(CARD_HEIGHT), border: `${hairline}px solid #c0c0c0` },
});
