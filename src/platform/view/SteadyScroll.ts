import { AREAS } from "./doubleTap";
import { Scroll, type ScrollProps } from "./Scroll";

/**
 * A scrolling area in which the thing that a finger has touched last keeps its place when the content around it
 * changes, so that the next tap hits it too. Browsers see to that only away from the content's start.
 */
export class SteadyScroll extends Scroll {
  private touched: Element | undefined;
  /** Blank space above the content, which can't be scrolled any lower. */
  private room = 0;

  override componentDidMount() {
    super.componentDidMount();
    this.area.current?.addEventListener("pointerdown", this.touch, { passive: true });
  }

  override getSnapshotBeforeUpdate() {
    const { current: area } = this.area;
    const top = this.isInSight(area) ? this.top : undefined;
    // Otherwise the browser keeps what is in view.
    area?.style.setProperty("overflow-anchor", top === undefined ? "auto" : "none");
    return top;
  }

  override componentDidUpdate(_props: ScrollProps, _state: object, before?: number) {
    const { top } = this;
    if (before === undefined || top === before) return;
    if (top === undefined) this.stretch(0);
    else this.moveTo(this.place.offset - this.room + top - before);
  }

  /** Nothing is about to be tapped, and the list moves anyway. */
  protected override pulled(): void {
    this.stretch(0);
    super.pulled();
  }

  private get top(): number | undefined {
    return this.touched?.isConnected ? this.touched.getBoundingClientRect().top : undefined;
  }

  private isInSight(area: Element | null): boolean {
    const [inner, outer] = [this.touched, area].map((one) => one?.getBoundingClientRect());
    return inner !== undefined && outer !== undefined && inner.top < outer.bottom && inner.bottom > outer.top;
  }

  private touch = ({ target }: Event) => {
    this.touched = target instanceof Element ? (target.closest(AREAS) ?? target) : undefined;
    // Once the room is out of sight, nobody sees it go.
    const { offset } = this.place;
    if (this.room > 0 && offset >= this.room) this.moveTo(offset - this.room);
  };

  /** Below 0 the content gets room above it; where it is too short, below. */
  private moveTo(offset: number): void {
    const { current: area } = this.area;
    if (!area) return;
    this.stretch(Math.max(0, -offset));
    area.scrollTop = offset;
    if (offset - area.scrollTop < 1) return;
    this.stretch(0, `${area.clientHeight + Math.ceil(offset)}px`);
    area.scrollTop = offset;
  }

  private stretch(room: number, minHeight = ""): void {
    this.room = room;
    Object.assign(this.content.current?.style ?? {}, { marginTop: `${room}px`, minHeight });
  }
}
