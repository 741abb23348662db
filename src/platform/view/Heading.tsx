import type { ReactNode } from "react";
import { draw, type Style } from "./styles";

/** The box around a scene's title. It gets the focus when the scene has opened. */
export const Heading = ({ style, children }: { style?: Style; children?: ReactNode }) => (
  <div role="heading" aria-level={1} tabIndex={-1} {...draw("box", style)}>
    {children}
  </div>
);
