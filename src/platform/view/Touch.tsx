import type { ReactNode, Ref } from "react";
import { draw, type Style } from "./styles";
import { type TapProps, useTap } from "./tap";

export interface TouchProps extends TapProps {
  style?: Style;
  /** How the area shows that it is pressed. */
  feedback?: "dim" | "underlay" | "none";
  underlayColor?: string;
  /** Answers taps this many pixels outside its edges: for an area that floats over another one. */
  hitSlop?: number;
  /** What a screen reader says; needed where the area holds only a picture. */
  label?: string;
  role?: "button" | "checkbox" | "radio" | "tab";
  /** For check boxes, radio buttons and tabs. */
  checked?: boolean;
  ref?: Ref<HTMLDivElement>;
  children?: ReactNode;
}

/** A touch area around its children. However small it is drawn, it answers within 44 pixels (`reach.ts`). */
export function Touch({
  style,
  feedback = "dim",
  underlayColor = "#f0f0f0",
  hitSlop,
  label,
  role = "button",
  checked,
  ref,
  children,
  ...tapProps
}: TouchProps) {
  const tap = useTap(tapProps);
  const drawn = draw(`touch ${feedback}${hitSlop ? " slop" : ""}${tapProps.disabled ? " off" : ""}`, style);
  const underlay = feedback === "underlay";
  const variables = (hitSlop || underlay) && {
    "--slop": hitSlop,
    "--underlay": underlay ? underlayColor : undefined,
  };
  return (
    <div
      ref={ref}
      role={role}
      tabIndex={0}
      aria-label={label}
      aria-disabled={tapProps.disabled || undefined}
      aria-checked={role === "checkbox" || role === "radio" ? checked === true : undefined}
      aria-selected={role === "tab" ? checked === true : undefined}
      className={drawn.className}
      style={variables ? { ...variables, ...drawn.style } : drawn.style}
      {...tap}
    >
      {children}
    </div>
  );
}
