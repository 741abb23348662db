/*
 * Draws one order of car goods bought in a group and decides what the user can do with it. The
 * status picks an entry of `STANDINGS`, which gives the words, the colour, the buttons and the
 * target of a tap. Those are names, looked up in the `actions` that the row builds from its order
 * at each render. The row keeps no state: sharing and a finished payment go back to the list
 * through `onShare` and `onPaid`. The list in turn uses `showGroup` to open the group's page after
 * a payment.
 */
import { groupAddress, groupShareOf, openGroupPage } from "@app/services/goods/groupLinks";
import { OrderType } from "@app/services/order/OrderModel";
import { openCashier } from "@app/services/order/openCashier";
import { PriceText, SPACED } from "@components/prices/PriceText";
import { type Amount, amountOf, codeOf, costOf, f36, ground, type Id, ink, openScene } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { RowProps } from "./NewCarRow";
import { PurchaseCard } from "./PurchaseCard";

export interface CarLifeGroupOrder {
  /** A `GroupOrderStatus`, as a number or as text. */
  status?: Id;
  groupNumber?: number;
  /** The user's own order; the group's code is the other one. */
  groupJoinCode?: Id;
  groupBuyCode?: Id;
  activityApplyId?: Id;
  activityId?: Id;
  goodsSpuId?: Id;
  groupTime?: string;
  promotion?: string;
  groupBuyOrderExtendInfo?: {
    merchantName?: string;
    merchantId?: Id;
    image?: string;
    goodsSkuName?: string;
    goodsSkuId?: Id;
    salePrice?: Amount;
    quantity?: number;
  };
}

const GroupOrderStatus = {
  WAITING_PAYMENT: 1,
  UNDER_GROUP_PURCHASE: 2,
  ORDER_CANCELED: 3,
  REFUND: 4,
  GROUP_PURCHASE_SUCCESS: 5,
  GROUP_PURCHASE_FAIL: 6,
} as const;

/**
 * The keys are also the names of the row's `actions`, so a new button needs an entry in both.
 */
const BUTTONS = { group: "拼团详情", order: "查看订单", invite: "邀请好友参团", pay: "去支付" };

interface Standing {
  text: string;
  color: string;
  /** Where a tap on the goods leads. */
  opens: "group" | "purchase";
  /**
   * Left out where the status allows nothing but a tap on the goods.
   */
  buttons?: (keyof typeof BUTTONS)[];
}

const S = GroupOrderStatus;
/**
 * Partial, because the service may send a status that isn't listed. For a 9 the lookup gives
 * undefined: the card then shows no status and no buttons, and a tap on it does nothing, but goods
 * and price are still drawn.
 */
const STANDINGS: Partial<Record<number, Standing>> = {
  [S.WAITING_PAYMENT]: { text: "待支付", color: ink.red, opens: "purchase", buttons: ["pay"] },
  [S.UNDER_GROUP_PURCHASE]: {
    text: "拼团中",
    color: ink.orange,
    opens: "group",
    buttons: ["group", "invite"],
  },
  [S.ORDER_CANCELED]: { text: "已取消（未支付）", color: ink.note, opens: "purchase" },
  [S.REFUND]: { text: "已退款", color: ink.note, opens: "purchase" },
  [S.GROUP_PURCHASE_SUCCESS]: {
    text: "拼团成功",
    color: ink.red,
    opens: "group",
    buttons: ["group", "order"],
  },
  [S.GROUP_PURCHASE_FAIL]: { text: "拼团失败", color: ink.note, opens: "purchase", buttons: ["group"] },
};

interface CarLifeRowProps extends RowProps<CarLifeGroupOrder> {
  /**
   * Gets the order as it was before the payment, so its `groupBuyCode` may still be missing.
   */
  onPaid: (order: CarLifeGroupOrder) => void;
}

/**
 * Takes the promotion and the goods out of the order and keeps the remaining fields as `ids`, with
 * `groupBuyCode` repeated as `groupCode`. The shared address and the opened page are both made
 * from these `ids`, so friends and the user reach the same group.
 */
function sharedOf({ groupBuyOrderExtendInfo: bought, promotion, ...order }: CarLifeGroupOrder) {
  const { goodsSkuId, merchantId, goodsSkuName: name, salePrice: price, image: picture } = bought ?? {};
  const ids = { ...order, goodsSkuId, merchantId, groupCode: order.groupBuyCode };
  return { ids, barTitle: name, share: groupShareOf(groupAddress(ids), { name, price, picture, promotion }) };
}

export function showGroup(order: CarLifeGroupOrder, justPaid = false): void {
  const { ids, ...page } = sharedOf(order);
  openGroupPage(ids, { ...page, justPaid });
}

/** Car goods that were bought in a group. */
export function CarLifeRow({ order, onShare, onPaid }: CarLifeRowProps) {
  const { groupJoinCode = "", groupNumber, groupTime } = order;
  const { merchantName, image, goodsSkuName, salePrice, quantity = 0 } = order.groupBuyOrderExtendInfo ?? {};
  // `codeOf` brings a status sent as text to the number that keys the table, so "2" and 2 find the
  // same entry.
  const standing = STANDINGS[codeOf(order.status)];
  // A price of 33.3 and a quantity of 3 come to 99.90, which the card shows and the cashier asks
  // for.
  const amount = costOf(salePrice, quantity);
  // Without a readable price, or with a quantity of 0 (also the default for a missing one), the
  // cashier gets no fee instead of a sum made from incomplete data. The card shows `amount` in
  // either case.
  const fee = amountOf(salePrice) === undefined || !quantity ? undefined : amount;
  // Both ways to the order open the same scene with the same number. A tap on the goods asks for
  // the group purchase (true), the button 查看订单 for the plain order (false).
  const showOrder = (isGroupPurchase: boolean) =>
    openScene("CarLifeGoodsOrderDetail", { isGroupPurchase, orderNum: groupJoinCode });
  // Has to cover the button names as well as both values of `opens`, since the card looks up
  // either kind here.
  const actions = {
    group: () => showGroup(order),
    purchase: () => showOrder(true),
    order: () => showOrder(false),
    invite: () => onShare(sharedOf(order).share),
    pay: () =>
      openCashier(
        { targetId: groupJoinCode, fee, type: String(OrderType.CAR_LIFE_GROUP_BUY), validTime: "24小时" },
        { onPaid: () => onPaid(order) },
      ),
  };
  return (
    <PurchaseCard
      seller={merchantName}
      status={standing}
      picture={image}
      name={
        <>
          <Text style={look.size}>{`${groupNumber ?? 0}人团`}</Text>
          {goodsSkuName}
        </>
      }
      time={groupTime}
      buttons={(standing?.buttons ?? []).map((name) => ({
        text: BUTTONS[name],
        plain: name === "group",
        onPress: actions[name],
      }))}
      onPress={() => standing && actions[standing.opens]()}
    >
      <PriceText text="总计" sign={SPACED} yuan={amount} p={56} w="b" small />
    </PurchaseCard>
  );
}

const look = styles({
  size: {
    marginRight: 6,
    padding: "1px 6px",
    borderRadius: 4,
    fontSize: f36,
    color: ink.onColour,
    background: ground.red,
  },
});
