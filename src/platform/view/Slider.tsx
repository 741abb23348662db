import "./slider.css";
import { draw, type Style } from "./styles";

interface SliderProps {
  /** Whole steps, from 0 to `most`. */
  value: number;
  most: number;
  /** Hears every step of a drag. */
  onChange: (value: number) => void;
  /** The track's colours: left of the thumb, and right of it. */
  passed: string;
  ahead: string;
  /** What a screen reader says of it, and of where it stands. */
  label?: string | undefined;
  valueText?: string | undefined;
  style?: Style;
}

/** The device's own slider, with its touch, keys and screen reader. */
export function Slider({ value, most, onChange, passed, ahead, label, valueText, style }: SliderProps) {
  const track = { "--passed": passed, "--ahead": ahead, "--part": String(most && value / most) };
  return (
    <input
      type="range"
      min={0}
      max={most}
      value={value}
      aria-label={label}
      aria-valuetext={valueText}
      onInput={(event) => onChange(Number(event.currentTarget.value))}
      {...draw("slider", [style, track])}
    />
  );
}
