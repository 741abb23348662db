/*
 * Lists identical cards of one sample car under a banner. A tap opens FixedPriceCar with the
 * string of the tapped row, which is the only thing that tells one row from another.
 */
import { earlyPictures } from "@assets/fixedpricecar";
import { SearchNavBar } from "@components/bars/SearchNavBar";
import { cardText, FeaturedCar } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { BannerPager } from "@components/pictures/BannerPager";
import { Section } from "@components/rows/Section";
import { f40, ground, ink, LogInfo, openScene, scale, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/**
 * The strings repeat, so the list below uses the place as its key; the string itself would give
 * duplicate keys.
 */
const ROWS = ["row 1", "row 2", "row 1", "row 2"];

/** The first draft of the fixed-price list, with one sample car. */
export default function FixedPriceChannel() {
  LogInfo("run render");
  return (
    <Box style={look.page}>
      <SearchNavBar showTitle="一口价买车" />
      <Scroll>
        <BannerPager imgSet={[]} />
        <Section title="直销爆款" end={<Text style={cardText.note}>更多</Text>}>
          {ROWS.map((car, place) => (
            <FixedPriceCell key={place} onPress={() => openScene("FixedPriceCar", { car })} />
          ))}
        </Section>
      </Scroll>
    </Box>
  );
}

/**
 * Name, prices and stock are fixed here and only the tap handler comes from outside, so the row's
 * string is never drawn on the card.
 */
const FixedPriceCell = ({ onPress }: { onPress: () => void }) => (
  <Box style={look.cell}>
    <FeaturedCar
      picture={earlyPictures.car}
      name="思域 2016款 220TURBO 自动挡"
      badge={
        <Pill style={look.badge}>
          <PillText>库存:20辆</PillText>
        </Pill>
      }
      onPress={onPress}
    >
      <Text style={look.price}>
        一口价: <Text style={[cardText.figure, look.figure]}>12.38</Text>万起
      </Text>
      <Text style={[cardText.note, look.struck]}>指导价: 13.28万起</Text>
    </FeaturedCar>
  </Box>
);

/**
 * The badge is positioned absolutely, so it lies over the card and takes no room in its layout.
 * The struck style crosses out the guide price beside the asked price.
 */
const look = styles({
  page: { flex: 1, minHeight: 0, background: ground.page },
  cell: { borderTop: `1px solid ${stroke.divider}` },
  badge: { position: "absolute", top: 0 },
  price: { fontSize: f40, color: ink.main },
  figure: { fontSize: scale(64) },
  struck: { textDecoration: "line-through" },
});
