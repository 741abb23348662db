/*
 * Draws one row of the browsing history, a car or a piece of goods, on the same kind of card. Both
 * take their picture, name and prices straight from the stored record, and nothing is fetched
 * here. The goods row also has a cart button, whose tap is handed to the caller.
 */
import type { BrowseHistoryRecord } from "@app/services/user/BrowseHistoryStore";
import { icons } from "@assets/icons";
import { PriceText } from "@components/prices/PriceText";
import { ShelfCard } from "@components/shelf/ShelfCard";
import { f36, fc2, scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/** A car has a fixed price, or buyers ask for their own and save so much on average. */
export const CarVisit = ({
  img_url,
  goodsName = "",
  fixedprice,
  guideprice,
  saveprice,
}: BrowseHistoryRecord) => (
  <ShelfCard picture={img_url} title={goodsName}>
    {fixedprice ? (
      <PriceText text="一口价" pri={fixedprice} p={52} fc={1} />
    ) : (
      <PriceText text="平均节省" pri={saveprice} p={52} fc={1} notShowUnit />
    )}
    <Text style={look.guide}>
      指导价: <PriceText wan={guideprice} asGiven sign="￥" p={36} fcNum={2} line={Boolean(fixedprice)} />
    </Text>
  </ShelfCard>
);

interface GoodsVisitProps {
  visit: BrowseHistoryRecord;
  /**
   * Called without arguments, so the caller must bind the visit itself. The row neither waits for
   * the cart nor shows how the adding went.
   */
  onAddToCart: () => void;
}

export const GoodsVisit = ({ visit, onAddToCart }: GoodsVisitProps) => (
  <ShelfCard picture={visit.img_url} title={visit.goodsName ?? ""}>
    <Box style={look.line}>
      <PriceText pri={visit.goodsprice} p={52} notShowUnit />
      <Touch label="加入购物车" hitSlop={14} onPress={onAddToCart}>
        <Icon source={icons.addToCart} size={scale(70)} color={themeColor} />
      </Touch>
    </Box>
  </ShelfCard>
);

const look = styles({
  guide: { marginTop: scale(8), fontSize: f36, color: fc2 },
  line: { ...inRow, justifyContent: "space-between", color: themeColor },
});
