import { widgetPictures } from "@assets/widgets";
import { Box } from "@platform/view/Box";
import type { Point } from "@platform/view/Flight";
import { measure } from "@platform/view/measure";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Component, createRef } from "react";
import { Parabola } from "./Parabola";

/** Lets goods fly to the cart, which lies at `to` in the window. The last element of the view they start in. */
export class FlyingGoods extends Component<{ to: Point; duration?: number }> {
  private readonly corner = createRef<HTMLDivElement>();
  private readonly balls = createRef<Parabola>();
  private picture: string | undefined;

  fly = (picture: string | undefined, from: HTMLElement): void => {
    if (!this.corner.current) return;
    this.picture = picture;
    const corner = measure(this.corner.current);
    const inLayer = (x: number, y: number) => ({ x: x - corner.pageX, y: y - corner.pageY });
    const { pageX, pageY, width, height } = measure(from);
    const { to } = this.props;
    this.balls.current?._addBall({ start: inLayer(pageX + width, pageY + height), end: inLayer(to.x, to.y) });
  };

  private ball = ({ translateX, translateY }: { translateX: number; translateY: number }) => (
    <Picture
      source={this.picture || widgetPictures.noPicture}
      fit="contain"
      style={[look.ball, { transform: `translate(${translateX}px, ${translateY}px)` }]}
    />
  );

  override render() {
    return (
      <Box ref={this.corner} style={look.corner}>
        <Parabola
          ref={this.balls}
          duration={this.props.duration ?? 1000}
          rate={0.9}
          renderParabola={this.ball}
        />
      </Box>
    );
  }
}

const look = styles({
  corner: { position: "absolute", left: 0, top: 0 },
  // It hangs left of its point and above it, so that it starts on the card.
  ball: { position: "absolute", left: -80, top: -50, width: 80, height: 50, borderRadius: 10 },
});
