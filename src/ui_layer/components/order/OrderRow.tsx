/*
 * Draws one card of the order list from a record with child orders. `OrderRow` cleans up the
 * lists, and `layoutOf` picks how the goods and the price line look and which record the buttons
 * act on. A lone order takes the first fitting entry of `KINDS`, or `SINGLE_ITEM`; several share
 * one price line and one set of buttons. Those buttons are chosen by the first order, yet act on
 * the whole group, while the delete entry in a seller line acts on its own order.
 */
import type { OrderDetail, OrderItem, ParentOrderRecord } from "@app/services/order/OrderDetail";
import {
  isOneOf,
  MaintainLine,
  type OperationType,
  OrderChannel,
  OrderSerial,
  OrderType,
  operations,
  orderListOperateMirror,
  pay_time_end,
} from "@app/services/order/OrderModel";
import { ground, space } from "@globals";
import { listOf } from "@network/read";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Fragment, type ReactNode } from "react";
import { OrderGoodsItemRow } from "./OrderGoodsItemRow";
import { OrderOperationBar } from "./OrderOperationBar";
import {
  OrderRowCar,
  OrderRowPictures,
  OrderRowPrice,
  type OrderRowPriceProps,
  OrderRowSeller,
} from "./orderRowParts";

/**
 * Besides the button types this carries `pay_time_end`, sent when the countdown runs out rather
 * than by a tap.
 */
export type OpratePress = (operation: OperationType | typeof pay_time_end, order: OrderDetail) => void;

/**
 * `items` is certain here because `OrderRow` passes it through `listOf` first.
 */
type Order = OrderDetail & { items: OrderItem[] };
type Body = (order: Order, open: () => void) => ReactNode;

interface RowKind {
  fits: (order: Order) => boolean;
  body: Body;
  price: (order: Order) => OrderRowPriceProps;
}

const { CAR_LIFE_ACTUAL_GOODS, CAR_LIFE_MAINTAIN, CAR_LIFE_PUNISHMENT, CAR_LIFE_YEAR_CARD } = OrderType;

/**
 * Shows only the first item and puts the order's amount in place of its price, so a shown price is
 * that of the whole order. An order without items draws nothing here.
 */
const firstLine =
  (showPrice: boolean): Body =>
  ({ items: [line], type, paymentMethodId, orderAmount }, open) =>
    line && (
      <OrderGoodsItemRow
        item={{ ...line, salePrice: orderAmount }}
        orderType={type}
        paymentMethodId={paymentMethodId}
        showPrice={showPrice}
        onItemPress={open}
      />
    );
const pictures: Body = ({ items }, open) => <OrderRowPictures lines={items} onPress={open} />;

/**
 * A missing count reads as 0. The count 2 with "件商品" gives "共2件商品".
 */
const counted = ({ orderAmount, status }: OrderDetail, count: number | undefined, unit: string) => ({
  count: `共${count ?? 0}${unit}`,
  amount: orderAmount,
  status,
});

/**
 * Maintenance orders count labour lines only: one labour line and two others make "共1个项目".
 */
const itemsOfService = ({ type, items }: Order) =>
  type === CAR_LIFE_MAINTAIN ? items.filter((line) => line.type === MaintainLine.LABOUR) : items;

/**
 * Stands outside `KINDS` as the last resort, for instance for goods with a single item.
 */
const SINGLE_ITEM: RowKind = {
  fits: () => true,
  body: (order, open) =>
    firstLine(isOneOf([CAR_LIFE_PUNISHMENT, CAR_LIFE_YEAR_CARD], order.type))(order, open),
  // Fines are counted by items, the rest by the quantity of the first item.
  price: (order) =>
    order.type === CAR_LIFE_PUNISHMENT
      ? counted(order, order.items.length, "个违章")
      : counted(order, order.items[0]?.quantity, "件商品"),
};

/** For an order that stands alone; the first kind that fits draws it. */
const KINDS: readonly RowKind[] = [
  {
    // Tested before the order type, so a new car gets this look whatever its `type`.
    fits: ({ mallType }) => mallType === OrderChannel.NEW_CAR,
    body: ({ items }, open) => <OrderRowCar lines={items} onPress={open} />,
    price: ({ prepaidAmount }) => ({ count: "定金：", amount: prepaidAmount }),
  },
  {
    fits: ({ type }) => isOneOf(OrderSerial.CAR_LIFE_SERVE_SERIAL, type),
    body: firstLine(false),
    price: (order) => counted(order, itemsOfService(order).length, "个项目"),
  },
  {
    // A single item falls through to `SINGLE_ITEM`, which has room for its name.
    fits: ({ type, items }) => type === CAR_LIFE_ACTUAL_GOODS && items.length > 1,
    body: pictures,
    // Counts pieces, not lines, by the total the order itself gives.
    price: (order) => counted(order, order.totalQuantity, "件商品"),
  },
];

/**
 * Applied to each order of a group by itself, so single lines and picture strips can stand in one
 * card.
 */
const inGroup: Body = (order, open) => (order.items.length > 1 ? pictures : firstLine(false))(order, open);

/** How a row is drawn, and which record its buttons act on. */
function layoutOf(record: ParentOrderRecord, first: Order, orders: readonly Order[]) {
  if (orders.length === 1) {
    // `find` stops at the first match, so the order of `KINDS` decides between kinds that both
    // fit.
    const { body, price } = KINDS.find(({ fits }) => fits(first)) ?? SINGLE_ITEM;
    return { body, price: price(first), subject: first };
  }
  // The group's own fields come first and the orders fill the gaps. If the record has no `items`,
  // orders with 1 and 3 items give it 4.
  const subject = {
    ...record,
    type: record.type ?? first.type,
    mallType: record.mallType ?? first.mallType,
    items: record.items ?? orders.flatMap(({ items }) => items),
  };
  // The amount is the record's, the status is the first order's, and the count is the number of
  // orders.
  return {
    body: inGroup,
    price: counted({ ...record, status: first.status }, orders.length, "个订单"),
    subject,
  };
}

interface OrderRowProps {
  record: ParentOrderRecord;
  opratePress: OpratePress;
  onOpen: (order: OrderDetail) => void;
}

/** One card of the order list: an order, or several that are paid together. */
export function OrderRow({ record, opratePress, onOpen }: OrderRowProps) {
  // Callbacks receive these copies with cleaned `items`, not the objects of the record.
  const orders = listOf(record.childOrderList).map((order) => ({ ...order, items: listOf(order.items) }));
  const [first] = orders;
  // A record without orders leaves no card.
  if (!first) return null;
  const { body, price, subject } = layoutOf(record, first, orders);
  return (
    <Box style={look.card}>
      {orders.map((order) => (
        <Fragment key={order.id}>
          <OrderRowSeller order={order} onDelete={() => opratePress(operations.DELETE.type, order)} />
          {body(order, () => onOpen(order))}
        </Fragment>
      ))}
      <OrderRowPrice {...price} />
      <OrderOperationBar
        operates={orderListOperateMirror(first.mallType, first.type, first.status)}
        timerSecond={first.payEndAtSec}
        commentStatus={first.commentStatus}
        onButtonPress={(type) => opratePress(type, subject)}
        onPayTimeEnd={() => opratePress(pay_time_end, subject)}
      />
    </Box>
  );
}

const look = styles({ card: { marginTop: space.block, background: ground.card } });
