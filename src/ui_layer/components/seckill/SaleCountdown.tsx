import { CountdownTimer } from "@components/time/CountdownTimer";
import { TimeBoxes, type TimeBoxesProps } from "@components/time/TimeBoxes";
import { clock } from "@platform/clock";
import { useReducer } from "react";
import type { SecKillActivity } from "./flashSale";
import { stateOf } from "./saleStates";

interface SaleCountdownProps extends Pick<TimeBoxesProps, "boxStyle" | "markStyle"> {
  activity: SecKillActivity;
  onTimeEnd?: () => void;
}

const getSeconds = (target: number): number => Math.max(0, Math.floor((target - clock.trueNow()) / 1000));

/** The time until a sale's next phase; nothing where that has no moment. */
export function SaleCountdown({ activity, onTimeEnd, ...face }: SaleCountdownProps) {
  // The timer keeps its last face until it is handed other seconds.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { until } = stateOf(activity.status);
  const target = until && Number(activity[until]);
  if (!target) return null;
  return (
    <CountdownTimer
      key={until}
      seconds={getSeconds(target)}
      onInteral={(left) => <TimeBoxes left={left} from="days" {...face} />}
      onTimeEnd={() => {
        redraw();
        onTimeEnd?.();
      }}
    />
  );
}
