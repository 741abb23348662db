/*
 * Draws picture, name, variant, quantity and price of a service from the first line of the first
 * merchant in its settlement. Further lines are not shown.
 */
import { LinePicture } from "@components/checkout/OrderedGoods";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { amountOf, globalstyles, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { CartData } from "@store/slices/buycar";

/** What is being bought: the one line of its settlement. */
export function ServiceRow({ of: settlement }: { of: CartData }) {
  // Each step is optional, so an empty settlement still draws a row: "商品名" for the name, 1 for the
  // quantity and 0 if amountOf finds no price. A quantity of 0 is also shown as 1.
  const line = settlement.cartTmerchantList?.[0]?.cartItemRecordList?.[0];
  const spec = line?.specs?.[0]?.displayName ?? "";
  return (
    <Box style={look.row}>
      <LinePicture uri={line?.skuImage} />
      <Box style={look.facts}>
        <Text lines={2} style={look.name}>
          {`${line?.skuName || "商品名"} ${spec} ${line?.quantity || 1}件`}
        </Text>
        <PriceText yuan={amountOf(line?.finalPrice) ?? 0} sign={SPACED} p={60} w="b" small />
      </Box>
    </Box>
  );
}

const look = styles({
  row: {
    padding: `${scale(40)}px ${space.edge}px`,
    flexDirection: "row",
    gap: space.block,
    background: ground.card,
  },
  facts: { flex: 1, justifyContent: "space-between" },
  name: { fontSize: globalstyles.f46, color: ink.main },
});
