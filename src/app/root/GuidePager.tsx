import type { GuidePicture } from "@assets/shell/guide";
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { SkipButton } from "@components/shell/SkipButton";
import { scale, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Touch } from "@platform/view/Touch";

interface GuidePagerProps {
  startImage: readonly GuidePicture[];
  /** The first picture stands, or could not be loaded. */
  onPageLoadEnd: () => void;
  onGuideEnd: () => void;
}

/** The pictures of the first start, to swipe through. A tap on the last one ends them. */
export function GuidePager({ startImage, onPageLoadEnd, onGuideEnd }: GuidePagerProps) {
  const page = ({ picture, above, below }: GuidePicture, place: number) => {
    const isLast = place === startImage.length - 1;
    return (
      <Touch
        style={[look.page, { background: `linear-gradient(${above} 30%, ${below} 70%)` }]}
        feedback="none"
        label={isLast ? "立即体验" : `引导页${place + 1}`}
        onPress={isLast ? onGuideEnd : undefined}
      >
        <Picture source={picture} style={look.picture} onLoadEnd={place === 0 ? onPageLoadEnd : undefined} />
      </Touch>
    );
  };
  return (
    <Box style={look.pager}>
      <Carousel items={startImage} page={page} dots={dots} style={look.pages} />
      <SkipButton onPress={onGuideEnd} />
    </Box>
  );
}

const dots = (shown: number, count: number) => (
  <CarouselDots shown={shown} count={count} style={look.dots} dotStyle={look.dot} activeStyle={look.active} />
);

const look = styles({
  pager: { position: "absolute", inset: 0 },
  pages: { flex: 1, minHeight: 0 },
  // Reversed: in a short window the picture loses its sky, never the button at its foot, which stands
  // above the dots.
  page: {
    position: "absolute",
    inset: 0,
    paddingBottom: scale(110),
    flexDirection: "column-reverse",
    overflow: "hidden",
  },
  picture: { width: "100%", aspectRatio: "1242/2208", margin: "auto 0" },
  dots: { bottom: `calc(${scale(65)}px + env(safe-area-inset-bottom))`, gap: scale(40) },
  dot: {
    width: scale(26),
    height: scale(26),
    borderRadius: scale(13),
    backgroundColor: "rgba(0,0,0,.2)",
    boxShadow: "none",
  },
  active: { width: scale(70), backgroundColor: themeColor },
});
