import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { icons } from "@assets/icons";
import { widgetPictures } from "@assets/widgets";
import { PriceText } from "@components/prices/PriceText";
import { globalstyles, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useRef } from "react";

export interface GoodsAd extends AdItem {
  /** Yuan. */
  ecPrice?: number | undefined;
}

interface GoodsCellProps {
  goods: GoodsAd;
  onAddToCart: (goods: GoodsAd, cell: HTMLElement | null) => void;
}

const figures = (price?: number): string =>
  `${price ?? ""}${price !== undefined && price > 1 && Number.isInteger(price) ? ".00" : ""}`;

export function GoodsCell({ goods, onAddToCart }: GoodsCellProps) {
  const cell = useRef<HTMLDivElement>(null);
  return (
    <Box ref={cell} style={look.cell}>
      <Touch label={goods.text ?? "商品"} onPress={() => jumpTo(goods.jump)}>
        <Picture source={goods.imgUrl || widgetPictures.noPicture} fit="contain" style={look.picture} />
      </Touch>
      <Text style={look.name} lines={2}>
        {" "}
        {goods.text}
      </Text>
      <Box style={look.line}>
        <PriceText yuan={figures(goods.ecPrice)} asGiven p={50} />
        <Touch label="加入购物车" hitSlop={12} onPress={() => onAddToCart(goods, cell.current)}>
          <Icon source={icons.addToCart} size={scale(72)} color={themeColor} />
        </Touch>
      </Box>
    </Box>
  );
}

const { f44, fc1, themeColor, lightLine } = globalstyles;
const look = styles({
  cell: {
    width: "50%",
    height: scale(800),
    padding: scale(36),
    border: `0 solid ${lightLine}`,
    borderRightWidth: 1,
    borderBottomWidth: 1,
  },
  picture: { alignSelf: "center", width: scale(500), height: scale(500) },
  name: { height: scale(124), marginTop: scale(16), fontSize: f44, lineHeight: scale(62), color: fc1 },
  line: { marginTop: "auto", flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
