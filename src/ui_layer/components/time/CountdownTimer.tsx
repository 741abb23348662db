import { clock } from "@platform/clock";
import { Screen } from "@platform/Screen";
import type { Stop } from "@platform/stop";
import type { ReactNode } from "react";
import { type CountdownParts, countdownParts } from "./countdownParts";

export interface CountdownTimerProps {
  /** From now to the end; a new value starts the count anew. */
  seconds: number | undefined;
  /** Seconds between two drawings. */
  interal?: number;
  /** Draws what is left. */
  onInteral: (left: CountdownParts) => ReactNode;
  /** Drawn when no time is left. */
  atZero?: ReactNode;
  onTimeEnd?: (() => void) | undefined;
  /** The end is told as soon as it has passed; else two seconds later. */
  endsAtOnce?: boolean;
  /** The seconds come from a stored answer and say nothing of now. */
  dataIsCached?: boolean;
}

interface State {
  seconds: number | undefined;
  left: number;
  /** The moment of the end; no number when there is none. */
  end: number;
}

const END_DELAY_MS = 2000;

const countFrom = (seconds: number | undefined): State => ({
  seconds,
  left: seconds || 0,
  end: clock.now() + 1000 * Number(seconds),
});

/** Counts down to a moment. Its parent draws each state. */
export class CountdownTimer extends Screen<CountdownTimerProps, State> {
  static getDerivedStateFromProps = ({ seconds }: CountdownTimerProps, state: State): State | null =>
    Object.is(seconds, state.seconds) ? null : countFrom(seconds);

  override state: State = this.props.dataIsCached
    ? { seconds: this.props.seconds, left: 0, end: Number.NaN }
    : countFrom(this.props.seconds);

  private stopTicking: Stop = () => {};
  private endCall: Stop | undefined;

  override componentDidMount() {
    this.start();
  }

  override componentDidUpdate(_: CountdownTimerProps, before: State) {
    if (!Object.is(before.seconds, this.state.seconds)) this.start();
  }

  private start(): void {
    this.stopTicking();
    this.stopTicking = this.every(1000 * (this.props.interal || 1), this.tick);
    // The end of the last count is no news once another one runs.
    if (this.state.left > 0) this.dropEndCall();
  }

  private tick = () => {
    const left = (this.state.end - clock.now()) / 1000;
    if (left >= 0) {
      this.setState({ left });
      return;
    }
    this.stopTicking();
    this.endCall ??= this.later(this.props.endsAtOnce ? 0 : END_DELAY_MS, () => {
      this.endCall = undefined;
      this.props.onTimeEnd?.();
    });
  };

  private dropEndCall(): void {
    this.endCall?.();
    this.endCall = undefined;
  }

  override render() {
    const { onInteral, atZero = null } = this.props;
    return this.state.left > 0 ? onInteral(countdownParts(this.state.left)) : atZero;
  }
}
