import { createRef, type ReactNode } from "react";
import { ScenePage } from "../router/ScenePage";
import { Screen } from "../Screen";
import type { Stop } from "../stop";
import { Box } from "./Box";
import { watchDrags, watchWheel } from "./drag";
import { draw, type Style, styles } from "./styles";

interface PagerProps {
  /** Shown at the start, and not reported. */
  firstPage?: number | undefined;
  /** Hears which page is shown, whenever that changes. */
  onPage?: ((index: number) => void) | undefined;
  /** Hears where a finger holds the pages (1.5 is halfway from page 1 to page 2), and nothing once it lifts. */
  onMove?: (place: number | undefined) => void;
  /** The pages lie above each other, and a mouse wheel turns them too. */
  vertical?: boolean;
  /** A page is drawn when it first comes into view. */
  lazy?: boolean;
  style?: Style;
  children: readonly ReactNode[];
}

interface State {
  shown: number;
  /** A page is on its way: its neighbours can be seen. */
  moving: boolean;
  reached: ReadonlySet<number>;
}

const TURN_MS = 250;
/** A finger turns the page after so many pixels. */
const TURN = { x: 60, y: 100 };
/** Pages follow a finger at this pace: up and down they hold back, as the end of a list does. */
const PACE = { x: 1, y: 0.5 };

/** Pages turned by a finger or by a tab bar. All of them stay as the user left them. */
export class Pager extends Screen<PagerProps, State> {
  private readonly first = this.within(this.props.firstPage ?? 0);
  override state: State = { shown: this.first, moving: false, reached: new Set([this.first]) };
  private readonly track = createRef<HTMLDivElement>();
  private readonly axis = this.props.vertical ? "y" : "x";
  private stopResting: Stop | undefined;

  override componentDidMount() {
    const frame = this.track.current?.parentElement;
    if (!frame) return;
    this.place(0, 0);
    this.until(watchDrags(frame, this.axis, { move: this.drag, end: this.lift }));
    if (this.props.vertical) this.until(watchWheel(frame, (step) => this.goToPage(this.state.shown + step)));
  }

  goToPage = (index: number): void => {
    const shown = this.within(index);
    const changed = shown !== this.state.shown;
    this.reveal(shown);
    this.setState({ shown }, () => {
      this.place(0, TURN_MS);
      if (changed) this.takeFocusAlong();
    });
    this.stopResting = this.later(TURN_MS, () => this.setState({ moving: false }));
    if (changed) this.props.onPage?.(shown);
  };

  private within(index: number): number {
    return Math.max(Math.min(Math.trunc(index) || 0, this.props.children.length - 1), 0);
  }

  private reveal(index: number) {
    this.stopResting?.();
    if (this.state.moving && this.state.reached.has(index)) return;
    this.setState(({ reached }) => ({ moving: true, reached: new Set(reached).add(index) }));
  }

  private place(offset: number, ms: number) {
    if (!this.track.current) return;
    const { style } = this.track.current;
    style.transition = `transform ${ms}ms`;
    style.transform = `translate${this.axis.toUpperCase()}(calc(${-100 * this.state.shown}% + ${offset}px))`;
  }

  /** The page that held the focus is about to be hidden. */
  private takeFocusAlong() {
    const track = this.track.current;
    const page = track?.children[this.state.shown];
    if (!(page instanceof HTMLElement) || page.contains(document.activeElement)) return;
    if (track?.contains(document.activeElement)) page.focus({ preventScroll: true });
  }

  private drag = (distance: number) => {
    const { shown } = this.state;
    const next = this.within(shown - Math.sign(distance));
    const offset = next === shown ? 0 : distance * PACE[this.axis];
    const length = this.track.current?.[this.props.vertical ? "offsetHeight" : "offsetWidth"] || 1;
    this.reveal(next);
    this.place(offset, 0);
    this.props.onMove?.(shown - offset / length);
  };

  private lift = (distance: number) => {
    this.goToPage(this.state.shown - (Math.abs(distance) > TURN[this.axis] ? Math.sign(distance) : 0));
    this.props.onMove?.(undefined);
  };

  override render() {
    const { vertical, lazy, style, children } = this.props;
    const { shown, moving, reached } = this.state;
    return (
      <Box style={[look.frame, style]}>
        <Box ref={this.track} style={[look.track, !vertical && look.row]}>
          {children.map((page, index) => (
            // Neither the keyboard nor a screen reader strays to a page that isn't there to see.
            <div
              key={index}
              tabIndex={-1}
              {...draw("box", [look.page, index !== shown && !moving && look.away])}
            >
              {(!lazy || reached.has(index)) && <ScenePage shown={index === shown}>{page}</ScenePage>}
            </div>
          ))}
        </Box>
      </Box>
    );
  }
}

const look = styles({
  // What is clipped can't be scrolled either, as a browser does to show a field that gets the focus.
  frame: { flex: 1, contain: "paint" },
  track: { position: "absolute", inset: 0 },
  row: { flexDirection: "row", touchAction: "pan-y" },
  page: { flex: "0 0 100%", outline: "none" },
  away: { visibility: "hidden" },
});
