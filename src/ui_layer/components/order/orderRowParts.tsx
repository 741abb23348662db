/*
 * Supplies the pieces from which a row of the order list is put together: a head with seller and
 * status, a body, and a foot with count and amount. The body comes in two forms with the same
 * props, a strip of pictures for several goods or a single car with its attributes. The pieces
 * hold no state; presses and deletion go back to the caller through callbacks.
 */
import type { OrderDetail, OrderItem } from "@app/services/order/OrderDetail";
import {
  haveDeleteOprate,
  isOneOf,
  OrderType,
  operations,
  orderStatus,
  UNPAID_STATUSES,
} from "@app/services/order/OrderModel";
import { icons } from "@assets/icons";
import { shop } from "@assets/order/detailIcons";
import { inYuan } from "@components/prices/figures";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { type Amount, ground, ink, scale, space, stroke, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { CommonStyle } from "./CommonStyle";
import { attributesOf, SnapshotPicture } from "./OrderGoodsItemRow";

/** The `canceling` of an order that may not be deleted. */
const KEPT = 3;

/** The head of an order in the list: who sells, where it stands, and the bin once it is over. */
export function OrderRowSeller({ order, onDelete }: { order: OrderDetail; onDelete: () => void }) {
  // The bin needs two things: the order's channel, type and status must allow deletion, and
  // `canceling` must not be `KEPT`. A missing `canceling` doesn't stand in its way.
  const { mallType, type, status, statusName, canceling, merchant, orderExtendInfo } = order;
  // Maintenance orders name the merchant of the reservation, with no fallback to `merchant`; if
  // either source is missing, the name stays blank.
  const name =
    type === OrderType.CAR_LIFE_MAINTAIN ? orderExtendInfo?.reserveInfo?.merchantName : merchant?.name;
  return (
    <Box style={[CommonStyle.row, look.head]}>
      <Icon source={shop} size={scale(54)} color={ink.second} />
      <Text lines={2} style={look.seller}>
        {name}
      </Text>
      <Text style={[look.status, status === orderStatus.WAIT_PAY && look.due]}>{statusName}</Text>
      {haveDeleteOprate(mallType, type, status) && canceling !== KEPT && (
        <Touch style={look.bin} label={operations.DELETE.desc} onPress={onDelete}>
          <Icon source={icons.bin} size={scale(54)} color={ink.second} />
        </Touch>
      )}
    </Box>
  );
}

export interface OrderRowPriceProps {
  /**
   * Ready-made text, printed as it is before the label and the amount.
   */
  count: string;
  amount: Amount;
  /** Tells whether the amount is due or paid; without it neither is said. */
  status?: number | undefined;
}

/**
 * Everything stands in one right-aligned text, so count, label and amount wrap together.
 */
export function OrderRowPrice({ count, amount, status }: OrderRowPriceProps) {
  // Worked out even without a status, but then not printed. The run of spaces before it shows
  // because `look.sum` sets "pre-wrap"; otherwise it would shrink to one.
  const label = isOneOf(UNPAID_STATUSES, status) ? "应付款" : "实付款";
  // When this comes out empty, the price is left out and the count and label remain.
  const yuan = inYuan(amount);
  return (
    <Box style={look.foot}>
      <Text style={look.sum}>
        {count}
        {status !== undefined && `     ${label}`}
        {yuan && <PriceText inline yuan={yuan} sign={SPACED} containerStyle={look.amount} />}
      </Text>
    </Box>
  );
}

/**
 * Both bodies take the same props so that a caller can swap one for the other.
 */
interface LinesProps {
  lines: readonly OrderItem[];
  /**
   * One handler for the whole body; it isn't told which picture was pressed.
   */
  onPress: () => void;
}

/**
 * The strip shows no names, so the touch area carries them as its label: goods A and B give "A，B".
 * Line ids serve as keys and must differ within an order.
 */
export const OrderRowPictures = ({ lines, onPress }: LinesProps) => (
  <Touch feedback="none" label={lines.map(({ skuName }) => skuName).join("，")} onPress={onPress}>
    <Scroll horizontal contentStyle={[look.block, look.strip]}>
      {lines.map((line) => (
        <SnapshotPicture key={line.id} item={line} />
      ))}
    </Scroll>
  </Touch>
);

/**
 * Draws the first line and ignores the rest. An empty list falls back to an empty object, so the
 * row still appears, with no name, instead of throwing. The count is a fixed "x1". An attribute
 * whose value is the string "0" keeps its name but shows no value: "name: 0" becomes "name: ".
 */
export const OrderRowCar = ({ lines: [car = {}], onPress }: LinesProps) => (
  <Touch style={look.block} feedback="underlay" onPress={onPress}>
    <SnapshotPicture item={car} />
    <Box style={look.words}>
      <Box style={look.title}>
        <Text lines={2} style={look.name}>
          {car.itemExtendinfo?.snapshootInfo?.spuName}
        </Text>
        <Text style={look.note}>x1</Text>
      </Box>
      {attributesOf(car).map(([name, value]) => (
        <Text key={name} lines={1} style={look.note}>{`${name}: ${value === "0" ? "" : value}`}</Text>
      ))}
    </Box>
  </Touch>
);

const look = styles({
  head: { borderBottom: CommonStyle.hairline },
  seller: { flex: 1, fontSize: scale(44), fontWeight: 500, color: ink.main },
  status: { fontSize: scale(42), color: ink.second },
  due: { color: themeColor },
  bin: { paddingLeft: space.block, borderLeft: `1px solid ${stroke.outline}` },
  foot: { padding: `0 ${space.edge}px ${scale(36)}px` },
  sum: { fontSize: scale(40), color: ink.second, textAlign: "right", whiteSpace: "pre-wrap" },
  amount: { marginLeft: space.tight, fontSize: scale(48), fontWeight: 700, color: ink.main },
  block: {
    padding: `${scale(36)}px ${space.edge}px`,
    flexDirection: "row",
    gap: scale(36),
    background: ground.card,
  },
  strip: { gap: space.near },
  words: { flex: 1, gap: space.tight },
  title: { flexDirection: "row", alignItems: "baseline", gap: space.block },
  name: { flex: 1, fontSize: scale(44), lineHeight: "1.35em", color: ink.main },
  note: { fontSize: scale(38), color: ink.note },
});
