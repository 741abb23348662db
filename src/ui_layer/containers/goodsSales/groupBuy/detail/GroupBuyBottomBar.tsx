/*
 * Draws the bar under a group buy, with the cart, buying alone and buying as a group. The parent
 * supplies the SKU, the status and the handlers; this component decides what the group button does
 * in each status.
 */
import { merchantPriceOf } from "@app/services/goods/sku";
import { icons } from "@assets/icons";
import { DetailFootBar, FootIcon } from "@components/detail/DetailFootBar";
import { type Amount, codeOf, ink, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import type { GoodsSku } from "@store/GoodsDetail";
import { InkedPrice } from "../../saleParts";
import { alertWithBottoms, OfferStatus } from "../offerStatus";

/**
 * Keyed by status. A status without an entry has no message, and the group button then does
 * nothing when tapped.
 */
const WHY_NOT: Partial<Record<number, string>> = {
  [OfferStatus.STARTING]: "团购未开始，看看别的团购商品！",
  [OfferStatus.ENDED]: "团购已结束，看看别的团购商品！",
};

interface GroupBuyBottomBarProps {
  status: number;
  groupNumber: number | undefined;
  currentSku: GoodsSku;
  onBuyCarPress: () => void;
  onSingleBuyPress: () => void;
  onPurchasePress: () => void;
}

const price = (yuan: Amount) => <InkedPrice yuan={yuan} asGiven p={52} w="b" />;

/**
 * The status affects the group button alone: the cart and buying alone call their handlers in any
 * status. When the offer is not running, the group button turns grey but stays tappable, so that
 * it can explain why. A missing group number is shown as 0.
 */
export function GroupBuyBottomBar({ status, groupNumber, currentSku, ...on }: GroupBuyBottomBarProps) {
  const runs = codeOf(status) === OfferStatus.RUNNING;
  const why = WHY_NOT[status];
  return (
    <DetailFootBar
      second={{
        text: price(merchantPriceOf(currentSku)),
        note: "单独购买",
        style: look.alone,
        onPress: on.onSingleBuyPress,
      }}
      main={{
        text: price(currentSku.salePrice),
        note: `${groupNumber ?? 0}人团`,
        style: [look.group, !runs && look.off],
        onPress: runs ? on.onPurchasePress : () => why && alertWithBottoms(why),
      }}
    >
      <Box style={look.cart}>
        <FootIcon icon={icons.addToCart} caption="加入购物车" onPress={on.onBuyCarPress} />
      </Box>
    </DetailFootBar>
  );
}

const look = styles({
  cart: { flex: 464 },
  alone: { flex: 335 },
  group: { flex: 443 },
  off: { color: ink.second, background: stroke.divider },
});
