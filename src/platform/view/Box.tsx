import type { ReactNode, Ref } from "react";
import { type Frame, useLayoutReport } from "./measure";
import { draw, type Style } from "./styles";

export interface BoxProps {
  style?: Style;
  /** Reports the box's place and size once it stands and whenever they change. */
  onLayout?: (frame: Frame) => void;
  /** What a screen reader says of the box. */
  label?: string;
  role?: "list" | "listitem" | "tablist" | "status" | "img" | "dialog";
  ref?: Ref<HTMLDivElement>;
  children?: ReactNode;
}

/** The plain container: children in a column. */
export function Box({ style, onLayout, label, role, ref, children }: BoxProps) {
  const report = useLayoutReport(onLayout, ref);
  return (
    <div ref={report} role={role} aria-label={label} {...draw("box", style)}>
      {children}
    </div>
  );
}
