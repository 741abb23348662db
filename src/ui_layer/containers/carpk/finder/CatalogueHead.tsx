/*
 * Draws the part of the car catalogue above the lettered brands: a carousel, icons, a title with
 * the filter button, and rows of price ranges, brands and series. Apart from the title, each part
 * comes from a list of adverts and is left out when its list is empty. `headHeightOf` works out
 * the resulting height from the same table that the styles use, so a change to a part's height
 * belongs in `HEIGHTS`.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { carpkIcons } from "@assets/carpk";
import { widgetPictures } from "@assets/widgets";
import { Carousel } from "@components/pictures/Carousel";
import { f40, f44, f50, givenId, ground, type Id, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { openSeries } from "../SeriesRow";
import type { CatalogueAds } from "./catalogue";

/** In design pixels; together 1670. */
const HEIGHTS = { swiper: 500, icons: 280, title: 180, priceTypes: 170, brands: 250, series: 290 };
/** The index of letters stands below the icons, beside all that follows. */
export const INDEX_TOP = scale(HEIGHTS.swiper + HEIGHTS.icons);

/**
 * The title is the starting sum because it is drawn even without adverts. With icons and series
 * alone the height is 180 + 280 + 290 = 750 design pixels; with `ads` undefined it is 180. Each
 * part is scaled by itself, as in the styles, so that the sum agrees with what is drawn.
 */
export function headHeightOf(ads: CatalogueAds | undefined): number {
  const parts = ["swiper", "icons", "priceTypes", "brands", "series"] as const;
  return parts.reduce(
    (sum, part) => sum + (ads?.[part].length ? scale(HEIGHTS[part]) : 0),
    scale(HEIGHTS.title),
  );
}

/**
 * An advert without a jump can be tapped but leads nowhere.
 */
const follow = ({ jump }: AdItem) => jump && jumpTo(jump);

/** What stands above the lettered brands. */
export const CatalogueHead = ({
  ads,
  onBrand,
}: {
  ads: CatalogueAds | undefined;
  /**
   * Brands are reported to the parent, whereas series open their own page and the other adverts
   * follow their jump. The id is undefined when the advert names no brand.
   */
  onBrand: (id: Id | undefined) => void;
}) => (
  <>
    <CatalogueAdSwiper swiperData={ads?.swiper} />
    <AdRow items={ads?.icons} style={look.icons} cell={look.fifth} picture={look.icon} onPress={follow} />
    <Box style={[look.besideIndex, look.title]}>
      <Text style={look.titleText}>热门品牌</Text>
      <Touch style={look.filter} onPress={() => openScene("ScreenCarBrand")}>
        <Icon source={carpkIcons.filter} size={15} color={ink.red} />
        <Text style={look.filterText}>条件筛选</Text>
      </Touch>
    </Box>
    <AdRow
      items={ads?.priceTypes}
      style={[look.besideIndex, look.priceTypes]}
      cell={look.chip}
      onPress={follow}
    />
    <AdRow
      items={ads?.brands}
      style={[look.besideIndex, look.brands]}
      picture={look.logo}
      onPress={({ jump }) => onBrand(givenId(jump?.brandId))}
    />
    <AdRow
      items={ads?.series}
      style={[look.besideIndex, look.series]}
      picture={look.car}
      onPress={({ jump }) => openSeries(givenId(jump?.serailId))}
    />
  </>
);

/**
 * The default covers adverts that have not arrived yet, and an empty list draws nothing, matching
 * the zero height that `headHeightOf` counts for it.
 */
const CatalogueAdSwiper = ({ swiperData = [] }: { swiperData: readonly AdItem[] | undefined }) =>
  swiperData.length > 0 && (
    <Carousel
      loop
      autoPlay
      items={swiperData}
      style={look.swiper}
      page={(item) => (
        <Touch label={item.text || item.name || "广告"} feedback="none" onPress={() => follow(item)}>
          <Picture source={item.imgUrl} style={look.swiper} />
        </Touch>
      )}
    />
  );

interface AdRowProps {
  items: readonly AdItem[] | undefined;
  style: Style;
  cell?: Style;
  /** Without it the row has only texts. */
  picture?: Style;
  onPress: (item: AdItem) => void;
}

/**
 * Shared by the icons, price ranges, brands and series, which differ only in styles and in what a
 * tap does. Position serves as the key, so the same advert may stand in a row twice.
 */
const AdRow = ({ items = [], style, cell, picture, onPress }: AdRowProps) =>
  items.length > 0 && (
    <Box style={[look.row, style]}>
      {items.map((item, place) => (
        <Touch key={place} style={[look.cell, cell]} onPress={() => onPress(item)}>
          {picture && (
            <Picture source={item.imgUrl || widgetPictures.noPicture} fit="contain" style={picture} />
          )}
          <Text lines={1} style={look.text}>
            {item.text}
          </Text>
        </Touch>
      ))}
    </Box>
  );

/**
 * `besideIndex` pads the right side by 120 design pixels, which keeps the rows below the icons
 * clear of the index of letters. `AdRow` puts the caller's styles after its own `row` and `cell`,
 * so that they can override these.
 */
const look = styles({
  swiper: { width: "100%", height: scale(HEIGHTS.swiper), background: ground.page },
  row: inRow,
  besideIndex: { padding: `0 ${scale(120)}px 0 ${space.edge}px`, justifyContent: "space-between" },
  cell: { flexShrink: 1, ...centred, gap: space.tight },
  text: { fontSize: f40, color: ink.main },
  icons: { height: scale(HEIGHTS.icons), boxShadow: "0 3px 8px rgba(0,0,0,.06)" },
  fifth: { width: "20%" },
  icon: { width: scale(130), height: scale(130) },
  title: { height: scale(HEIGHTS.title), ...inRow },
  titleText: { fontSize: f50, fontWeight: 600, color: ink.main },
  filter: { height: "100%", ...inRow, gap: 3 },
  filterText: { fontSize: f44, color: ink.red },
  priceTypes: { height: scale(HEIGHTS.priceTypes), gap: space.near },
  chip: { flex: 1, height: 30, borderRadius: 15, background: ground.page },
  brands: { height: scale(HEIGHTS.brands) },
  logo: { width: scale(150), height: scale(120) },
  series: { height: scale(HEIGHTS.series), paddingBottom: space.block },
  car: { width: scale(330), height: scale(190) },
});
