import { Component, createRef, type ReactNode } from "react";

export interface Point {
  x: number;
  y: number;
}

interface FlightProps {
  /** Points at even distances in time, counted from where the child stands. */
  path: readonly Point[];
  /** Milliseconds. */
  duration: number;
  children?: ReactNode;
}

/** Moves its child along a path once. The browser does it alone, however busy the app is. */
export class Flight extends Component<FlightProps> {
  private readonly place = createRef<HTMLDivElement>();

  override componentDidMount() {
    const { path, duration } = this.props;
    const frames = path.map(({ x, y }) => ({ transform: `translate(${x}px, ${y}px)` }));
    this.place.current?.animate(frames, { duration, fill: "forwards" });
  }

  override render() {
    return (
      <div ref={this.place} style={{ position: "absolute" }}>
        {this.props.children}
      </div>
    );
  }
}
