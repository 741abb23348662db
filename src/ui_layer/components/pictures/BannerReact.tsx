import { placeholderPicture } from "@app/services/goods/pictures";
import { deviceWidth, scale } from "@globals";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Carousel } from "./Carousel";
import { CarouselDots } from "./CarouselDots";
import { Thumbnail } from "./Thumbnail";

interface BannerReactProps {
  /** Picture addresses. */
  data?: readonly string[] | undefined;
  /** Of the carousel; the pictures keep theirs unless `imgStyle` changes it. */
  height?: number;
  loop?: boolean;
  autoplay?: boolean;
  /** Laid over the look of each dot, and of the shown page's. */
  dot?: Style;
  activeDot?: Style;
  imgStyle?: Style;
  style?: Style;
  onPress?: ((index: number) => void) | undefined;
}

const HEIGHT = scale(870);

/** Pictures that turn by themselves. Its bars stand high, so that a card may lie over its lower edge. */
export function BannerReact(props: BannerReactProps) {
  const { data = [placeholderPicture], height = HEIGHT, loop = true, autoplay = true } = props;
  const { dot, activeDot, imgStyle, style, onPress } = props;
  return (
    <Carousel
      items={data}
      loop={loop}
      autoPlay={autoplay}
      style={[look.frame, { height }, style]}
      dots={(shown, count) => (
        <CarouselDots
          shown={shown}
          count={count}
          style={look.dots}
          dotStyle={[look.dot, dot]}
          activeStyle={[look.shownDot, activeDot]}
        />
      )}
      page={(uri, index) => {
        const picture = <Thumbnail source={{ uri }} style={[look.picture, imgStyle]} />;
        if (!onPress) return picture;
        return (
          <Touch label={`图片${index + 1}`} feedback="none" onPress={() => onPress(index)}>
            {picture}
          </Touch>
        );
      }}
    />
  );
}

const look = styles({
  frame: { overflow: "hidden" },
  picture: { width: deviceWidth, height: HEIGHT },
  dots: { bottom: scale(190), gap: scale(30) },
  dot: {
    width: scale(70),
    height: scale(9),
    borderRadius: scale(5),
    backgroundColor: "rgba(255,255,255,.5)",
  },
  shownDot: { width: scale(70), backgroundColor: "#f32e37" },
});
