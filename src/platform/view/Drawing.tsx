import type { KeyboardEvent, MouseEvent, ReactNode } from "react";
import { takeTap } from "./reach";
import { draw, type Style, styles } from "./styles";

/** A filled path. */
export interface Stroke {
  d: string;
  fill: string;
  opacity?: number;
}

interface DrawingProps {
  /** In the units of its paths; the style says how large it is shown. */
  width: number;
  height: number;
  style?: Style;
  children: ReactNode;
}

/** A picture of shapes that change while it is shown, or answer a tap. */
export const Drawing = ({ width, height, style, children }: DrawingProps) => (
  // biome-ignore lint/a11y/noSvgWithoutTitle: its shapes have the names
  <svg viewBox={`0 0 ${width} ${height}`} {...draw("drawing", [look.drawing, style])}>
    {children}
  </svg>
);

/** Paths that lie over each other, moved by so many units. */
export const Strokes = ({
  of,
  left = 0,
  top = 0,
}: {
  of: readonly Stroke[];
  left?: number;
  top?: number;
}) => (
  <g transform={`translate(${left} ${top})`}>
    {of.map(({ d, fill, opacity }) => (
      <path key={d} d={d} fill={fill} opacity={opacity} {...draw("", look.stroke)} />
    ))}
  </g>
);

interface ShapeCheckBoxProps {
  d: string;
  left: number;
  top: number;
  label: string;
  checked: boolean;
  /** Hears where in the window it was tapped. */
  onPress: (x: number, y: number) => void;
}

/** An invisible check box of any shape. */
export function ShapeCheckBox({ d, left, top, label, checked, onPress }: ShapeCheckBoxProps) {
  // Keys and screen readers have no place.
  const pressMiddle = (shape: Element) => {
    const box = shape.getBoundingClientRect();
    onPress(box.left + box.width / 2, box.top + box.height / 2);
  };
  const click = (event: MouseEvent) => {
    event.stopPropagation();
    if (event.detail === 0) pressMiddle(event.currentTarget);
    else takeTap(event, () => onPress(event.clientX, event.clientY));
  };
  const key = (event: KeyboardEvent) => {
    if (event.key === "Enter" || event.key === " ") pressMiddle(event.currentTarget);
  };
  return (
    <path
      d={d}
      transform={`translate(${left} ${top})`}
      fill={"transparent"}
      role="checkbox"
      tabIndex={0}
      aria-label={label}
      aria-checked={checked}
      onMouseDown={(event) => event.preventDefault()}
      onClick={click}
      onKeyDown={key}
      {...draw("", look.checkBox)}
    />
  );
}

const look = styles({
  drawing: { overflow: "visible" },
  stroke: { pointerEvents: "none", transition: "fill .2s" },
  checkBox: { pointerEvents: "auto", cursor: "pointer", WebkitTapHighlightColor: "transparent" },
});
