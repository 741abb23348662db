/*
 * Decides which buttons a car order gets in its present status and draws them as a bar, with the
 * time left for payment beside them. An order is mapped to a list of captions, and each caption
 * serves both as the button's text and as the key into the handlers that the caller passes in. The
 * bar keeps no state of its own. The pay button and the countdown both rest on secondsToPay, so
 * they appear together or not at all.
 */
import type { OrderDetail } from "@app/services/order/OrderDetail";
import { isOneOf, OrderType, orderStatus } from "@app/services/order/OrderModel";
import { ButtonBar, OrderOperationButton } from "@components/order/OrderOperationBar";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { codeOf, HelperUtils, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

type Button = "立即付款" | "取消订单" | "申请退款" | "评价晒单" | "删除订单";
/**
 * Being a record over the captions, it makes the compiler ask for a handler as soon as Button
 * gains a caption.
 */
export type CarOrderActions = Record<Button, (order: OrderDetail) => void>;

const { NEW_CAR_FLOOR_PRICE, NEW_CAR_FIX_PRICE, NEW_CAR_GROUP_BUY, NEW_CAR_AUCTION, NEW_CAR_RUSH_BUY } =
  OrderType;
const { WAIT_PAY, WAIT_CONFIRM_PAYMENT, WAIT_REFUND, DONE_ORDER, DONE_CANCEL } = orderStatus;
const { WAIT_DELIVER_CAR, WAIT_SING, WAIT_SIGN_CONTRACT } = orderStatus;

/** Sales from which the buyer can't step back once the car is on its way. */
const BINDING = [NEW_CAR_FLOOR_PRICE, NEW_CAR_GROUP_BUY, NEW_CAR_AUCTION, NEW_CAR_RUSH_BUY];

/**
 * Gives 0 in every status but WAIT_PAY, and also when payEndAtSec is missing or no number, since
 * NaN falls through to 0. A fraction is cut off, so "59.9" gives 59. A negative value stays
 * negative, which is why callers compare with > 0.
 */
const secondsToPay = ({ status, payEndAtSec }: OrderDetail) =>
  (status === WAIT_PAY && Math.trunc(Number(payEndAtSec))) || 0;

/** From left to right. */
export function buttonsOf(order: OrderDetail): Button[] {
  const { type, status, isGenEContract, canceling, commentStatus } = order;
  // Yields no button when the condition fails or when the code of canceling is anything but 0.
  const unlessAsked = (button: Button, when: boolean) => (when && codeOf(canceling) === 0 ? [button] : []);
  switch (status) {
    case WAIT_PAY:
      return secondsToPay(order) > 0 ? ["取消订单", "立即付款"] : ["取消订单"];
    case WAIT_CONFIRM_PAYMENT:
      // The comparison with true is strict: an order that doesn't say whether it has a contract
      // gets no button.
      return unlessAsked("取消订单", isGenEContract === true && type === NEW_CAR_FIX_PRICE);
    case WAIT_REFUND:
      return unlessAsked("申请退款", isOneOf([NEW_CAR_FLOOR_PRICE, NEW_CAR_FIX_PRICE], type));
    case WAIT_DELIVER_CAR:
    case WAIT_SING:
    case WAIT_SIGN_CONTRACT:
      // Strict as well: an undefined isGenEContract hides the button. NEW_CAR_FIX_PRICE is not in
      // BINDING, so such an order keeps it.
      return unlessAsked("申请退款", isGenEContract === false && !isOneOf(BINDING, type));
    case DONE_ORDER:
      return commentStatus ? ["删除订单"] : ["删除订单", "评价晒单"];
    case DONE_CANCEL:
      return ["删除订单"];
    default:
      return [];
  }
}

interface CarOrderBarProps {
  order: OrderDetail;
  actions: CarOrderActions;
  onPayTimeEnd: () => void;
}

export function CarOrderBar({ order, actions, onPayTimeEnd }: CarOrderBarProps) {
  const buttons = buttonsOf(order);
  const seconds = secondsToPay(order);
  // No buttons means no bar at all, for instance for a WAIT_REFUND order whose canceling code is
  // not 0.
  if (buttons.length === 0) return null;
  // The timer's interval is chosen from the seconds at drawing: 45 gives 1, 600 gives 60. A tap
  // reaches its handler only if checkQuick, asked with the caption, agrees.
  return (
    <ButtonBar>
      {seconds > 0 && (
        <CountdownTimer
          seconds={seconds}
          interal={seconds < 60 ? 1 : 60}
          onInteral={(left) => <TimeLeft {...left} />}
          onTimeEnd={onPayTimeEnd}
        />
      )}
      {buttons.map((desc) => (
        <OrderOperationButton
          key={desc}
          desc={desc}
          needHighlight={desc === "立即付款"}
          onButtonPress={() => HelperUtils.checkQuick(desc) && actions[desc](order)}
        />
      ))}
    </ButtonBar>
  );
}

function TimeLeft({ days, hours, minutes, seconds }: CountdownParts) {
  // Days are folded into hours: 1 day, 2 hours and 5 minutes read as 26小时5分钟. Seconds show only
  // when no whole minute is left, as in 0分钟 42秒.
  const allHours = days * 24 + hours;
  return (
    <Box style={look.left}>
      <Text style={look.label}>付款剩余时间</Text>
      <Text style={look.time}>
        {allHours + minutes > 0 ? `${allHours}小时${minutes}分钟` : `0分钟 ${seconds}秒`}
      </Text>
    </Box>
  );
}

const look = styles({
  left: { flex: 1, paddingLeft: space.edge },
  label: { fontSize: scale(36), color: ink.note },
  time: { fontSize: scale(44), fontWeight: 600, color: ink.red },
});
