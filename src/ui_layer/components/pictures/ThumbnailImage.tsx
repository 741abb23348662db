/*
 * Wraps `Thumbnail` with a bordered square that turns transparent once a load has ended, well or
 * badly. Properties set through `setNativeProps` gather in state and are laid over those of the
 * parent.
 */
import { Box } from "@platform/view/Box";
import { flat, styles } from "@platform/view/styles";
import { Component } from "react";
import { Thumbnail, type ThumbnailProps } from "./Thumbnail";

interface State {
  ended: boolean;
  changes: Partial<ThumbnailProps>;
}

/** A picture with a light square in its place until its first load has ended. */
export class ThumbnailImage extends Component<ThumbnailProps, State> {
  override state: State = { ended: false, changes: {} };

  /** Changes the picture's properties without its parent. */
  setNativeProps = (changes: Partial<ThumbnailProps>): void =>
    this.setState((now) => ({ changes: { ...now.changes, ...changes } }));

  /**
   * Passed after both sets of properties, so it can't be overridden; it calls the parent's handler
   * itself.
   */
  private end = (loaded: boolean) => {
    this.setState({ ended: true });
    this.props.onLoadEnd?.(loaded);
  };

  override render() {
    const { width, height } = flat(this.props.style);
    // The shorter side counts: 120 by 80 gives 80. A missing size or one like "100%" gives 0.
    const side = Math.min(Number(width) || 0, Number(height) || 0);
    return (
      <Thumbnail {...this.props} {...this.state.changes} onLoadEnd={this.end}>
        <Box style={[look.square, { width: side, height: side, opacity: this.state.ended ? 0 : 1 }]} />
        {this.props.children}
      </Thumbnail>
    );
  }
}

const look = styles({ square: { alignSelf: "center", border: "1px solid #f3f3f3" } });
