import { type KeyboardEvent, type MouseEvent, type PointerEvent, useRef } from "react";
import { flushSync } from "react-dom";
import { clock } from "../clock";
import type { Stop } from "../stop";
import { takeTap } from "./reach";

export interface TapProps {
  onPress?: (() => void) | undefined;
  onLongPress?: (() => void) | undefined;
  disabled?: boolean | undefined;
  /** The field being typed in keeps the focus, as for the keys of an app-drawn keyboard. */
  keepFocus?: boolean | undefined;
}

const LONG_PRESS_MS = 500;
/** A finger that has gone further, in pixels, swipes or pinches. */
const STILL = 10;

/**
 * What turns an element into a touch area. The innermost area answers a tap, also when it is
 * disabled, so that a tap on a greyed button never opens the row below it.
 */
export function useTap({ onPress, onLongPress, disabled, keepFocus }: TapProps) {
  const press = useRef(onPress);
  press.current = disabled ? undefined : onPress;
  const held = useRef<{ stop: Stop; fired: boolean; x: number; y: number }>(undefined);

  const touch = ({ clientX: x, clientY: y }: PointerEvent) => {
    lift();
    const hold = { stop: () => {}, fired: false, x, y };
    hold.stop = clock.after(LONG_PRESS_MS, () => {
      hold.fired = true;
      if (disabled) return;
      ignoreLift();
      onLongPress?.();
    });
    held.current = hold;
  };
  const lift = () => held.current?.stop();
  const move = ({ clientX, clientY }: PointerEvent) => {
    if (held.current && Math.hypot(clientX - held.current.x, clientY - held.current.y) > STILL) lift();
  };
  const answer = () => {
    if (!press.current) return;
    if (!keepFocus) leaveField();
    press.current?.();
  };

  return {
    // The press itself must not take the focus: a field that redraws on leaving would move the
    // button from under the finger, and the tap would be lost.
    onMouseDown: (event: MouseEvent) => {
      if (!isField(event.target)) event.preventDefault();
    },
    onPointerDown: onLongPress && touch,
    onPointerMove: onLongPress && move,
    onPointerUp: onLongPress && lift,
    onPointerCancel: onLongPress && lift,
    onPointerLeave: onLongPress && lift,
    onContextMenu: onLongPress && ((event: MouseEvent) => event.preventDefault()),
    onClick: (event: MouseEvent) => {
      event.stopPropagation();
      if (isField(event.target)) return;
      const long = held.current?.fired;
      held.current = undefined;
      if (!long) takeTap(event, answer);
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.target !== event.currentTarget || (event.key !== "Enter" && event.key !== " ")) return;
      event.preventDefault();
      event.stopPropagation();
      answer();
    },
  };
}

/** The finger that lifts from a long press would tap whatever the press has opened under it. */
export function ignoreLift(): void {
  const swallow = (click: UIEvent) => click.detail > 0 && click.stopPropagation();
  const end = () => document.removeEventListener("click", swallow, true);
  document.addEventListener("click", swallow, true);
  document.addEventListener("pointerdown", end, { capture: true, once: true });
}

export const isField = (target: EventTarget) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

export function fieldTypedIn(): HTMLElement | undefined {
  const field = document.activeElement;
  return field instanceof HTMLElement && isField(field) ? field : undefined;
}

/** The field has its say first: it is left, and what that changes is drawn, before a tap or key is answered. */
export function leaveField(): void {
  const field = fieldTypedIn();
  if (field) flushSync(() => field.blur());
}
