import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { TimeBoxes } from "@components/time/TimeBoxes";
import { ground, ink } from "@globals";
import { clock } from "@platform/clock";
import { Box } from "@platform/view/Box";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useState } from "react";
import { lotteryText } from "./parts";

export const DRAWING = "正在揭晓，请等待...";

interface LotteryDrawCountdownProps {
  /** Seconds until the draw, as of `startSec`. Both are read once. */
  sec: number | string | undefined;
  startSec: number;
  countDownFun?: () => void;
  /** From the last second on it says that the draw is under way. */
  jiexiaoView?: boolean;
  /** Of the label, the boxes, their digits and the colons, where they don't stand on red. */
  jxStyle?: Style;
  tempViewItemStyle?: Style;
  tempViewItemTextStyle?: Style;
  tempSeparatorStyle?: Style;
}

/** Ticks come a little late: counted from the middle of a second, none is skipped. */
const HALF_SECOND = 0.5;

const secondsLeft = ({ sec, startSec }: LotteryDrawCountdownProps): number =>
  Math.max(0, Math.trunc(Number(sec) || 0) - Math.trunc(clock.now() / 1000 - startSec));

/** Hours, minutes and seconds until a stage is drawn. */
export function LotteryDrawCountdown(props: LotteryDrawCountdownProps) {
  const { countDownFun, jiexiaoView, jxStyle, tempViewItemStyle, tempViewItemTextStyle } = props;
  const [seconds] = useState(() => secondsLeft(props) + HALF_SECOND);
  const [ended, setEnded] = useState(false);

  const face = (left?: CountdownParts) => {
    const isLastSecond = !left || (left.days + left.hours + left.minutes === 0 && left.seconds <= 1);
    if (jiexiaoView && isLastSecond) return <Text style={[lotteryText.note, look.red]}>{DRAWING}</Text>;
    return (
      <Box style={look.row}>
        <Text style={[lotteryText.onRed, jxStyle]}>揭晓倒计时：</Text>
        <TimeBoxes
          left={left}
          boxStyle={[look.box, tempViewItemStyle, tempViewItemTextStyle]}
          markStyle={[lotteryText.onRed, props.tempSeparatorStyle]}
        />
      </Box>
    );
  };
  const end = () => {
    setEnded(true);
    countDownFun?.();
  };
  return ended ? face() : <CountdownTimer seconds={seconds} onInteral={face} onTimeEnd={end} endsAtOnce />;
}

const look = styles({
  row: inRow,
  box: { color: ink.red, background: ground.card },
  red: { color: ink.red },
});
