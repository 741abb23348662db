import type { Stop } from "../stop";

type Axis = "x" | "y";

interface DragListener {
  /** So many pixels so far: right and down count up. */
  move: (distance: number) => void;
  end: (distance: number) => void;
}

/** A finger has a direction after so many pixels. */
const START = 8;
/** A wheel that has been still for so long begins a new turn. */
const WHEEL_REST_MS = 200;

/** Whether something between the target and the area would scroll under a finger that moves this way. */
function scrollsInside(area: Element, target: EventTarget | null, axis: Axis, way: number): boolean {
  const inner = target instanceof Element ? target.closest(".scroll") : null;
  if (!inner || !area.contains(inner)) return false;
  const [before, room] =
    axis === "x"
      ? [inner.scrollLeft, inner.scrollWidth - inner.clientWidth]
      : [inner.scrollTop, inner.scrollHeight - inner.clientHeight];
  const runsAlong = inner.classList.contains("sideways") === (axis === "x");
  const hasRoom = (way > 0 ? before : room - before) > 1;
  return (runsAlong && hasRoom) || scrollsInside(area, inner.parentElement, axis, way);
}

/**
 * Hears the drags along one axis that nothing inside the area has use for. Whoever follows a finger
 * prevents its event's default, as carousels and pulled lists do, and so does this.
 */
export function watchDrags(area: HTMLElement, axis: Axis, listener: DragListener): Stop {
  let from: Record<Axis, number> | undefined;
  let drawn: number | undefined;

  const lift = () => {
    if (drawn !== undefined) listener.end(drawn);
    from = drawn = undefined;
  };
  const touch = ({ touches }: TouchEvent) => {
    lift();
    const finger = touches[0];
    if (finger && touches.length === 1) from = { x: finger.clientX, y: finger.clientY };
  };
  const move = (event: TouchEvent) => {
    const finger = event.touches[0];
    if (!from || !finger) return;
    const at = { x: finger.clientX, y: finger.clientY };
    const way = { x: at.x - from.x, y: at.y - from.y };
    if (drawn === undefined) {
      if (Math.hypot(way.x, way.y) < START) return;
      const isAlong = Math.abs(way[axis]) > Math.abs(way[axis === "x" ? "y" : "x"]);
      if (!isAlong || event.defaultPrevented) return lift();
      if (scrollsInside(area, event.target, axis, way[axis])) {
        // A long page is drawn on past its end; a strip keeps the whole swipe.
        from = axis === "y" ? at : undefined;
        return;
      }
    }
    if (event.cancelable) event.preventDefault();
    drawn = way[axis];
    listener.move(drawn);
  };

  const ending = new AbortController();
  const { signal } = ending;
  area.addEventListener("touchstart", touch, { signal, passive: true });
  area.addEventListener("touchmove", move, { signal, passive: false });
  area.addEventListener("touchend", lift, { signal });
  area.addEventListener("touchcancel", lift, { signal });
  return () => ending.abort();
}

/** Hears each turn of a mouse wheel that begins where nothing scrolls further: 1 down, -1 up. */
export function watchWheel(area: HTMLElement, turn: (step: number) => void): Stop {
  let last = Number.NEGATIVE_INFINITY;
  const roll = ({ target, deltaX, deltaY, timeStamp }: WheelEvent) => {
    const isNew = timeStamp - last > WHEEL_REST_MS;
    last = timeStamp;
    if (!isNew || Math.abs(deltaY) <= Math.abs(deltaX)) return;
    if (!scrollsInside(area, target, "y", -deltaY)) turn(Math.sign(deltaY));
  };
  // Not passive: the browser would have scrolled already, and the turn that reaches the end would count.
  area.addEventListener("wheel", roll, { passive: false });
  return () => area.removeEventListener("wheel", roll);
}
