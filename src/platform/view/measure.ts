import { type Ref, useEffect, useRef } from "react";

/** A place and size in CSS pixels. `pageX` and `pageY` count from the window's corner. */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
}

/** A browser's x as the app counts it: from the left edge of its column. */
export const xInApp = (x: number): number =>
  x - (document.querySelector(".window")?.getBoundingClientRect().left ?? 0);

/** Measures a drawn element, covered scenes included. */
export function measure(element: HTMLElement): Frame {
  const box = element.getBoundingClientRect();
  const window = element.closest(".window")?.getBoundingClientRect();
  return {
    x: element.offsetLeft,
    y: element.offsetTop,
    width: box.width,
    height: box.height,
    pageX: box.left - (window?.left ?? 0),
    pageY: box.top - (window?.top ?? 0),
  };
}

/** Hands the element on to `ref` and, only where someone listens, watches its size. */
export function useLayoutReport(
  onLayout: ((frame: Frame) => void) | undefined,
  ref: Ref<HTMLDivElement> | undefined,
): Ref<HTMLDivElement> | undefined {
  const own = useRef<HTMLDivElement>(null);
  const listener = useRef(onLayout);
  listener.current = onLayout;
  const listens = onLayout !== undefined;

  useEffect(() => {
    const element = own.current;
    if (!listens || !element) return;
    const watcher = new ResizeObserver(() => listener.current?.(measure(element)));
    watcher.observe(element);
    return () => watcher.disconnect();
  }, [listens]);

  if (!listens) return ref;
  return (element) => {
    own.current = element;
    if (typeof ref === "function") return ref(element);
    if (ref) ref.current = element;
  };
}
