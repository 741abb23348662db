import { Component, createRef } from "react";
import Provinces, { type PlateProvince } from "./Provinces";

interface PlatePickerProps {
  onProvince?: (alias: string) => void;
  onLetter?: (letter: string) => void;
  onLoadProvinces?: (provinces: readonly PlateProvince[]) => void;
}

const LETTERS: readonly PlateProvince[] = [..."ABCDEFGHIJKLMNOPQRSTUVWXYZ"].map((alias) => ({ alias }));

/** The two sheets for the begin of a number plate: the province's character, then a letter. */
export class PlatePicker extends Component<PlatePickerProps> {
  private readonly provinces = createRef<Provinces>();
  private readonly letters = createRef<Provinces>();

  /** Both open with the current value highlighted. */
  pickProvince = (current?: string): void => void this.provinces.current?._toggle(current);
  pickLetter = (current?: string): void => void this.letters.current?._toggle(current);

  override render() {
    const { onProvince, onLetter, onLoadProvinces } = this.props;
    return (
      <>
        <Provinces ref={this.provinces} onPickerDone={onProvince} onLoadProvinces={onLoadProvinces} />
        <Provinces ref={this.letters} datum={LETTERS} onPickerDone={onLetter} />
      </>
    );
  }
}
