import { timeOfDigits } from "@app/services/times";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { TimeBoxes } from "@components/time/TimeBoxes";
import { clock } from "@platform/clock";
import { useState } from "react";

interface LotteryTimeCounterProps {
  /** The target by China's clocks, as fourteen digits: "20260318093000". Only the first one counts. */
  timeSource: string;
  backgroundColor?: string;
  color?: string;
  colonColor?: string;
  /** The side of a box. */
  w_h?: number;
  fontSize?: number;
}

/** Hours, minutes and seconds until a time of the calendar. */
export function LotteryTimeCounter({ timeSource, colonColor, w_h, ...box }: LotteryTimeCounterProps) {
  const [seconds] = useState(() => (timeOfDigits(timeSource) - clock.trueNow()) / 1000);
  const boxStyle = { ...box, minWidth: w_h, minHeight: w_h };
  const face = (left?: CountdownParts) => (
    <TimeBoxes left={left} boxStyle={boxStyle} markStyle={{ color: colonColor }} />
  );
  return <CountdownTimer seconds={seconds} onInteral={face} atZero={face()} />;
}
