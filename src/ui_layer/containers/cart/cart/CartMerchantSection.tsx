/*
 * Draws one merchant's goods: a group with a tick for the whole of it, and in it a line for each
 * product with price, stepper, gifts and buttons to delete or store it. Both kinds of tick call
 * onChangeStatus, the merchant's with all its lines and a line's with a list of one. Nothing is
 * kept here, so a change shows only when a new cart is passed down.
 */
import { Gifts } from "@components/checkout/Gifts";
import { MerchantGroup, PromotionTag } from "@components/checkout/MerchantGroup";
import { CART_RULES, directDiscountOf } from "@components/checkout/promotions";
import { QuantityStepper } from "@components/forms/QuantityStepper";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { globalstyles, HelperUtils, ink } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartMerchantGroup } from "@store/slices/buycar";
import { areChecked, type CartLine, type LineActions, linesOf } from "./cartLines";
import { CartTick, LEAD, LineFace, LineFrame } from "./LineParts";

const CLICKS = { delete: 205, store: 206 };
/**
 * Inclusive: with exactly 5 left the notice is shown.
 */
const FEW_LEFT = 5;

export function CartMerchantSection({ shopData, ...actions }: { shopData: CartMerchantGroup } & LineActions) {
  const lines = linesOf(shopData);
  const tick = (
    <CartTick
      label={`选择${shopData.merchantName ?? "商家"}`}
      checked={areChecked(lines)}
      onChange={(checked) => actions.onChangeStatus(lines, checked)}
    />
  );
  return (
    <MerchantGroup group={shopData} rules={CART_RULES} lead={tick}>
      {lines.map((line) => (
        <Line key={line.cartItemId} line={line} {...actions} />
      ))}
    </MerchantGroup>
  );
}

function Line({ line, ...actions }: { line: CartLine } & LineActions) {
  const { stock } = line;
  // A missing, unreadable or zero quantity is drawn as 1.
  const quantity = Number(line.quantity) || 1;
  const discount = directDiscountOf(line);
  // Stock 4 gives the notice at any quantity, and stock 8 only from quantity 9 on. Stock 0 fails
  // the first test but passes the second, as the quantity is at least 1. With no stock known both
  // are false, since the quantity is then compared with itself.
  const runsShort = (stock >= 1 && stock <= FEW_LEFT) || quantity > (stock ?? quantity);
  // The click is reported here and not in onStore, so the same move made from the long-press menu
  // isn't counted as a press of this button.
  const store = () => {
    actions.onStore(line);
    HelperUtils.uploadAction(CLICKS.store);
  };
  const remove = () => {
    actions.onDelete([line]);
    HelperUtils.uploadAction(CLICKS.delete);
  };
  const tick = (
    <CartTick
      label={`选择${line.skuName ?? "商品"}`}
      checked={line.isChecked}
      onChange={(checked) => actions.onChangeStatus([line], checked)}
    />
  );
  // Adding stops once the quantity reaches the stock, at 4 of 4 for instance; an unknown stock
  // doesn't stop it. A missing price is drawn as 0.
  return (
    <LineFrame
      text="删除"
      onPress={remove}
      second={{ text: "移入\n收藏夹", onPress: store }}
      onLongPress={() => actions.onOpenMenu(line)}
    >
      <LineFace line={line} merchantId={line.merchantId} lead={tick}>
        {runsShort && <Text style={look.stock}>库存剩余{stock}件</Text>}
        {discount && <PromotionTag text={discount} />}
        <Box style={look.foot}>
          <PriceText yuan={line.finalPrice || 0} sign={SPACED} p={52} w="b" small />
          <QuantityStepper
            count={quantity}
            stock={stock}
            addDisable={quantity >= stock}
            countClickAble
            onChange={(count) => actions.onChangeCount(line, count)}
            onPressCount={() => actions.onPressCount(line)}
          />
        </Box>
      </LineFace>
      <Gifts line={line} rules={CART_RULES} style={look.gifts} />
    </LineFrame>
  );
}

/**
 * The automatic margin pushes price and stepper to the bottom of the line, and LEAD indents the
 * gifts.
 */
const look = styles({
  stock: { fontSize: globalstyles.f36, color: ink.orange },
  foot: { marginTop: "auto", flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  gifts: { marginLeft: LEAD },
});
