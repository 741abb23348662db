/*
 * Draws the top of a refund's detail: its status, a countdown while the present stage has time
 * left, and lines of progress. The countdown hands its parts to timeLeft for drawing and calls
 * timeOverCallBack at its end, so the owner can react. The description is cut into one line per
 * sentence, and the merchant's delivery information follows as a plain line.
 */
import type { RefundDetail } from "@app/services/order/RefundModel";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { ProgressLine } from "./ProgressLine";

interface RefundHeaderProps {
  refund: RefundDetail;
  /** The present stage has run out. */
  timeOverCallBack: () => void;
}

/** The status, the time that its stage has left, and what has happened so far. */
export function RefundHeader({ refund, timeOverCallBack }: RefundHeaderProps) {
  // remainingTime is in milliseconds and is divided by 1000 for the timer. Missing or zero, it
  // leaves the timer out, and then timeOverCallBack isn't called from here either.
  const { statusDes, remainingTime = 0, description, merchantGetInfo } = refund;
  // The filter drops the empty piece behind the last full stop: "甲。乙。" gives two lines, not three.
  const sentences = description?.split("。").filter(Boolean) ?? [];
  return (
    <>
      <Box style={look.status}>
        <Text style={look.name}>{statusDes}</Text>
        {remainingTime > 0 && (
          <CountdownTimer
            seconds={remainingTime / 1000}
            endsAtOnce
            onInteral={timeLeft}
            onTimeEnd={timeOverCallBack}
          />
        )}
      </Box>
      {(sentences.length > 0 || Boolean(merchantGetInfo)) && (
        <Box style={look.messages}>
          {sentences.map((sentence) => (
            <ProgressLine key={sentence} text={sentence} />
          ))}
          {merchantGetInfo && <ProgressLine plain text={merchantGetInfo} />}
        </Box>
      )}
    </>
  );
}

const figure = (value: number) => <Text style={look.figure}>{value}</Text>;

/**
 * 90061 seconds come in as 1, 1, 1 and 1 and read 还剩1天1时1分1秒.
 */
const timeLeft = ({ days, hours, minutes, seconds }: CountdownParts) => (
  <Text style={look.time}>
    还剩{figure(days)}天{figure(hours)}时{figure(minutes)}分{figure(seconds)}秒
  </Text>
);

const look = styles({
  status: { padding: `${scale(64)}px ${space.edge}px`, gap: space.near, background: ground.redTint },
  name: { fontSize: scale(60), fontWeight: 600, color: ink.main },
  time: { fontSize: scale(44), color: ink.second },
  figure: { margin: "0 2px", fontVariantNumeric: "tabular-nums", color: ink.red },
  messages: { padding: `${scale(40)}px ${space.edge}px`, gap: space.tight, background: ground.card },
});
