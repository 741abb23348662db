import { Component, createRef, type ReactNode, type TouchEvent } from "react";
import { clock } from "../clock";
import type { Stop } from "../stop";
import { Box } from "./Box";
import { type Style, styles } from "./styles";

export interface PagerProps {
  /** Hears which page is shown, whenever that changes. */
  onPage: (index: number) => void;
  style?: Style;
  children: readonly ReactNode[];
}

interface State {
  shown: number;
  /** A page is on its way: its neighbours can be seen. */
  moving: boolean;
}

const TURN_MS = 250;
/** A finger has a direction after so many pixels, and turns the page after so many. */
const START = 8;
const TURN = 60;

/** Pages side by side, turned by a finger or by a tab bar. All of them stay as the user left them. */
export class Pager extends Component<PagerProps, State> {
  override state: State = { shown: 0, moving: false };
  private readonly track = createRef<HTMLDivElement>();
  private from = { x: 0, y: 0 };
  /** What the finger does: turn the page (so many pixels so far), or something else until it lifts. */
  private drawn: number | "elsewhere" | undefined;
  private timer: Stop | undefined;

  goToPage = (index: number): void => {
    const shown = Math.min(Math.max(index, 0), this.props.children.length - 1);
    const changed = shown !== this.state.shown;
    this.setState({ shown, moving: true }, () => this.place(0, TURN_MS));
    this.timer?.();
    this.timer = clock.after(TURN_MS, () => this.setState({ moving: false }));
    if (changed) this.props.onPage(shown);
  };

  override componentWillUnmount() {
    this.timer?.();
  }

  private place(offset: number, ms: number) {
    if (!this.track.current) return;
    const { style } = this.track.current;
    style.transition = `transform ${ms}ms`;
    style.transform = `translateX(calc(${-100 * this.state.shown}% + ${offset}px))`;
  }

  private touch = ({ touches }: TouchEvent) => {
    this.drawn = touches.length > 1 ? "elsewhere" : undefined;
    this.from = { x: touches[0]?.clientX ?? 0, y: touches[0]?.clientY ?? 0 };
  };

  private drag = ({ touches }: TouchEvent) => {
    const x = (touches[0]?.clientX ?? 0) - this.from.x;
    const y = (touches[0]?.clientY ?? 0) - this.from.y;
    if (this.drawn === undefined) {
      if (Math.hypot(x, y) < START) return;
      this.drawn = Math.abs(x) > Math.abs(y) ? x : "elsewhere";
    }
    if (this.drawn === "elsewhere") return;
    if (!this.state.moving) this.setState({ moving: true });
    this.drawn = x;
    this.place(x, 0);
  };

  private lift = () => {
    const { drawn } = this;
    this.drawn = undefined;
    if (typeof drawn !== "number") return;
    this.goToPage(this.state.shown - (Math.abs(drawn) > TURN ? Math.sign(drawn) : 0));
  };

  override render() {
    const { shown, moving } = this.state;
    return (
      <Box style={[look.frame, this.props.style]}>
        <div
          ref={this.track}
          className="box"
          style={TRACK}
          onTouchStart={this.touch}
          onTouchMove={this.drag}
          onTouchEnd={this.lift}
          onTouchCancel={this.lift}
        >
          {this.props.children.map((page, index) => (
            // Neither the keyboard nor a screen reader strays to a page that isn't there to see.
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
            <Box key={index} style={[look.page, index !== shown && !moving && look.away]}>
              {page}
            </Box>
          ))}
        </div>
      </Box>
    );
  }
}

const TRACK = { flex: 1, flexDirection: "row", touchAction: "pan-y" } as const;
const look = styles({
  // What is clipped can't be scrolled either, as a browser does to show a field that gets the focus.
  frame: { flex: 1, overflow: "clip" },
  page: { flex: "0 0 100%" },
  away: { visibility: "hidden" },
});
