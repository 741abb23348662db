/*
 * Lays out adverts in three shapes: a strip that scrolls sideways, two columns, and a single wide
 * picture. All three draw through `Advert`, which makes the picture's source, its label and its
 * jump from one advert, so they differ only in frame and height. Nothing is asked for or kept
 * here; the adverts come in from the caller.
 */
import type { AdItem } from "@app/services/adverts/adverts";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { WidePicture } from "@components/newCar/channel/banners";
import { each, TwoColumns } from "@components/newCar/channel/sections";
import { givenText, ground, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";

interface SectionProps {
  /**
   * The key must be passed, but its value may be undefined, so a caller can hand on an answer that
   * hasn't come yet. Strip and grid then draw with an empty list.
   */
  adverts: readonly AdItem[] | undefined;
}

/** `height` is in design pixels. */
const Advert = ({ advert, height }: { advert: AdItem; height: number }) => (
  <WidePicture
    source={givenText(advert.imgUrl)}
    height={height}
    label={givenText(advert.title)}
    onPress={() => jumpTo(advert.jump)}
  />
);

export const AdvertStrip = ({ adverts = [] }: SectionProps) => (
  <Scroll horizontal style={look.strip} contentStyle={look.cards}>
    {each(adverts, (advert) => (
      <Box style={look.card}>
        <Advert advert={advert} height={500} />
      </Box>
    ))}
  </Scroll>
);

export const AdvertGrid = ({ adverts = [], height }: SectionProps & { height: number }) => (
  <TwoColumns>
    {each(adverts, (advert) => (
      <Advert advert={advert} height={height} />
    ))}
  </TwoColumns>
);

/**
 * Without an advert this gives undefined, so the box and its top margin are left out as well.
 */
export const WideAdvert = ({ advert }: { advert: AdItem | undefined }) =>
  advert && (
    <Box style={look.wide}>
      <Advert advert={advert} height={580} />
    </Box>
  );

const look = styles({
  strip: { flex: "none", background: ground.card },
  cards: { padding: space.block, gap: space.near },
  card: { width: scale(420), border: `1px solid ${stroke.divider}`, borderRadius: 6, overflow: "hidden" },
  wide: { marginTop: space.block },
});
