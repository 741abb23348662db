/*
 * Turns a list of articles into a looping carousel that moves by itself, each slide a picture with
 * a dark strip of two text lines. The dots lie over that strip at the right, so their width is
 * worked out from the number of slides and kept free of text. A tap opens the article of the
 * slide.
 */
import { type Article, isVideo } from "@app/services/discover/articles";
import { openArticle } from "@app/services/discover/openArticle";
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { ArticlePicture, PlayMark } from "./pictures";

const DOT = scale(16);
const PILL = scale(40);
/**
 * The sizes of the dots serve both the styles and the sum for their width; changed in one place
 * only, the text would run under the dots.
 */
const DOT_GAP = 4;

/** The stories at the head of the first column. */
export function DiscoverSwiper({ swiperData }: { swiperData: readonly Article[] }) {
  if (swiperData.length === 0) return null;
  // The shown slide has a pill and each other one a dot with a gap. Five slides take PILL + 4 *
  // (DOT + DOT_GAP); the strip adds an edge on either side of that.
  const dotsWidth = PILL + (swiperData.length - 1) * (DOT + DOT_GAP);
  const slide = (article: Article) => (
    <Touch feedback="none" onPress={() => openArticle(article, "column")}>
      <ArticlePicture uri={article.firstImg?.img1} imgType="i720" style={look.slide}>
        {isVideo(article) && <PlayMark large />}
      </ArticlePicture>
      <Box style={[look.strip, { paddingRight: dotsWidth + 2 * space.edge }]}>
        <Text lines={1} style={look.title}>
          {article.title}
        </Text>
        <Text lines={1} style={look.second}>
          {article.childTitle}
        </Text>
      </Box>
    </Touch>
  );
  return <Carousel items={swiperData} page={slide} loop autoPlay dots={dots} style={look.slide} />;
}

const dots = (shown: number, count: number) => (
  <CarouselDots shown={shown} count={count} style={look.dots} dotStyle={look.dot} activeStyle={look.pill} />
);

const look = styles({
  slide: { height: scale(700) },
  strip: {
    position: "absolute",
    inset: "auto 0 0",
    minHeight: scale(150),
    padding: `4px ${space.edge}px`,
    justifyContent: "center",
    color: ink.onColour,
    background: "rgba(0,0,0,.5)",
  },
  title: { fontSize: scale(48), fontWeight: "bold" },
  second: { fontSize: scale(36) },
  dots: { left: "auto", right: space.edge, bottom: scale(36), gap: DOT_GAP },
  dot: { width: DOT, height: DOT },
  pill: { width: PILL },
});
