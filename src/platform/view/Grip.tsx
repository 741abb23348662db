import { type KeyboardEvent, type PointerEvent, type ReactNode, useRef } from "react";
import { measure } from "./measure";
import { draw, type Style, styles } from "./styles";

interface GripProps {
  style?: Style;
  /** What a screen reader says of it, and of where it stands. */
  label: string;
  value: string;
  /** Where it stands: the arrow keys move it from here. */
  x: number;
  /** Hears the finger's place, from the left edge of the app's column. */
  onMove: (x: number) => void;
  children?: ReactNode;
}

const KEY_STEPS: Readonly<Record<string, number>> = { ArrowLeft: -6, ArrowRight: 6 };

/** Something to push sideways. It keeps a finger that came down on it, wherever that goes. */
export function Grip({ style, label, value, x, onMove, children }: GripProps) {
  /** Where the column begins, while a finger is down. */
  const edge = useRef<number>(undefined);

  const take = ({ currentTarget, pointerId }: PointerEvent<HTMLElement>) => {
    currentTarget.setPointerCapture(pointerId);
    edge.current = currentTarget.getBoundingClientRect().left - measure(currentTarget).pageX;
  };
  const move = ({ clientX }: PointerEvent) => edge.current !== undefined && onMove(clientX - edge.current);
  const release = () => {
    edge.current = undefined;
  };
  const step = ({ key }: KeyboardEvent) => KEY_STEPS[key] && onMove(x + KEY_STEPS[key]);

  return (
    <div
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={Number.parseFloat(value)}
      aria-valuetext={value}
      onPointerDown={take}
      onPointerMove={move}
      onPointerUp={release}
      onPointerCancel={release}
      // Pages around it would turn with the same finger.
      onTouchMove={(event) => event.stopPropagation()}
      onKeyDown={step}
      {...draw("box", [look.grip, style])}
    >
      {children}
    </div>
  );
}

const look = styles({ grip: { touchAction: "none", cursor: "grab" } });
