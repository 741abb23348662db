/*
 * Shows a floor's pictures in a looping carousel and sends a tap through `tapFloor` to the item's
 * target. The height starts from a given or default value and is then fitted to the proportions of
 * the first picture, measured after mounting and again when that picture changes.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { DESIGN_WIDTH, sc1, scale, settings } from "@globals";
import { Screen } from "@platform/Screen";
import { Picture, pictureSize } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import type { CmsFloorItem, FloorProps } from "./CmsPage";
import { FloorFrame } from "./FloorFrame";
import { tapFloor } from "./tapFloor";

interface BannerListFloorProps extends FloorProps {
  /** In layout units, until the first picture is measured. */
  height?: number;
}

/**
 * Goes through `scale` before use, unlike a height given by the holder.
 */
export const BANNER_HEIGHT = 630;

/** Pictures that turn by themselves, as high as the first one wants to be. */
export class BannerListFloor extends Screen<BannerListFloorProps, { height: number }> {
  /**
   * With `||` a height of 0 falls back to the default too.
   */
  override state = { height: this.props.height || scale(BANNER_HEIGHT) };

  override componentDidMount() {
    this.setNewHeight();
  }

  override componentDidUpdate({ data }: BannerListFloorProps) {
    // Compares addresses and not items, so fresh data with the same first picture is not measured
    // again. `pictureOf` accepts undefined, which covers empty data on either side.
    if (pictureOf(data[0]) !== pictureOf(this.props.data[0])) this.setNewHeight();
  }

  private async setNewHeight() {
    const [first] = this.props.data;
    if (!first) return;
    // Measurements share the key "size", as a new first picture can come while the former one is
    // still being measured. No result is read as 0 by 0.
    const { width = 0, height = 0 } = (await this.latest("size", pictureSize(pictureOf(first)))) ?? {};
    // The picture is fitted to the full design width: at 400 wide, one of 1000 by 500 wants a
    // height of 200.
    const wanted = (scale(DESIGN_WIDTH) * height) / width;
    // Without a size, 0 / 0 is NaN, which fails the first test and leaves the height alone.
    // Differences below one unit are not worth a redraw.
    if (wanted > 0 && Math.abs(wanted - this.state.height) >= 1) this.setState({ height: wanted });
  }

  private onPress(place: number) {
    // A place without an item is ignored. `jump` is used only where `link` is null or undefined.
    const item = this.props.data[place];
    if (item) tapFloor(this.props, item, place, () => jumpTo(item.link ?? item.jump));
  }

  override render() {
    const { data } = this.props;
    return (
      <FloorFrame floor={this.props}>
        <Carousel
          items={data}
          loop
          autoPlay
          style={{ height: this.state.height }}
          dots={dots}
          page={(item, place) => (
            <Touch
              style={look.page}
              feedback="none"
              label={item.renderData.text || item.renderData.name || "查看详情"}
              onPress={() => this.onPress(place)}
            >
              <Picture source={pictureOf(item)} fit="contain" style={look.picture} />
            </Touch>
          )}
        />
      </FloorFrame>
    );
  }
}

/** An item without a picture shows the one that the picture host keeps for it. */
export const pictureOf = (item?: Pick<CmsFloorItem, "img" | "imgUrl">): string =>
  item?.img || item?.imgUrl || `${settings.pictureHost}/none.png`;

/**
 * Kept outside the class, so the carousel gets the same function at each render.
 */
const dots = (shown: number, count: number) => (
  <CarouselDots shown={shown} count={count} style={look.dots} dotStyle={look.dot} activeStyle={look.active} />
);

const look = styles({
  page: { height: "100%" },
  picture: { width: "100%", height: "100%" },
  dots: { bottom: scale(30), gap: scale(30) },
  dot: {
    width: scale(70),
    height: scale(9),
    borderRadius: scale(5),
    backgroundColor: "rgba(255,255,255,.5)",
  },
  active: { backgroundColor: sc1 },
});
