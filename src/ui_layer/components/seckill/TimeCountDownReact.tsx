/*
 * Counts down to a fixed moment in three boxes for hours, minutes and seconds. The moment is
 * worked out once from the props; after mounting, a step runs every second, measures what is left
 * against the clock, stores it and schedules the next step. The chain ends by itself when a step
 * finds the moment passed or unusable, and the last figures stay.
 */
import { timeOfDigits, twoDigits } from "@app/services/times";
import { f40, LogInfo, scale } from "@globals";
import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** @public */
export const TYPE_TIME_TIMESTAMP = 1;
/** @public */
export const TYPE_TIME_DATE = 2;

interface TimeCountDownProps {
  timeType?: number;
  /** Milliseconds since the epoch, or China's "20170512183000". It is read once. */
  timeSource?: number | string;
  backgroundColor?: string;
  /** Width and height of each box. */
  w_h?: number | "";
  fontSize?: number | "";
  color?: string;
}

/**
 * Caps the hours box alone. For 360300 seconds, which is 100 hours and 5 minutes, the boxes hold
 * 99, 5 and 0.
 */
const MOST_HOURS = 99;

/**
 * Any type other than `TYPE_TIME_DATE` is read as a plain number, so text that is no number gives
 * NaN.
 */
function endOf({ timeType = TYPE_TIME_TIMESTAMP, timeSource = "" }: TimeCountDownProps): number {
  return timeType === TYPE_TIME_DATE ? timeOfDigits(String(timeSource)) : Number(timeSource);
}

/** Hours, minutes and seconds until a moment. It stands still once that has passed, or is no date. */
export class TimeCountDownReact extends Screen<TimeCountDownProps, { left: number }> {
  override state = { left: 0 };
  /**
   * A new moment needs a new instance, for example through another `key`.
   */
  private readonly end = endOf(this.props);

  /**
   * The first step comes after one second, and until then the boxes show zeros.
   */
  override componentDidMount() {
    LogInfo("TimeCountDownReact 时间戳:", this.props.timeSource);
    LogInfo("TimeCountDownReact 日期:", new Date(this.end));
    this.later(1000, this.step);
  }

  private step = () => {
    // Measured anew each time and not counted down by one, so late timers add up to no error. With
    // 90500 milliseconds to go this gives 90, shown as 1 minute and 30 seconds.
    const left = Math.floor((this.end - clock.trueNow()) / 1000);
    // Written as a negation so that NaN stops the chain as well; `left < 0` would let it run on.
    // Zero still passes, so the last second is drawn before the stop.
    if (!(left >= 0)) return LogInfo("TimeCountDownReact 停止计时:", new Date(this.end));
    this.setState({ left });
    this.later(1000, this.step);
  };

  override render() {
    const { backgroundColor, w_h, fontSize, color } = this.props;
    const { left } = this.state;
    // An empty string or 0 falls back to the default, here as in the frame below.
    const pen = (size: number) => ({ fontSize: fontSize || size, color: color || "#F32E37" });
    const frame = {
      minWidth: w_h || scale(62),
      minHeight: w_h || scale(53),
      backgroundColor: backgroundColor || "#FEEAEB",
    };
    const box = (figure: number, size: number) => (
      <Box style={[look.box, frame]}>
        <Text style={pen(size)}>{twoDigits(figure)}</Text>
      </Box>
    );
    return (
      <Box style={look.row}>
        {box(Math.min(MOST_HOURS, Math.floor(left / 3600)), f40)}
        <Text style={pen(f40)}>:</Text>
        {box(Math.floor(left / 60) % 60, f40)}
        <Text style={pen(14)}>:</Text>
        {box(left % 60, 14)}
      </Box>
    );
  }
}

const look = styles({
  row: { ...inRow, gap: scale(10) },
  box: { ...centred, borderRadius: 2 },
});
