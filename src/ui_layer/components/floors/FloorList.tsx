import { ListStatusFooter } from "@components/ListStatusFooter";
import { globalstyles } from "@globals";
import { Screen } from "@platform/Screen";
import { Scroll, type ScrollPlace, type ScrollProps } from "@platform/view/Scroll";
import { createRef, type ReactNode } from "react";
import type { CmsFloor, FloorProps } from "./CmsPage";
import { FloorRow, heightOf } from "./FloorRow";

export interface FloorListProps
  extends Pick<FloorProps, "pageId" | "isCache">,
    Pick<ScrollProps, "refreshing" | "onRefresh" | "onScroll" | "covered"> {
  floors: readonly CmsFloor[];
  /** Whose offers these are. The page of another city is read from its top. */
  cityName: string | undefined;
  /** What the foot tells of further pages. */
  more: "idle" | "loading" | "noMore" | "error";
  onLoadMore: () => void;
}

const CAR_LIFE_PAGE = "1003";
const SCREENS_AHEAD = 2;
const SETTLE_MS = 500;
/** After a failure only the very end asks again. */
const END = 10;

/** The floors one under the other. Far ones hold their place until the reader comes near. */
export class FloorList extends Screen<FloorListProps, { screens: number }> {
  /** Floors are drawn down to here: at first, what is seen. */
  override state = { screens: 1 };
  private readonly scroll = createRef<Scroll>();

  override componentDidMount() {
    this.followLater();
  }

  override componentDidUpdate({ floors, cityName }: FloorListProps) {
    if (floors !== this.props.floors) this.followLater();
    if (cityName && cityName !== this.props.cityName) this.scroll.current?.scrollTo(0, false);
  }

  /** What is seen comes first. */
  private followLater() {
    this.later(SETTLE_MS, () => {
      if (!this.scroll.current) return;
      const { place } = this.scroll.current;
      this.drawAhead(place);
      // A page that can't be scrolled has shown its end.
      if (place.length > 0 && place.contentLength <= place.length) this.props.onLoadMore();
    });
  }

  private drawAhead({ offset, length }: ScrollPlace) {
    if (length === 0) return;
    const screens = Math.ceil(offset / length) + 1 + SCREENS_AHEAD;
    if (screens > this.state.screens) this.setState({ screens });
  }

  /** Further pages are asked for before the reader meets the end. */
  private onScroll = (place: ScrollPlace) => {
    const { more, onLoadMore, onScroll } = this.props;
    const { offset, length, contentLength } = place;
    this.drawAhead(place);
    if (contentLength - offset - length <= (more === "error" ? END : length)) onLoadMore();
    onScroll?.(place);
  };

  private get rows(): ReactNode {
    const { floors, pageId, isCache } = this.props;
    const end = this.state.screens * globalstyles.deviceHeight;
    const first = floors.find(({ data }) => data.length > 0);
    let top = 0;
    return floors.map((floor, index) => {
      const isDrawn = top < end;
      top += heightOf(floor);
      return (
        <FloorRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a page that comes anew replaces its floors in place
          key={`${index} ${floor.name}`}
          floor={floor}
          pageId={pageId}
          isCache={isCache}
          isDrawn={isDrawn}
          hasCar={floor === first && String(pageId) === CAR_LIFE_PAGE}
        />
      );
    });
  }

  override render() {
    const { refreshing, onRefresh, covered, more } = this.props;
    return (
      <Scroll
        ref={this.scroll}
        refreshing={refreshing}
        onRefresh={onRefresh}
        covered={covered}
        onScroll={this.onScroll}
      >
        {this.rows}
        <ListStatusFooter
          key={more}
          loading={more === "loading"}
          noMore={more === "noMore"}
          loadError={more === "error"}
        />
      </Scroll>
    );
  }
}
