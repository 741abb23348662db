import { draw, type Style } from "./styles";

interface IconProps {
  /**
   * A one-colour drawing, such as a file of @tabler/icons: its text (`?raw`), or its address, which costs
   * the screen that first shows it a document of its own.
   */
  source: string;
  size?: number;
  color?: string | undefined;
  style?: Style;
  label?: string;
}

/** A line icon in any colour. */
export function Icon({ source, size = 24, color, style, label }: IconProps) {
  const place = { role: label && "img", "aria-label": label };
  const frame = { width: size, height: size, color };
  if (source.startsWith("<svg")) {
    const drawing = { __html: source };
    // biome-ignore lint/security/noDangerouslySetInnerHtml: the drawings are the app's own files
    return <div {...place} {...draw("icon", [style, frame])} dangerouslySetInnerHTML={drawing} />;
  }
  return <div {...place} {...draw("icon mask", [style, frame, { WebkitMaskImage: `url("${source}")` }])} />;
}
