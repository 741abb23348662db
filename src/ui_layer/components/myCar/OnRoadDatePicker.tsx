import { chinaTime, dayOn, today, twoDigits } from "@app/services/times";
import { dateWheels } from "@components/forms/dateWheels";
import { WheelPicker } from "@components/forms/WheelPicker";
import { showAlert } from "@platform/overlay/alert";
import { Component, createRef } from "react";

interface OnRoadDatePickerProps {
  /** Hears the chosen day, such as "2017-05-09". One that is still to come is refused. */
  onPick: (date: string) => void;
  /** Of the alert that refuses a day. */
  alertTitle?: string;
}

const wheels = dateWheels();

function wheelsOfToday(): string[] {
  const { year, month, day } = chinaTime();
  return [`${year}年`, `${month}月`, `${day}日`];
}

/** The day on which a car was first on the road. It opens on the last choice. */
export class OnRoadDatePicker extends Component<OnRoadDatePickerProps> {
  private readonly picker = createRef<WheelPicker>();
  private chosen: readonly string[] | undefined;

  open = (): void => this.picker.current?.open(this.chosen ?? wheelsOfToday());
  close = (): void => this.picker.current?.close();

  private done = (chosen: string[]) => {
    this.chosen = chosen;
    const [year = 0, month = 0, day = 0] = chosen.map((label) => Number.parseInt(label, 10));
    const { onPick, alertTitle } = this.props;
    if (dayOn(year, month, day) > today()) showAlert({ title: alertTitle, message: "选择不能大于当前日期" });
    else onPick([year, month, day].map(twoDigits).join("-"));
  };

  override render() {
    return <WheelPicker ref={this.picker} wheels={wheels} onDone={this.done} />;
  }
}
