/*
 * Draws one product of a goods search as a full-width row or as a grid cell, and the sign shown
 * where the goods end. Row and cell take the same product, show name and price through the same
 * helpers, and open the details scene with openGoods. They differ in layout, and in that only the
 * row also reports its tap to the statistics.
 */
import { NewCarProductDetailsMessage } from "@app/services/statistics/NewCarProductDetailsMessage";
import { StatisticsUploader } from "@app/services/statistics/StatisticsUploader";
import { icons } from "@assets/icons";
import { GoodsPicture } from "@components/goods/GoodsPicture";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { amountOf, f40, f46, ground, ink, openScene, scale, space, stroke } from "@globals";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type GoodsListProduct, promotionPriceOf } from "./goodsSearch";

interface ProductProps {
  product: GoodsListProduct;
}

/**
 * The product's id goes out as goodsId. The same object serves as the scene's parameters and, in
 * the row, as the reported click, so a key renamed here changes both.
 */
const paramsOf = ({ id, merchantId, skuId }: GoodsListProduct) => ({ goodsId: id, merchantId, skuId });
const openGoods = (product: GoodsListProduct) => openScene("GoodsDetailsPage", paramsOf(product));

/** A promotion price of 0 is none: the goods page asks the full price then. */
const priceOf = (product: GoodsListProduct) => amountOf(promotionPriceOf(product)) || product.ecPrice || 0;

/**
 * The scene is opened first and the tap reported after it. What goes into clickUrl is JSON text,
 * such as {"goodsId":5,"merchantId":11,"skuId":90002}, and the keyword is sent empty because the
 * row isn't told what was searched.
 */
export function GoodsListRow({ product }: ProductProps) {
  const open = () => {
    openGoods(product);
    const clickUrl = JSON.stringify(paramsOf(product));
    NewCarProductDetailsMessage.action({ keyword: "", clickUrl, keyFlowId: StatisticsUploader.keyFlowId });
  };
  return (
    <Touch style={look.row} feedback="underlay" onPress={open}>
      <GoodsPicture uri={product.defaultImage} imgType="i200" style={look.rowPicture} />
      <Box style={look.facts}>
        <Name product={product} />
        <PriceText yuan={priceOf(product)} sign={SPACED} p={48} w="b" small />
      </Box>
    </Touch>
  );
}

/**
 * Reports nothing on a tap, unlike the row. The price's automatic top margin pushes it to the
 * cell's foot, so prices line up in cells of equal height whether a name takes one line or two.
 */
export const GoodsGridCell = ({ product }: ProductProps) => (
  <Touch style={look.cell} feedback="underlay" onPress={() => openGoods(product)}>
    <GoodsPicture uri={product.defaultImage} imgType="i240" style={look.cellPicture} />
    <Name product={product} />
    <PriceText yuan={priceOf(product)} sign={SPACED} p={48} w="b" containerStyle={look.cellPrice} />
  </Touch>
);

/**
 * An empty name falls back to displayName just as an absent one does.
 */
const Name = ({ product }: ProductProps) => (
  <Text lines={2} style={look.name}>
    {product.name || product.displayName}
  </Text>
);

export const EndOfGoods = () => (
  <Box style={look.end}>
    <Box style={look.endSign}>
      <Box style={look.endLine} />
      <Icon source={icons.cart} size={18} color={ink.note} />
      <Box style={look.endLine} />
    </Box>
    <Text style={look.endText}>抱歉没有更多商品</Text>
  </Box>
);

/**
 * Shared by the row's lower edge and the cell's right and lower edges, so that both forms are
 * divided alike.
 */
const LINE = `${hairline}px solid ${stroke.divider}`;
const look = styles({
  row: {
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    gap: scale(40),
    borderBottom: LINE,
  },
  rowPicture: { width: scale(300), height: scale(300), borderRadius: 6, background: ground.inset },
  facts: { flex: 1, padding: `${space.near}px 0`, justifyContent: "space-between" },
  name: { fontSize: f46, color: ink.main },
  cell: { flex: 1, padding: scale(40), gap: space.near, borderRight: LINE, borderBottom: LINE },
  cellPicture: { alignSelf: "center", width: scale(380), height: scale(380), borderRadius: 6 },
  cellPrice: { marginTop: "auto" },
  end: { padding: `${space.edge}px 0`, alignItems: "center", gap: space.tight },
  endSign: { ...inRow, gap: space.block },
  endLine: { width: scale(200), borderTop: `${hairline}px solid ${stroke.outline}` },
  endText: { fontSize: f40, color: ink.note },
});
