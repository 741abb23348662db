/*
 * Turns a finger's height on a column into one of its keys, and reports a key only when it differs
 * from the last one reported. The ref that holds this key also marks a finger as down, so moves
 * count only between press and release.
 */
import { type PointerEvent, type ReactNode, useRef } from "react";
import { draw, type Style } from "./styles";

interface IndexStripProps {
  keys: readonly string[];
  item: (key: string) => ReactNode;
  /** The finger has come to this key. */
  onKey: (key: string) => void;
  onRelease?: (() => void) | undefined;
  label: string;
  style?: Style;
}

/** A column of keys to run a finger along. */
export function IndexStrip({ keys, item, onKey, onRelease, label, style }: IndexStripProps) {
  const under = useRef<string>(undefined);

  const touch = (event: PointerEvent<HTMLElement>) => {
    const { top, height } = event.currentTarget.getBoundingClientRect();
    // With 26 keys on 520 px, a finger 130 px down gives floor(0.25 * 26) = 6, the seventh key.
    const place = Math.floor(((event.clientY - top) / height) * keys.length);
    // Captured moves go on beyond the strip, where the nearest end key holds. Without keys the
    // index is -1, which finds undefined.
    const key = keys[Math.min(Math.max(place, 0), keys.length - 1)];
    if (key === undefined || key === under.current) return;
    under.current = key;
    onKey(key);
  };
  const release = () => {
    under.current = undefined;
    onRelease?.();
  };

  return (
    <div
      role="navigation"
      aria-label={label}
      onPointerDown={(event) => {
        event.currentTarget.setPointerCapture(event.pointerId);
        touch(event);
      }}
      onPointerMove={(event) => under.current !== undefined && touch(event)}
      onPointerUp={release}
      onPointerCancel={release}
      {...draw("box", [{ touchAction: "none" }, style])}
    >
      {keys.map((key) => (
        <div key={key} {...draw("box", ITEM)}>
          {item(key)}
        </div>
      ))}
    </div>
  );
}

/**
 * Equal shares whatever the content, since touch divides the height evenly among the keys.
 */
const ITEM: Style = { flex: "1 1 0", minHeight: 0, justifyContent: "center", alignItems: "center" };
