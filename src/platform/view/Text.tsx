import type { ReactNode } from "react";
import { draw, type Style } from "./styles";
import { useTap } from "./tap";

interface TextProps {
  style?: Style;
  /** At most this many lines; the rest is cut off with "…". */
  lines?: number;
  /** Makes a piece of running text a link. Buttons are `Touch`. */
  onPress?: () => void;
  children?: ReactNode;
}

/** Text ignores the phone's font scale. Inside another text it runs on in the same line. */
export function Text({ style, lines, onPress, children }: TextProps) {
  const cut = lines === undefined ? "" : lines === 1 ? " one-line" : " lines";
  const clamp = lines !== undefined && lines > 1 && { WebkitLineClamp: lines };
  const drawn = draw(`text${cut}`, clamp ? [style, clamp] : style);
  return onPress ? (
    <LinkText drawn={drawn} onPress={onPress}>
      {children}
    </LinkText>
  ) : (
    <span {...drawn}>{children}</span>
  );
}

interface LinkTextProps {
  drawn: ReturnType<typeof draw>;
  onPress: () => void;
  children?: ReactNode;
}

function LinkText({ drawn, onPress, children }: LinkTextProps) {
  const tap = useTap({ onPress });
  return (
    <span role="link" tabIndex={0} {...drawn} {...tap}>
      {children}
    </span>
  );
}
