import { PullUpDetailPager } from "@components/detail/PullUpDetailPager";
import { LogErr } from "@globals";
import { Box } from "@platform/view/Box";
import type { ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Component, createRef, type ReactNode } from "react";

interface GoodsDetailProps {
  children: readonly [upper: ReactNode, lower: ReactNode];
  renderTabBar?: () => ReactNode;
  /** Scrolling past the end of this view shows the tab bar too. */
  topViewLayout?: () => { y?: number; height?: number } | undefined;
  /** The hint where the upper part ends. */
  renderPullView?: () => ReactNode;
}

const GUESSED_BAR_HEIGHT = 50;
const LEAST_BAR_HEIGHT = 10;

/** Two stacked parts, and a tab bar that lies over them while the user is in the lower one. */
export class GoodsDetailReact extends Component<GoodsDetailProps, { lowerLoaded: boolean }> {
  override state = { lowerLoaded: false };
  private readonly layer = createRef<HTMLDivElement>();
  private barHeight: number | undefined;

  override componentDidUpdate() {
    const height = this.layer.current?.offsetHeight ?? 0;
    if (height > LEAST_BAR_HEIGHT) this.barHeight ??= height;
  }

  /** On the layer itself: scrolling must not draw both parts again. */
  private showBar(shown: boolean) {
    const style = this.layer.current?.style;
    if (style) Object.assign(style, { opacity: shown ? "1" : "0", pointerEvents: shown ? "auto" : "none" });
  }

  private turned = (below: boolean) => {
    if (below && !this.state.lowerLoaded) this.setState({ lowerLoaded: true });
    this.showBar(below);
  };

  private onScroll = ({ offset }: ScrollPlace) => {
    const { topViewLayout } = this.props;
    if (!topViewLayout) return;
    try {
      const { y = 0, height = 0 } = topViewLayout() ?? {};
      this.showBar(offset > (this.barHeight ?? GUESSED_BAR_HEIGHT) + height + y);
    } catch (error) {
      LogErr("GoodsDetailReact", error);
    }
  };

  override render() {
    const { children, renderTabBar, renderPullView } = this.props;
    const [upper, lower] = children;
    return (
      <Box style={look.whole}>
        <PullUpDetailPager
          details={lower}
          seam={renderPullView?.()}
          onScroll={this.onScroll}
          onDetails={this.turned}
        >
          {upper}
        </PullUpDetailPager>
        <div ref={this.layer} style={LAYER}>
          {this.state.lowerLoaded && renderTabBar?.()}
        </div>
      </Box>
    );
  }
}

const LAYER = { position: "absolute", top: 0, left: 0, width: "100%", opacity: 0 } as const;
const look = styles({ whole: { flex: 1, minHeight: 0 } });
