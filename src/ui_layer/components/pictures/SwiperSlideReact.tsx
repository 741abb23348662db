import { Logo } from "@components/pictures/ownPictures";
import { LogInfo, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { type Style, styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";
import { Carousel } from "./Carousel";
import { CarouselDots } from "./CarouselDots";
import { LoadingImage } from "./LoadingImage";
import { SwiperSliderStyles } from "./SwiperSliderStyles";

interface SwiperSlideReactProps {
  imgArray?: readonly string[] | undefined;
  /** Takes precedence over `imgArray` unless it is empty. */
  imgSet?: readonly { imgUrl: string }[] | undefined;
  autoPlay?: boolean;
  isLoop?: boolean;
  /** Size and look of every picture. */
  pageStyle?: Style;
  /** Hears the page's key: "swiper" and its place. */
  onPress?: ((key: string) => void) | undefined;
}

/** The pictures at the head of a detail page; the app's logo where there are none. */
export function SwiperSlideReact(props: SwiperSlideReactProps) {
  const { imgSet, autoPlay, isLoop, pageStyle = SwiperSliderStyles.page, onPress } = props;
  const pages = pagesOf(props);
  LogInfo("SwiperSlideReact imgSet:", pages);
  return (
    <Box style={SwiperSliderStyles.container}>
      <Carousel
        items={pages}
        loop={isLoop}
        autoPlay={autoPlay}
        dots={imgSet ? true : roundDots}
        page={(address, index) => (
          <Touch
            style={look.page}
            label={`第${index + 1}张图片`}
            onPress={onPress && (() => onPress(`swiper${index}`))}
          >
            {address === undefined ? (
              <Logo style={[pageStyle, look.logo]} />
            ) : (
              <LoadingImage source={{ uri: address }} imgType="i800" style={pageStyle} />
            )}
          </Touch>
        )}
      />
    </Box>
  );
}
/** @public */
export default SwiperSlideReact;

/** Without pictures there is one page that has none. */
function pagesOf({ imgSet = [], imgArray = [] }: SwiperSlideReactProps): readonly (string | undefined)[] {
  if (imgSet.length > 0) return imgSet.map(({ imgUrl }) => imgUrl);
  return imgArray.length > 0 ? imgArray : [undefined];
}

const roundDots = (shown: number, count: number) => (
  <CarouselDots shown={shown} count={count} dotStyle={look.dot} activeStyle={look.shownDot} />
);

const DOT = scale(20);
const look = styles({
  page: { backgroundColor: "#fff" },
  logo: { padding: "0 28%" },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: "#ccc", boxShadow: "none" },
  shownDot: { width: DOT },
});
