/*
 * The bar at the foot of the purchase page: the sum to pay, the ways to the rules and the chat,
 * and the submit button. It holds no state and decides nothing; each press goes to `CardPurchase`.
 */
import { icons } from "@assets/icons";
import { MainButton } from "@components/buttons/MainButton";
import { FootIcon } from "@components/detail/DetailFootBar";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, ground, ink, phoneBars, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import rulesSign from "@tabler/icons/outline/file-description.svg?raw";

interface PurchaseBarProps {
  /**
   * May be empty while there are no offers, and is then shown as "--".
   */
  price: Amount;
  onRules: () => void;
  onChat: () => void;
  /**
   * Whatever the handler returns is ignored, so `commit` may leave early with any value.
   */
  onSubmit: () => unknown;
}

/**
 * `keepFocus` matters to the plate: if the press took the focus away, `PlateRow` would clear a
 * wrong entry before `hand` could take it. The sum has the role of a status, so a screen reader
 * can announce its changes.
 */
export const PurchaseBar = ({ price, onRules, onChat, onSubmit }: PurchaseBarProps) => (
  <Box style={look.bar}>
    <Box role="status" style={look.sum}>
      <Text style={look.label}>实付款：</Text>
      <PriceText yuan={price} asGiven sign="￥" p={60} w="b" />
    </Box>
    <FootIcon icon={rulesSign} caption="活动规则" onPress={onRules} />
    <FootIcon icon={icons.chat} caption="客服" onPress={onChat} />
    <MainButton pinned keepFocus text="提交订单" style={look.button} onPress={onSubmit} />
  </Box>
);

/**
 * The padding below keeps the bar's contents clear of the phone's own bottom bar.
 */
const look = styles({
  bar: {
    paddingBottom: phoneBars.bottom,
    ...inRow,
    boxShadow: `0 -1px 0 ${stroke.divider}`,
    background: ground.card,
  },
  sum: { flex: 1, paddingLeft: space.edge, flexDirection: "row", flexWrap: "wrap", alignItems: "baseline" },
  label: { fontSize: scale(42), color: ink.main },
  button: { minWidth: scale(350), minHeight: 0, paddingBottom: 0, alignSelf: "stretch" },
});
