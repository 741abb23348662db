import { type ReactNode, type TouchEvent, useRef } from "react";
import { draw, type Style } from "./styles";

interface SwipeAreaProps {
  /** A finger moves to the right. Moving up and down it scrolls what lies here. */
  onSwipeRight: (() => void) | undefined;
  style?: Style;
  children?: ReactNode;
}

const FAR_ENOUGH = 10;

/** A container that hears swipes. */
export function SwipeArea({ onSwipeRight, style, children }: SwipeAreaProps) {
  const from = useRef<{ x: number; y: number }>(undefined);

  const start = ({ touches }: TouchEvent) => {
    const finger = touches[0];
    from.current = finger && { x: finger.clientX, y: finger.clientY };
  };
  const move = ({ touches }: TouchEvent) => {
    const finger = touches[0];
    if (!finger || !from.current) return;
    const aside = finger.clientX - from.current.x;
    const away = Math.abs(finger.clientY - from.current.y);
    if (Math.max(Math.abs(aside), away) <= FAR_ENOUGH) return;
    // The first clear movement says what the finger is about.
    from.current = undefined;
    if (aside > away) onSwipeRight?.();
  };

  return (
    <div onTouchStart={start} onTouchMove={move} {...draw("box", style)}>
      {children}
    </div>
  );
}
