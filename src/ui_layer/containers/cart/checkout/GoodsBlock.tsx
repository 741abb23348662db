/*
 * Shows the goods of a checkout in the space they need: nothing without a checked group, one line
 * in full with its rules, and several as a few pictures with the number of pieces. A press on that
 * strip opens the full list.
 */
import { checkedGroups, checkedLines } from "@app/services/order/settlement";
import { LinePicture, OrderedGoods } from "@components/checkout/OrderedGoods";
import { GOODS_RULES } from "@components/checkout/promotions";
import { RowArrow } from "@components/rows/RowArrow";
import { globalstyles, ground, ink, openScene, scale, space } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CartData } from "@store/slices/buycar";

/**
 * Limits the pictures and nothing else: the number of pieces beside them covers the lines that are
 * left out.
 */
const PICTURES = 3;

/** A single line in full; several as a strip that leads to their list. */
export function GoodsBlock({ of: settlement }: { of: CartData }) {
  const lines = checkedLines(settlement);
  const [group] = checkedGroups(settlement);
  if (!group) return null;
  // One line can lie in one group only, so the first group is enough here.
  if (lines.length === 1) return <OrderedGoods group={group} rules={GOODS_RULES} />;

  // A quantity that is missing, zero or unreadable counts as one piece: 2 and undefined make 3.
  const pieces = lines.reduce((sum, { quantity }) => sum + (Number(quantity) || 1), 0);
  // Hands over the groups unfiltered; the list picks out the checked lines itself.
  const showAll = () => openScene("RealgoodsList", { cartTmerchantList: settlement.cartTmerchantList });
  return (
    <Touch style={look.strip} feedback="underlay" onPress={showAll}>
      {lines.slice(0, PICTURES).map(({ cartItemId, skuImage }) => (
        <LinePicture key={cartItemId} uri={skuImage} />
      ))}
      <Text style={look.count}>共{pieces}件</Text>
      <RowArrow size={scale(50)} />
    </Touch>
  );
}

const look = styles({
  strip: {
    marginTop: space.block,
    padding: scale(36),
    paddingLeft: space.edge,
    flexDirection: "row",
    alignItems: "center",
    gap: scale(20),
    background: ground.card,
  },
  count: { flex: 1, fontSize: globalstyles.f46, color: ink.second, textAlign: "right" },
});
