/*
 * Draws the goods part of an after-sales application: a line for an item with a counter for its
 * pieces, a line for a whole service order, and the small texts and amounts around them. Nothing
 * here keeps state. A tap on the counter sends the new count up through a callback, and the line
 * shows it once the owner passes a changed `line` back. Both kinds of line build their note with
 * the same price and quantity text.
 */
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import { OrderType } from "@app/services/order/OrderModel";
import { afterSalesIcons } from "@assets/afterSales";
import { servicePictures } from "@assets/order";
import { PriceText } from "@components/prices/PriceText";
import { type Amount, ground, ink, scale, space, stroke, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type GoodsFace, GoodsLine, lineText } from "../GoodsLine";
import type { AppliedLine } from "./application";

const boughtText = (price: Amount, quantity: number | undefined) =>
  `价格：￥${yuanText(price)}  已购数量：${quantity ?? 0}`;

/**
 * The price is passed apart from the item, so the caller decides which one is shown. An item
 * without a snapshot gets an undefined `uri`; no substitute is chosen here.
 */
export const faceOf = (item: OrderItem, price: Amount): GoodsFace => ({
  picture: { uri: item.itemExtendinfo?.snapshootInfo?.imgUrl },
  name: item.skuName,
  note: boughtText(price, item.quantity),
});

/** A line of goods, and how many of its pieces go back. */
export function CountedLine({ line, onCount }: { line: AppliedLine; onCount: (count: number) => void }) {
  const { item, applyCount } = line;
  // `to` is the new total, not the difference. The two calls below set the limits: with 3
  // returnable and a count of 3, plus is off and minus asks for 2; at a count of 1 minus is off,
  // so it can't reach 0. A missing `canReturnquantity` counts as 0 and keeps plus off.
  const step = (label: string, icon: string, to: number, works: boolean) => (
    <Touch style={look.step} label={label} disabled={!works} onPress={() => onCount(to)}>
      <Icon source={icon} size={16} color={works ? ink.main : "#ccc"} />
    </Touch>
  );
  return (
    <GoodsLine {...faceOf(item, item.salePrice)}>
      <Box style={look.counting}>
        <Text style={look.countLabel}>申请数量</Text>
        {step("减少", afterSalesIcons.minus, applyCount - 1, applyCount > 1)}
        <Text style={look.count}>{applyCount}</Text>
        {step("增加", afterSalesIcons.plus, applyCount + 1, applyCount < (item.canReturnquantity ?? 0))}
      </Box>
    </GoodsLine>
  );
}

/**
 * Partial makes a lookup possibly undefined to the type checker, so ServiceLine has to name a
 * picture for types not listed.
 */
const SERVICE_PICTURES: Partial<Record<number, string>> = {
  [OrderType.CAR_LIFE_MAINTAIN]: servicePictures.maintain,
  [OrderType.CAR_LIFE_SPRAY]: servicePictures.spray,
};

/** A service order as a whole. */
export function ServiceLine({ order }: { order: OrderDetail }) {
  // An empty address counts as none: the picture then follows the order type, and a missing or
  // unlisted type ends at `wash_car`.
  const uri = order.itemExtendinfo?.snapshootInfo?.imgUrl;
  return (
    <GoodsLine
      picture={uri ? { uri } : (SERVICE_PICTURES[order.type ?? 0] ?? servicePictures.wash_car)}
      name={order.type === OrderType.CAR_LIFE_WASH_CAR ? "美容洗车服务" : "钣喷服务商品"}
      note={boughtText(order.orderAmount, order.totalQuantity)}
    >
      <Text style={lineText.note}>门店:{order.merchant?.name}</Text>
    </GoodsLine>
  );
}

export const Notice = ({ text }: { text: string }) => <Text style={look.notice}>{text}</Text>;

export const Hint = ({ text }: { text: string }) => <Text style={[lineText.note, look.hint]}>{text}</Text>;

/**
 * The price sits inside the label's text, so both run on in one line. An empty note draws nothing,
 * like a missing one.
 */
export const AmountRow = ({ label, amount, note }: { label: string; amount: Amount; note?: string }) => (
  <Box style={look.amountRow}>
    <Text style={look.label}>
      {label}
      <PriceText inline yuan={amount} sign="￥" containerStyle={look.amount} />
    </Text>
    {note && <Text style={lineText.note}>{note}</Text>}
  </Box>
);

const look = styles({
  counting: { marginTop: "auto", ...inRow },
  countLabel: { flex: 1, fontSize: scale(42), color: ink.second },
  step: {
    width: 28,
    height: 28,
    ...centred,
    border: `1px solid ${stroke.outline}`,
    borderRadius: 4,
  },
  count: { minWidth: 36, fontSize: scale(46), color: ink.main, textAlign: "center" },
  notice: {
    padding: `${space.near}px ${space.edge}px`,
    fontSize: scale(38),
    lineHeight: "1.5",
    color: ink.orange,
    background: ground.orangeTint,
  },
  hint: { padding: `0 ${space.edge}px ${space.block}px` },
  amountRow: {
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
  },
  label: { fontSize: scale(46), color: ink.main },
  amount: { fontSize: scale(54), fontWeight: 600, color: ink.red },
});
