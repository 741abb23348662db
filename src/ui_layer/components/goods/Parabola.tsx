import { LogInfo } from "@globals";
import { Screen } from "@platform/Screen";
import { Box } from "@platform/view/Box";
import { Flight, type Point } from "@platform/view/Flight";
import { styles } from "@platform/view/styles";
import type { ReactNode } from "react";
import { type ParabolaShape, parabolaPath } from "./parabolaPath";

/** A flight, in the coordinates of the view that holds the layer. */
export interface ParabolaBall {
  start: Point;
  end: Point;
}

interface ParabolaProps extends Partial<ParabolaShape> {
  duration?: number;
  /** Draws a ball, moved from the layer's corner by the two values. */
  renderParabola: (ball: { index: number; translateX: number; translateY: number }) => ReactNode;
}

interface Flying extends ParabolaBall {
  id: number;
  path: readonly Point[];
}

/** The layer in which goods fly to the cart: the last element of its screen's view. */
export class Parabola extends Screen<ParabolaProps, { balls: readonly Flying[] }> {
  override state: { balls: readonly Flying[] } = { balls: [] };
  private lastId = 0;

  _addBall = ({ start, end }: ParabolaBall): void => {
    LogInfo("Parabola", "_addBall()");
    const { duration = 700, rate = 1, top = 0 } = this.props;
    this.lastId += 1;
    const ball = { id: this.lastId, start, end, path: parabolaPath(start, end, { rate, top }) };
    this.setState(({ balls }) => ({ balls: [...balls, ball] }));
    this.later(duration, () =>
      this.setState(({ balls }) => ({ balls: balls.filter((flying) => flying !== ball) })),
    );
  };

  override render() {
    const { duration = 700, renderParabola } = this.props;
    return (
      <Box style={look.layer}>
        {this.state.balls.map(({ id, start, path }, index) => (
          <Flight key={id} path={path} duration={duration}>
            {renderParabola({ index, translateX: start.x, translateY: start.y })}
          </Flight>
        ))}
      </Box>
    );
  }
}

const look = styles({ layer: { position: "absolute", left: 0, top: 0, pointerEvents: "none" } });
