/*
 * Draws the adverts of one brand's home as a scrolling page: a carousel, a test drive card, a
 * strip of activities and a grid of models. The adverts arrive already sorted into numbered
 * sections, and an empty section leaves out its title as well as its pictures. `picturesAs` makes
 * the touchable pictures for the carousel, the strip and the grid, each of which follows the
 * advert's own jump. The test drive card and the link to more models open fixed scenes for the
 * brand instead.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { Carousel } from "@components/pictures/Carousel";
import { CarouselDots } from "@components/pictures/CarouselDots";
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { RowArrow } from "@components/rows/RowArrow";
import { deviceWidth, f40, f50, ground, type Id, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import type { BrandSections } from "./brandAreas";

interface BrandAdvertsProps {
  sections: BrandSections;
  brandId: Id;
  areaName: string | undefined;
}

/** The four sections of a brand's home; each only where it has adverts. */
export function BrandAdverts({ sections, brandId, areaName }: BrandAdvertsProps) {
  // The place in the list decides the use: section 1 is the carousel, 2 the test drive, 3 the
  // activities, 4 the models. A section that is not there becomes an empty list. Of section 2 only
  // the first advert counts: with two adverts there and no sections 3 and 4, one test drive card
  // is drawn and both titled blocks are left out.
  const [banners = [], [testDrive] = [], activities = [], models = []] = [1, 2, 3, 4].map((n) =>
    sections.get(n),
  );
  // `CarModelList` shows the `brandName` it gets here as its page title.
  const moreModels = (
    <Touch style={look.more} onPress={() => openScene("CarModelList", { brandId, brandName: areaName })}>
      <Text style={look.moreText}>更多车型</Text>
      <RowArrow />
    </Touch>
  );
  return (
    <Scroll style={look.page} contentStyle={look.sections}>
      {banners.length > 0 && (
        <Carousel items={banners} loop autoPlay dots={whiteDots} page={picturesAs(look.banner)} />
      )}
      {testDrive && (
        <Touch style={look.testDrive} label="预约试驾" onPress={() => openScene("TestDrive", { brandId })}>
          <ThumbnailImage source={{ uri: testDrive.imgUrl }} style={[look.card, look.wide]} />
        </Touch>
      )}
      {activities.length > 0 && (
        <Titled title="热门活动">
          <Scroll horizontal contentStyle={look.row}>
            {activities.map(picturesAs([look.card, look.activity]))}
          </Scroll>
        </Titled>
      )}
      {models.length > 0 && (
        <Titled title="推荐车型" end={moreModels}>
          <Box style={[look.row, look.columns]}>
            {models.map(picturesAs([look.card, look.model], "contain"))}
          </Box>
        </Titled>
      )}
    </Scroll>
  );
}

/**
 * Takes the look first and gives back a function of advert and place, which suits both `map` and
 * the carousel's `page`. The place is the key, so the same advert may appear twice in a section.
 * An empty name falls through to the title, and then to a general word, so the picture always has
 * a label.
 */
const picturesAs =
  (style: Style, fit?: "contain") =>
  ({ imgUrl, jump, name, title }: AdItem, place: number) => (
    <Touch key={place} label={name || title || "活动"} onPress={() => jumpTo(jump)}>
      <ThumbnailImage source={{ uri: imgUrl }} fit={fit} style={style} />
    </Touch>
  );

const whiteDots = (shown: number, count: number) => (
  <CarouselDots shown={shown} count={count} dotStyle={look.dot} activeStyle={look.shownDot} />
);

/**
 * The title takes all the spare width, which pushes `end` to the right edge.
 */
const Titled = ({ title, end, children }: { title: string; end?: ReactNode; children: ReactNode }) => (
  <Box>
    <Box style={look.head}>
      <Box style={look.mark} />
      <Text style={look.title}>{title}</Text>
      {end}
    </Box>
    {children}
  </Box>
);

/**
 * `row` gives the side padding and the gap to both the activity strip and the model grid;
 * `columns` then turns the latter into two equal columns.
 */
const look = styles({
  page: { background: ground.card },
  sections: { paddingBottom: space.edge },
  banner: { width: deviceWidth, height: scale(620) },
  dot: { backgroundColor: "rgba(255,255,255,.5)" },
  shownDot: { backgroundColor: "#fff" },
  card: { borderRadius: 6 },
  testDrive: { margin: `${space.edge}px ${space.edge}px 0` },
  wide: { width: "100%", height: scale(300) },
  activity: { width: scale(680), height: scale(380) },
  model: { width: "100%", height: scale(520) },
  head: { minHeight: 44, margin: `${space.near}px ${space.edge}px 0`, ...inRow, gap: 6 },
  mark: { width: 3, height: 14, borderRadius: 2, background: ground.red },
  title: { flex: 1, fontSize: f50, fontWeight: "bold", color: ink.main },
  more: inRow,
  moreText: { fontSize: f40, color: ink.note },
  row: { padding: `0 ${space.edge}px`, gap: space.block },
  columns: { display: "grid", gridTemplateColumns: "1fr 1fr" },
});
