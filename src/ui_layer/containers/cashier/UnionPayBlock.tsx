/*
 * Draws two rows for a card payment: the order's fee, and the discount worked out from the payment
 * app's answer. The two come from different sources, so the fee still shows when the answer can't
 * be read.
 */
import { payIcons } from "@assets/cashier";
import { PriceText } from "@components/prices/PriceText";
import {
  type Amount,
  amountOf,
  givenText,
  globalstyles,
  ground,
  ink,
  isRecord,
  reducedBy,
  space,
  yuanText,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** What was paid by card, and what the card's issuer has taken off. `data` is the payment app's answer. */
export function UnionPayBlock({ fee, data }: { fee: Amount; data: unknown }) {
  // Anything but a record counts as an empty one, which leaves both amounts undefined instead of
  // throwing.
  const { order_amt, pay_amt } = isRecord(data) ? data : {};
  // The discount is the order amount less the amount paid: "100" and 90 give 10, shown as -￥10.00.
  // The minus belongs to the sign, not to the number.
  return (
    <Box style={look.block}>
      <Box style={look.row}>
        <Icon source={payIcons.apple} size={20} color={ink.main} />
        <Icon source={payIcons.card} size={20} color={ink.red} />
        <Text style={[look.text, look.end]}>
          支付金额: <PriceText inline yuan={givenText(fee)} sign="￥" />
        </Text>
      </Box>
      <Box style={look.row}>
        <Icon source={payIcons.contactless} size={20} color={ink.red} />
        <Text style={look.text}>云闪付立减优惠</Text>
        <PriceText
          inline
          yuan={yuanText(reducedBy(amountOf(order_amt), amountOf(pay_amt)))}
          sign="-￥"
          containerStyle={[look.text, look.end, look.discount]}
        />
      </Box>
    </Box>
  );
}

/**
 * `end` takes the width left over in its row and sets its text to the right, so both amounts line
 * up at that edge.
 */
const look = styles({
  block: { padding: space.edge, gap: space.block, borderRadius: 6, background: ground.inset },
  row: { flexDirection: "row", alignItems: "center", gap: space.near },
  text: { fontSize: globalstyles.f46, color: ink.main },
  end: { flex: 1, textAlign: "right" },
  discount: { color: ink.red },
});
