/*
 * Shows the buttons an order allows and reports a tap by its operation type; what the operation
 * does is up to the caller. `OrderOperationBar` turns the set of operations into buttons inside a
 * `ButtonBar`, with the delete entry apart on the left. The pay button also carries a countdown,
 * whose end travels up through `onTimeEnd` to `onPayTimeEnd`. The only state kept is whether that
 * countdown has ended once.
 */
import "@app/services/user/notices";
import { type OperationSet, type OperationType, operations } from "@app/services/order/OrderModel";
import { twoDigits } from "@app/services/times";
import { icons } from "@assets/icons";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { ground, ink, scale, space, themeColor } from "@globals";
import { events } from "@platform/events";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useState } from "react";
import { CommonStyle } from "./CommonStyle";

const { PAY, CONFIRM_RECEIVED, COMMENT, DELETE } = operations;

interface OrderOperationBarProps {
  /**
   * Pairs of label and type, drawn in the order of the set.
   */
  operates: OperationSet | undefined;
  /** Left to pay. */
  timerSecond?: number | undefined;
  /**
   * Adds the delete entry at the left; it reports `DELETE` through `onButtonPress` like the other
   * buttons.
   */
  needDeleteButton?: boolean;
  commentStatus?: number | undefined;
  onPayTimeEnd?: () => void;
  onButtonPress: (type: OperationType) => void;
}

/** What can be done with an order: under its detail, and in its row of the list. */
export function OrderOperationBar(props: OrderOperationBarProps) {
  const { operates, timerSecond, needDeleteButton, commentStatus, onPayTimeEnd, onButtonPress } = props;
  // A missing set counts as empty. The comment button goes once `commentStatus` is anything but 0
  // or missing.
  const buttons = [...(operates ?? [])].filter(([, type]) => type !== COMMENT.type || !commentStatus);
  // Returning null spares the page an empty strip with a border on top.
  if (buttons.length === 0 && !needDeleteButton) return null;
  return (
    <ButtonBar>
      {needDeleteButton && (
        <Touch style={look.delete} onPress={() => onButtonPress(DELETE.type)}>
          <Icon source={icons.bin} size={scale(48)} color={ink.second} />
          <Text style={look.deleteText}>{DELETE.desc}</Text>
        </Touch>
      )}
      {buttons.map(([desc, type]) => (
        <OrderOperationButton
          key={desc}
          desc={desc}
          needHighlight={type === PAY.type || type === CONFIRM_RECEIVED.type}
          needTimer={type === PAY.type}
          timerSecond={timerSecond}
          onTimeEnd={onPayTimeEnd}
          onButtonPress={() => onButtonPress(type)}
        />
      ))}
    </ButtonBar>
  );
}

/**
 * Exported apart from the operations, so that other buttons can stand in the same bar.
 */
export const ButtonBar = ({ children }: { children: ReactNode }) => <Box style={look.bar}>{children}</Box>;

interface OrderOperationButtonProps {
  desc: string;
  needHighlight?: boolean;
  /**
   * Separate from `needHighlight`, because the receipt button is highlighted too but has no
   * countdown.
   */
  needTimer?: boolean;
  timerSecond?: number | undefined;
  onTimeEnd?: (() => void) | undefined;
  onButtonPress: () => void;
}

export function OrderOperationButton(props: OrderOperationButtonProps) {
  const { desc, needHighlight, needTimer, timerSecond, onTimeEnd, onButtonPress } = props;
  return (
    <Touch style={[look.button, needHighlight && look.highlighted]} onPress={onButtonPress}>
      <Text style={[look.label, needHighlight && look.onRed]}>{desc}</Text>
      {needTimer && <PayCountdown seconds={timerSecond} onTimeEnd={onTimeEnd} />}
    </Touch>
  );
}

/**
 * At its end the service cancels the order, and the page loads it again. If that again has no time left, asking once
 * more would never end.
 */
function PayCountdown({ seconds, onTimeEnd }: { seconds?: number | undefined; onTimeEnd?: () => void }) {
  const [hasEnded, setEnded] = useState(false);
  // `Number(undefined)` is NaN, and NaN is not above 0, so missing seconds count as no time left.
  // Before the first end the timer is mounted whatever `seconds` holds. After it, a reload that
  // brings 0 removes the timer, while one that brings 120 keeps it.
  if (hasEnded && !(Number(seconds) > 0)) return null;
  const end = () => {
    // Set before the reload is asked for, so that the guard above already holds when the answer
    // arrives.
    setEnded(true);
    events.emit("couponsChanged", undefined);
    onTimeEnd?.();
  };
  return (
    <CountdownTimer
      seconds={seconds}
      onInteral={(left) => <Text style={[look.label, look.onRed, look.time]}>{timeLeftText(left)}</Text>}
      onTimeEnd={end}
    />
  );
}

/**
 * Gives the text beside the pay label, in two parts at most, so the button stays narrow.
 */
function timeLeftText({ days, hours, minutes, seconds }: CountdownParts): string {
  // Days are folded into hours: 2 days and 3 hours make 51.
  const allHours = days * 24 + hours;
  // With nothing left the text is empty, so no row of zeros stands beside the label.
  if (allHours + minutes + seconds === 0) return "";
  // From one hour up, seconds are dropped: 51 hours, 5 minutes and 9 seconds show 51 and 5. Below
  // an hour the pair is minutes and seconds.
  const shown = allHours > 0 ? [allHours, minutes] : [minutes, seconds];
  return shown.map(twoDigits).join(":");
}

/**
 * `highlighted` and `onRed` belong together, background and text. `tabular-nums` gives digits one
 * width, so the label doesn't shift as the time runs.
 */
const look = styles({
  bar: {
    minHeight: scale(190),
    ...inRow,
    justifyContent: "flex-end",
    borderTop: CommonStyle.hairline,
    background: ground.card,
  },
  delete: {
    flex: 1,
    alignSelf: "stretch",
    paddingLeft: space.edge,
    ...inRow,
    gap: space.tight,
  },
  deleteText: { fontSize: scale(38), color: ink.second },
  button: {
    minWidth: scale(308),
    minHeight: scale(110),
    marginRight: scale(30),
    padding: `0 ${scale(36)}px`,
    ...inRow,
    justifyContent: "center",
    gap: space.tight,
    borderRadius: scale(55),
    background: ground.page,
  },
  highlighted: { background: themeColor },
  label: { fontSize: scale(44), color: ink.main },
  onRed: { color: ink.onColour },
  time: { fontVariantNumeric: "tabular-nums" },
});
