import { clock } from "../clock";

/** A double tap is quicker, and two taps that are both meant are slower. */
const DOUBLE_TAP_MS = 400;
/** Its two taps come down no further from each other, in pixels. */
const APART = 44;

interface Landing {
  at: number;
  x: number;
  y: number;
  layer: Element | undefined;
}

let last: Landing | undefined;
let answersSecond = false;

/** Whether the second tap of a double one is being answered. */
export const isSecondTap = (): boolean => answersSecond;

/**
 * Answers a tap, unless it is the second of a double one and lands on what the first has brought or
 * uncovered: a scene, a sheet, an alert, a panel drawn inside a page. It was meant for what has gone.
 */
export function answerUnlessStray(
  {
    timeStamp: at,
    clientX: x,
    clientY: y,
    target,
  }: Pick<MouseEvent, "timeStamp" | "clientX" | "clientY" | "target">,
  answer: () => void,
): void {
  const landing = { at, x, y, layer: layerOf(target) };
  const isSecond = last && at - last.at < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < APART;
  if (isSecond && landing.layer !== last?.layer) return;
  last = landing;
  restFrames();
  answersSecond = isSecond === true;
  try {
    answer();
  } finally {
    answersSecond = false;
  }
}

/** Whatever lies over something else is placed so. A button in a corner of its card is no layer. */
function layerOf(target: EventTarget | null): Element | undefined {
  let layer = target instanceof Element ? (target.closest(".touch")?.parentElement ?? target) : undefined;
  while (layer && !/absolute|fixed/.test(getComputedStyle(layer).position)) {
    layer = layer.parentElement ?? undefined;
  }
  return layer;
}

let wakeFrames = () => {};

/** A page in a frame hears its taps alone, so it gets none while the second one may come. */
function restFrames(): void {
  wakeFrames();
  const { classList } = document.documentElement;
  classList.add("tapped");
  const stop = clock.after(DOUBLE_TAP_MS, () => wakeFrames());
  wakeFrames = () => {
    stop();
    classList.remove("tapped");
  };
}
