/*
 * Draws one advert as a goods card with its price. The advert's jump serves twice: a tap on the
 * card follows it, and plainGoods turns it into the goods for the cart button.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { GoodsCard } from "@components/goods/GoodsCard";
import { PriceText } from "@components/prices/PriceText";
import { scale, stroke } from "@globals";
import { styles } from "@platform/view/styles";
import { plainGoods } from "@store/actions/CartActions";

export interface GoodsAd extends AdItem {
  /** Yuan. */
  ecPrice?: number | undefined;
}

interface GoodsCellProps {
  goods: GoodsAd;
  onSend: (button: HTMLElement) => void;
}

/**
 * Whole prices above 1 get two decimals: 25 gives 25.00, while 25.5 and 1 stay as they are. A
 * missing price gives an empty text.
 */
const figures = (price?: number): string =>
  `${price ?? ""}${price !== undefined && price > 1 && Number.isInteger(price) ? ".00" : ""}`;

export const GoodsCell = ({ goods, onSend }: GoodsCellProps) => (
  <GoodsCard
    picture={goods.imgUrl}
    name={` ${goods.text ?? ""}`}
    cart={{ goods: plainGoods(goods.jump), onSend }}
    style={look.cell}
    onPress={() => jumpTo(goods.jump)}
  >
    <PriceText yuan={figures(goods.ecPrice)} asGiven p={50} />
  </GoodsCard>
);

const look = styles({
  cell: {
    width: "50%",
    height: scale(800),
    border: `0 solid ${stroke.divider}`,
    borderRightWidth: 1,
    borderBottomWidth: 1,
  },
});
