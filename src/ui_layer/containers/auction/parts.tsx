/*
 * Small building blocks of auction screens: an amount in yuan, a countdown and the section that
 * shows the car. The countdown corrects the seconds it is given for the age of the answer that
 * told them, so it depends on `clock` and on an honest `asOf`. The car section takes further rows
 * as children and draws them below the car.
 */
import { carIcons } from "@assets/buyItNow";
import { BookedCar, CarColours } from "@components/booking/order/parts";
import { PriceText, type PriceTextProps } from "@components/prices/PriceText";
import { Section } from "@components/rows/Section";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { TimeBoxes, type TimeBoxesProps } from "@components/time/TimeBoxes";
import { type Amount, amountOf, HelperUtils } from "@globals";
import { clock } from "@platform/clock";
import { type ReactNode, useMemo } from "react";
import type { AuctionCarInfo } from "./auction";

/** Whole yuan, with a comma every three digits. */
export function Yuan({ amount, ...pen }: { amount: Amount } & PriceTextProps) {
  // An amount that can't be read stays undefined and goes on to PriceText as such; only a real
  // number reaches the formatter.
  const yuan = amountOf(amount);
  return <PriceText yuan={yuan === undefined ? yuan : HelperUtils.formatNumber(yuan)} asGiven {...pen} />;
}

interface TimeLeftProps extends Pick<TimeBoxesProps, "boxStyle"> {
  seconds: number;
  /** When the service told them. A new answer starts a new count, also of the same seconds. */
  asOf: number;
  onEnd?: (() => void) | undefined;
}

export function TimeLeft({ seconds, asOf, onEnd, boxStyle }: TimeLeftProps) {
  // The seconds were true at `asOf`, so what has passed since is taken off: 100 seconds told 2.4
  // seconds ago leave 100 - 2 = 98. The memo keeps this start value steady over redraws; computed
  // anew on each one, it would shrink while the timer is counting as well.
  const left = useMemo(() => seconds - Math.round((clock.now() - asOf) / 1000), [seconds, asOf]);
  const face = (parts?: CountdownParts) => (
    <TimeBoxes left={parts} from="days" marks="words" boxStyle={boxStyle} />
  );
  // The key mounts a new timer when `asOf` changes, even if `left` comes out the same. At zero the
  // boxes are drawn without parts.
  return <CountdownTimer key={asOf} seconds={left} onInteral={face} atZero={face()} onTimeEnd={onEnd} />;
}

export const CarSection = ({ car, children }: { car: AuctionCarInfo; children?: ReactNode }) => (
  <Section title="车辆信息" icon={carIcons.car}>
    <BookedCar image={car.carImg} name={car.carName}>
      <CarColours exterior={car.extcol} interior={car.intcol} colon="：" />
    </BookedCar>
    {children}
  </Section>
);
