import { draw, type Style } from "./styles";

export interface IconProps {
  /** A one-colour drawing, such as a file of @tabler/icons. */
  source: string;
  size?: number;
  color?: string;
  style?: Style;
  label?: string;
}

/** A line icon in any colour: the drawing is a mask, so one file serves all. */
export function Icon({ source, size = 24, color, style, label }: IconProps) {
  const mask = { width: size, height: size, maskImage: `url("${source}")`, backgroundColor: color };
  return <div role={label ? "img" : undefined} aria-label={label} {...draw("icon", [style, mask])} />;
}
