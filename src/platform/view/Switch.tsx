/*
 * Draws an on/off control that holds no state: a tap only hands the opposite of `value` to
 * `onChange`, and the switch looks different once its parent passes the new value back.
 */
import { draw, type Style } from "./styles";
import { useTap } from "./tap";

interface SwitchProps {
  value: boolean;
  onChange?: (value: boolean) => void;
  disabled?: boolean;
  color?: string;
  label?: string;
  style?: Style;
}

export function Switch({ value, onChange, disabled, color = "#34c759", label, style }: SwitchProps) {
  const tap = useTap({ disabled, onPress: () => onChange?.(!value) });
  return (
    <div
      role="switch"
      tabIndex={0}
      aria-checked={value}
      aria-label={label}
      aria-disabled={disabled || undefined}
      {...draw("touch switch", [style, { "--on": color }])}
      {...tap}
    />
  );
}
