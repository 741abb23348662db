import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { TimeBoxes, type TimeBoxesProps } from "@components/time/TimeBoxes";
import { amountOf, ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { useRef } from "react";

interface SecondTimerProps extends Pick<TimeBoxesProps, "boxStyle" | "markStyle"> {
  /** Milliseconds, counted from the answer that has brought them. */
  remainingTime: number | undefined;
  timeOverCallBack?: (() => void) | undefined;
  timerTitle?: string;
}

/** The time left: days while there are any, then hours, minutes and seconds. */
export function SecondTimer({
  remainingTime,
  timeOverCallBack,
  timerTitle,
  boxStyle,
  markStyle,
}: SecondTimerProps) {
  const seconds = Math.max(0, amountOf(remainingTime) ?? 0) / 1000;
  const hasEnded = useRef(false);
  // An end makes the screen load again; an answer that still has no time left must not do so once more.
  const end = () => {
    if (seconds > 0 || !hasEnded.current) timeOverCallBack?.();
    hasEnded.current = true;
  };
  const pens = { boxStyle: [look.box, boxStyle], markStyle: [look.mark, markStyle] };
  const face = (left: CountdownParts) => (
    <TimeBoxes left={left} from={left.days > 0 ? "days" : "hours"} marks="clock" {...pens} />
  );
  return (
    <Box style={look.row}>
      {timerTitle && <Text style={pens.markStyle}>{timerTitle}</Text>}
      <CountdownTimer
        seconds={seconds}
        onInteral={face}
        atZero={<TimeBoxes {...pens} />}
        endsAtOnce
        onTimeEnd={end}
      />
    </Box>
  );
}

const look = styles({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: scale(10) },
  box: { minWidth: 0, padding: "1px 2px" },
  mark: { fontSize: scale(38), color: ink.red },
});
