/*
 * Lays out name and price, coupons, the button for the choice sheet and the guarantees. It keeps
 * no state of its own: the chosen variant, the count and whether the sheet has been open come from
 * the owner, and `attributePop` calls back to it when the button is pressed. The variant's name
 * goes before that of the goods unless it is empty.
 */
import type { GoodsIds } from "@app/services/goods/goodsRequests";
import { choiceText, directReduction, merchantPriceOf, skuPrice } from "@app/services/goods/sku";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { RowArrow } from "@components/rows/RowArrow";
import { amountOf, f40, f50, ground, HelperUtils, ink, scale, space, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { GoodsDetail, GoodsSku, PromotionRecord } from "@store/GoodsDetail";
import { CouponStrip } from "./CouponStrip";
import { GuaranteeRow } from "./GuaranteeRow";
import { stripLook } from "./stripLook";

const FIRST_CHOICE_CLICK = 187;

interface GoodsTitleBlockProps {
  goodsData: GoodsDetail;
  skuData: GoodsSku;
  promotionsData: readonly PromotionRecord[];
  countNum: number;
  /** The sheet has been open: the choice is shown in place of the invitation. */
  hasShowPop: boolean;
  attributePop: () => void;
  /** What the coupons are asked for. */
  tempObj: GoodsIds;
}

/** What stands under the pictures: name, price, coupons, the choice and the shop's promises. */
export const GoodsTitleBlock = (props: GoodsTitleBlockProps) => (
  <Box style={look.block}>
    <Box style={look.head}>
      <Text style={look.name}>{props.skuData.name || props.goodsData.name}</Text>
      <Price {...props} />
    </Box>
    <CouponStrip {...props.tempObj} />
    <SpecButton {...props} />
    <GuaranteeRow />
  </Box>
);

function Price({ goodsData, skuData, promotionsData }: GoodsTitleBlockProps) {
  const reduction = directReduction(promotionsData);
  const price = skuPrice(goodsData.salePrice, skuData, reduction);
  const unreduced = merchantPriceOf(skuData);
  // With a direct reduction the merchant's price before it is the reference; without one, or
  // without a merchant's price, it is the `defaultPrice` of the goods.
  const reference = unreduced !== undefined && reduction > 0 ? yuanText(unreduced) : goodsData.defaultPrice;
  // The reference is struck through and shown only when the price is below it: 80 against 100
  // shows both, 100 against 100 just the price. A missing reference counts as 0, so it stays
  // hidden.
  return (
    <Box style={look.prices}>
      <PriceText yuan={price} sign={SPACED} p={66} w="b" small />
      {price < (amountOf(reference) ?? 0) && (
        <PriceText inline yuan={reference} sign={SPACED} containerStyle={look.reference} />
      )}
    </Box>
  );
}

function SpecButton({ skuData, countNum, hasShowPop, attributePop }: GoodsTitleBlockProps) {
  const press = () => {
    attributePop();
    // `hasShowPop` holds the value from the last draw, so calling `attributePop` first does not
    // change this check. Taps are counted until the owner passes it as true.
    if (!hasShowPop) HelperUtils.uploadAction(FIRST_CHOICE_CLICK);
  };
  return (
    <Touch style={[stripLook.row, stripLook.lined]} onPress={press}>
      <Text lines={1} style={stripLook.text}>
        {hasShowPop ? `${choiceText(skuData.specificationMap)} / ${countNum} 件` : "+ 产品颜色/数量"}
      </Text>
      <RowArrow />
    </Touch>
  );
}

const look = styles({
  block: { background: ground.card },
  head: { padding: `${scale(40)}px ${space.edge}px ${space.block}px`, gap: space.tight },
  name: { fontSize: f50, lineHeight: "1.4", fontWeight: 600, color: ink.main },
  prices: { flexDirection: "row", alignItems: "baseline", gap: space.near },
  reference: { fontSize: f40, color: ink.note, textDecoration: "line-through" },
});
