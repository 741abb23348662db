/*
 * Lays out the cart from top to bottom: a section for each merchant, then one for the invalid
 * goods if there are some, or a picture with advice when the cart has no items. The line actions
 * pass through unchanged to the merchants, while the invalid goods get onDelete alone, as they
 * can't be ticked or counted.
 */
import { emptyCart } from "@assets/buycar";
import { globalstyles, ink, scale, space } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartData } from "@store/slices/buycar";
import { CartMerchantSection } from "./CartMerchantSection";
import { hasItems, type LineActions } from "./cartLines";
import { InvalidGoodsSection } from "./InvalidGoodsSection";

/** The lines by merchant, then those that can no longer be bought. */
export function CartListView({ cart, ...actions }: { cart: CartData } & LineActions) {
  if (!hasItems(cart)) return <EmptyCart />;
  // listOf makes an array of the field, so its length can be read below without a check for a
  // missing list.
  const invalid = listOf(cart.cartItemInvalids);
  return (
    <Box style={look.list}>
      {listOf(cart.cartTmerchantList).map((group) => (
        <CartMerchantSection key={group.merchantId} shopData={group} {...actions} />
      ))}
      {invalid.length > 0 && <InvalidGoodsSection shopData={invalid} onDelete={actions.onDelete} />}
    </Box>
  );
}

const EmptyCart = () => (
  <Box style={look.empty}>
    <Picture source={emptyCart} fit="contain" style={look.picture} />
    <Text style={look.title}>购物车空空如也~</Text>
    <Text style={look.advice}>快来挑几件好货吧!</Text>
  </Box>
);

const { f44, f50 } = globalstyles;
/**
 * Both outer boxes grow with the scroll content around them, so the empty cart's message sits in
 * the middle of the height that is left.
 */
const look = styles({
  list: { flexGrow: 1, paddingBottom: scale(40) },
  empty: {
    flexGrow: 1,
    padding: `${scale(160)}px 0`,
    alignItems: "center",
    justifyContent: "center",
    gap: space.near,
  },
  picture: { width: scale(600), height: scale(420) },
  title: { marginTop: space.near, fontSize: f50, color: ink.main },
  advice: { fontSize: f44, color: ink.note },
});
