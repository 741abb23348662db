/*
 * Draws a busy sign that a screen reader meets as a progress bar without a value, in one of two
 * fixed sizes.
 */
import { draw, type Style, styles } from "./styles";

interface SpinnerProps {
  size?: keyof typeof sizes;
  color?: string;
  style?: Style;
}

export function Spinner({ size = "small", color = "#999", style }: SpinnerProps) {
  return <div role="progressbar" aria-label="加载中" {...draw("spinner", [sizes[size], style, { color }])} />;
}

const sizes = styles({
  small: { width: 20, height: 20 },
  large: { width: 36, height: 36, borderWidth: 3 },
});
