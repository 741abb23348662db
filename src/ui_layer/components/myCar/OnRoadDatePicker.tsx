import { chinaTime, twoDigits } from "@app/services/times";
import { dateWheels } from "@components/forms/dateWheels";
import { WheelPicker } from "@components/forms/WheelPicker";
import { Component, createRef } from "react";

interface OnRoadDatePickerProps {
  /** Hears the chosen day, such as "2017-05-09". */
  onPick: (date: string) => void;
}

const wheels = dateWheels();

function today(): string[] {
  const { year, month, day } = chinaTime();
  return [`${year}年`, `${month}月`, `${day}日`];
}

/** The day on which a car was first on the road. It opens on the last choice. */
export class OnRoadDatePicker extends Component<OnRoadDatePickerProps> {
  private readonly picker = createRef<WheelPicker>();
  private chosen: readonly string[] | undefined;

  open = (): void => this.picker.current?.open(this.chosen ?? today());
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
