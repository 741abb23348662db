import { globalstyles } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll, type ScrollPlace } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Component, createRef, type ReactNode } from "react";

export interface TabPagesProps {
  /** Hears which page is shown, whenever that changes. */
  onPage: (index: number) => void;
  children: readonly ReactNode[];
}

interface State {
  shown: number;
  moving: boolean;
}

/** Pages side by side, turned by a finger or by a tab bar. All of them stay as the user left them. */
export class TabPages extends Component<TabPagesProps, State> {
  override state: State = { shown: 0, moving: false };
  private readonly area = createRef<Scroll>();

  goToPage = (index: number): void => {
    if (index === this.state.shown) return;
    this.setState({ moving: true }, () => this.area.current?.scrollTo(index * globalstyles.deviceWidth));
  };

  private scrolled = ({ offset, length }: ScrollPlace) => {
    const place = offset / length;
    const shown = Math.round(place);
    const changed = shown !== this.state.shown;
    this.setState({ shown, moving: Math.abs(place - shown) > 0.01 });
    if (changed) this.props.onPage(shown);
  };

  override render() {
    const { shown, moving } = this.state;
    return (
      <Scroll ref={this.area} horizontal style={look.area} onScroll={this.scrolled}>
        {this.props.children.map((page, index) => (
          // Neither the keyboard nor a screen reader strays to a page that isn't there to see.
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
          <Box key={index} style={[look.page, index !== shown && !moving && look.away]}>
            {page}
          </Box>
        ))}
      </Scroll>
    );
  }
}

const look = styles({
  area: { flex: 1, scrollSnapType: "x mandatory" },
  page: { width: globalstyles.deviceWidth, scrollSnapAlign: "start", scrollSnapStop: "always" },
  away: { visibility: "hidden" },
});
