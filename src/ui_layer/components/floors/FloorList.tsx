import { ListStatusFooter } from "@components/lists/ListStatusFooter";
import { deviceHeight } from "@globals";
import { Screen } from "@platform/Screen";
import { picturesCome } from "@platform/view/Picture";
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
  /** Room below the last floor, in layout units, where something floats over the page's foot. */
  footRoom?: number | undefined;
}

const CAR_LIFE_PAGE = "1003";
/** How many screens below the reader floors are drawn. */
const SCREENS_AHEAD = 2;
/** What is seen has so long for itself. */
const SETTLE_MS = 500;
/** Floors ahead are drawn one by one, so that a moving finger never waits for many pictures. */
const STEP_MS = 50;
/** After a failure only the very end asks again. */
const END = 10;

const NOWHERE: ScrollPlace = { offset: 0, length: 0, contentLength: 0 };

/** The floors one under the other. Far ones hold their place until the reader comes near. */
export class FloorList extends Screen<FloorListProps, { drawn: number }> {
  /** The first floor's pictures are asked for before the others are drawn. */
  override state = { drawn: 1 };
  private readonly scroll = createRef<Scroll>();
  private goal = 0;
  private drawing = false;

  override componentDidMount() {
    // The second frame shows the first floor's picture, which must not wait for the others to be drawn.
    this.afterFrame(() => this.afterFrame(() => this.drawSeen({ ...NOWHERE, length: deviceHeight })));
    this.settle();
  }

  override componentDidUpdate({ floors, cityName }: FloorListProps) {
    if (floors !== this.props.floors) {
      this.drawSeen(this.scroll.current?.place);
      this.settle();
    }
    if (cityName && cityName !== this.props.cityName) this.scroll.current?.scrollTo(0, false);
  }

  private settle() {
    this.later(SETTLE_MS, () => {
      if (!this.scroll.current) return;
      const { place } = this.scroll.current;
      this.drawAhead(place);
      // A page that can't be scrolled has shown its end.
      if (place.length > 0 && place.contentLength <= place.length) this.props.onLoadMore();
    });
  }

  /** How many floors begin above a height of the list. */
  private floorsAbove(height: number): number {
    let top = 0;
    const place = this.props.floors.findIndex((floor) => {
      const isBelow = top >= height;
      top += heightOf(floor);
      return isBelow;
    });
    return place < 0 ? this.props.floors.length : place;
  }

  private drawSeen({ offset, length } = NOWHERE) {
    const seen = this.floorsAbove(offset + length);
    if (seen > this.state.drawn) this.setState({ drawn: seen });
  }

  private drawAhead({ offset, length }: ScrollPlace) {
    this.goal = this.floorsAbove(offset + length * (1 + SCREENS_AHEAD));
    this.drawNext();
  }

  /** What lies further down leaves the line to the pictures in view, and to a scene that lies over the page. */
  private async drawNext() {
    if (this.drawing || this.state.drawn >= this.goal) return;
    this.drawing = true;
    await this.answer(picturesCome());
    const draw = () => {
      this.drawing = false;
      this.setState(
        ({ drawn }) => ({ drawn: drawn + 1 }),
        () => this.drawNext(),
      );
    };
    this.later(STEP_MS, () => this.whenShown(draw));
  }

  /** Further pages are asked for before the reader meets the end. */
  private onScroll = (place: ScrollPlace) => {
    const { more, onLoadMore, onScroll } = this.props;
    const { offset, length, contentLength } = place;
    this.drawSeen(place);
    this.drawAhead(place);
    if (contentLength - offset - length <= (more === "error" ? END : length)) onLoadMore();
    onScroll?.(place);
  };

  private get rows(): ReactNode {
    const { floors, pageId, isCache } = this.props;
    const first = floors.find((floor) => floor.data.length > 0 && heightOf(floor) > 0);
    return floors.map((floor, index) => (
      <FloorRow
        key={`${index} ${floor.name}`}
        floor={floor}
        pageId={pageId}
        isCache={isCache}
        isDrawn={index < this.state.drawn}
        hasCar={floor === first && String(pageId) === CAR_LIFE_PAGE}
      />
    ));
  }

  override render() {
    const { refreshing, onRefresh, covered, more, footRoom } = this.props;
    return (
      <Scroll
        ref={this.scroll}
        refreshing={refreshing}
        onRefresh={onRefresh}
        covered={covered}
        contentStyle={{ paddingBottom: footRoom }}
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
