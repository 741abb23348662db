import { type RefObject, useEffect, useRef } from "react";
import { lookAgain } from "../askingAgain";
import { clock } from "../clock";
import { PATIENCE_MS } from "../patience";
import { Spinner } from "./Spinner";

interface PullToRefreshProps {
  area: RefObject<HTMLDivElement | null>;
  refreshing: boolean;
  onRefresh: () => void;
  /** So much of the area's top lies under something else: the room opens further. */
  covered: number;
  label?: string | undefined;
}

const READY = 56;
/** The content follows the finger at half its pace. */
const DRAG = 0.5;

/** The room above a list that opens when the list is pulled down from its start. */
export function PullToRefresh({ area, refreshing, onRefresh, covered, label }: PullToRefreshProps) {
  const room = useRef<HTMLDivElement>(null);
  const latest = useRef({ refreshing, onRefresh });
  latest.current = { refreshing, onRefresh };
  /** An answer that stays out doesn't keep the user from asking again. */
  const busyUntil = useRef(0);

  useEffect(() => {
    const list = area.current;
    if (!list) return;
    let from: number | undefined;
    let pulled = 0;
    const open = (distance: number, settling: boolean) => {
      pulled = distance;
      const height = latest.current.refreshing ? Math.max(distance, READY) : distance;
      openRoom(room.current, height + covered * Math.min(1, height / READY), settling);
    };
    const down = (event: TouchEvent) => {
      pulled = 0;
      const isBusy = latest.current.refreshing && clock.now() < busyUntil.current;
      from = list.scrollTop <= 0 && !isBusy ? event.touches[0]?.clientY : undefined;
    };
    const move = (event: TouchEvent) => {
      const at = event.touches[0]?.clientY;
      if (from === undefined || at === undefined) return;
      const distance = (at - from) * DRAG;
      if (distance <= 0 && pulled === 0) {
        from = undefined;
        return;
      }
      if (event.cancelable) event.preventDefault();
      open(Math.max(0, Math.min(distance, READY * 1.5)), false);
    };
    const up = () => {
      if (from === undefined) return;
      from = undefined;
      const ready = pulled >= READY;
      open(ready ? READY : 0, true);
      if (!ready) return;
      busyUntil.current = clock.now() + PATIENCE_MS;
      latest.current.onRefresh();
      lookAgain(true);
      // A list that does not set `refreshing` closes the room at once.
      setTimeout(() => latest.current.refreshing || open(0, true), 300);
    };
    list.addEventListener("touchstart", down, { passive: true });
    list.addEventListener("touchmove", move, { passive: false });
    list.addEventListener("touchend", up);
    list.addEventListener("touchcancel", up);
    return () => {
      list.removeEventListener("touchstart", down);
      list.removeEventListener("touchmove", move);
      list.removeEventListener("touchend", up);
      list.removeEventListener("touchcancel", up);
    };
  }, [area, covered]);

  useEffect(() => {
    openRoom(room.current, refreshing ? READY + covered : 0, true);
  }, [refreshing, covered]);

  return (
    <div ref={room} className="pull">
      <Spinner style={{ margin: 18 }} />
      {label && <span className="pull-label">{label}</span>}
    </div>
  );
}

/** The spinner turns only in an open room: one that nobody sees would keep the phone drawing. */
function openRoom(room: HTMLDivElement | null, height: number, settling: boolean): void {
  if (!room) return;
  room.style.height = `${height}px`;
  room.classList.toggle("settling", settling);
  room.classList.toggle("open", height > 0);
}
