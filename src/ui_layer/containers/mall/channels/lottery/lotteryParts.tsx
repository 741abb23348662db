/*
 * Holds the pieces that the lottery cards share: the rule for a stage's status, a one-line fact,
 * the progress of the shares and the countdown to the draw. A card switches on `statusOf` and then
 * hands its stage to the piece that fits. The pieces keep no state themselves; the end of a
 * countdown is reported through `onRefresh`.
 */
import { type LotteryStage, LotteryStatus } from "@app/services/newCar/saleStates";
import { ProgressBar } from "@components/basics/ProgressBar";
import { StringUtil } from "@components/basics/StringUtil";
import { cardText } from "@components/newCar/channel/cards";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { TimeBoxes } from "@components/time/TimeBoxes";
import { codeOf, scale } from "@globals";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

export interface StageProps {
  lottery: LotteryStage;
  onPress: (stage: LotteryStage) => void;
  /** Hears when the countdown to the draw has run out. */
  onRefresh: () => void;
}

/**
 * A stage without `lotteryInfo` counts as in progress; otherwise the status inside it decides.
 */
export const statusOf = ({ lotteryInfo }: LotteryStage): number =>
  lotteryInfo ? codeOf(lotteryInfo.status) : LotteryStatus.DUO_BAO_IN_PROGRESS;

/** A label with its figure or name, which is red unless `plain`. */
export const Fact = ({
  label,
  plain,
  children,
}: {
  label: string;
  plain?: boolean;
  children?: ReactNode;
}) => (
  <Text lines={1} style={cardText.note}>
    {label}
    <Text style={!plain && cardText.figure}>{children}</Text>
  </Text>
);

/**
 * The defaults of 10000 and 10 apply only to props left out. `SharesLeft` passes 0 for missing
 * numbers, so it never falls back on them.
 */
interface LotteryProgressBarProps {
  total?: number;
  join?: number;
  progressWidth?: number;
  progressHeight?: number;
}

/** @public */
export function LotteryProgressBar({ total = 10000, join = 10, ...size }: LotteryProgressBarProps) {
  const { progressWidth: width = scale(379), progressHeight: height = scale(20) } = size;
  return <ProgressBar done={join} total={total} style={{ width, height }} />;
}

export const SharesLeft = ({ lottery }: Pick<StageProps, "lottery">) => (
  <>
    <LotteryProgressBar total={lottery.totalNumber ?? 0} join={lottery.joinNumber ?? 0} />
    <Fact label="剩余人次:">{lottery.remainsNumber ?? 0}</Fact>
  </>
);

const Drawing = () => <Fact label="">正在开奖中...</Fact>;

/**
 * The key gives another stage a fresh timer instead of the remains of the last one.
 */
export function DrawCountdown({ lottery, onRefresh }: Omit<StageProps, "onPress">) {
  // Without a positive time `atZero` is false, so no "drawing" text claims that a draw is under
  // way.
  const seconds = lottery.lotteryTimeSec ?? 0;
  return (
    <>
      <Text style={cardText.note}>揭晓倒计时</Text>
      <CountdownTimer
        key={lottery.stageId}
        seconds={seconds}
        onInteral={(left) => (StringUtil.isCountDownOver(left) ? <Drawing /> : <TimeBoxes left={left} />)}
        atZero={seconds > 0 && <Drawing />}
        onTimeEnd={onRefresh}
      />
    </>
  );
}
