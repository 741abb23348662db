import { twoDigits } from "@app/services/times";
import { createDateData2 } from "@components/forms/dateWheels";
import { type Wheel, WheelPicker } from "@components/forms/WheelPicker";
import { clock } from "@platform/clock";
import { Component, createRef } from "react";

interface OnRoadDatePickerProps {
  /** Hears the chosen day, such as "2017-05-09". */
  onPick: (date: string) => void;
}

type Entries<T> = readonly Readonly<Record<string, T>>[];
const keysOf = <T,>(entries: Entries<T> = []) => entries.flatMap(Object.keys);
const entryOf = <T,>(entries: Entries<T> = [], key = "") => entries.find((entry) => key in entry)?.[key];

const years = createDateData2();
const wheels: readonly Wheel[] = [
  () => keysOf(years),
  ([year]) => keysOf(entryOf(years, year)),
  ([year, month]) => entryOf(entryOf(years, year), month) ?? [],
];

const today = (): string[] => {
  const now = new Date(clock.now());
  return [`${now.getUTCFullYear()}年`, `${now.getUTCMonth() + 1}月`, `${now.getUTCDate()}日`];
};

/** The day on which a car was first on the road. It opens on the last choice. */
export class OnRoadDatePicker extends Component<OnRoadDatePickerProps> {
  private readonly picker = createRef<WheelPicker>();
  private chosen = today();

  open = (): void => this.picker.current?.open(this.chosen);
  close = (): void => this.picker.current?.close();

  private done = (chosen: string[]) => {
    this.chosen = chosen;
    const numbers = chosen.map((label) => twoDigits(Number.parseInt(label, 10)));
    this.props.onPick(numbers.join("-"));
  };

  override render() {
    return <WheelPicker ref={this.picker} wheels={wheels} onDone={this.done} />;
  }
}
