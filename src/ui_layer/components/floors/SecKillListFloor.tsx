/*
 * Draws the running flash sale as a countdown in the title's band above a sideways strip of goods.
 * `FlashSale` works out how much of the sale is left from the time that came with the page and
 * hands it to `SecKillCountdown` in seconds. Each item becomes a `Card`, whose tap goes through
 * `tapFloor` with the item's place and opens the sale's list with that item.
 */
import { ThumbnailImage } from "@components/pictures/ThumbnailImage";
import { PriceText } from "@components/prices/PriceText";
import { amountOf, ground, openScene, scale } from "@globals";
import { clock } from "@platform/clock";
import { hairline } from "@platform/device";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { CmsFloorItem, FloorEntry, FloorProps } from "./CmsPage";
import { FloorFrame, TITLE_HEIGHT } from "./FloorFrame";
import { SecKillCountdown } from "./SecKillCountdown";
import { tapFloor } from "./tapFloor";

const HEIGHT = 524;

/** The running flash sale: how long it lasts, and some of its goods. */
export const SecKillListFloor: FloorEntry = {
  height: ({ data }) => (data.length > 0 ? HEIGHT : 0),
  view: FlashSale,
};

function FlashSale(floor: FloorProps) {
  const { data, isCache, timeSource, arrived } = floor;
  // `timeSource` is in milliseconds and counts from the page's arrival, so the time gone by since
  // then comes off: 3,600,500 sent and 60,000 gone leave 3,540,500, shown as 59 minutes. A missing
  // time makes this NaN, which the `|| 0` below turns into 0. A stored page passes 0 as well,
  // since its time belongs to an earlier visit.
  const left = Number(timeSource) - (clock.now() - arrived);
  if (data.length === 0) return null;
  return (
    <FloorFrame floor={floor} title={TITLE_HEIGHT} style={look.floor}>
      <Box style={look.countdown}>
        <SecKillCountdown times={isCache ? 0 : Math.max(0, left / 1000) || 0} />
      </Box>
      <Scroll horizontal style={look.strip} contentStyle={look.cards}>
        {data.map((item, place) => (
          <Card
            key={place}
            item={item}
            onPress={() => tapFloor(floor, item, place, () => openScene("CarLifeSecKillList", item))}
          />
        ))}
      </Scroll>
    </FloorFrame>
  );
}

/**
 * A price that is no number, such as "面议", comes back undefined and its line is left out. The
 * tests are against undefined, so a price of 0 is still drawn.
 */
function Card({ item, onPress }: { item: CmsFloorItem; onPress: () => void }) {
  const { name } = item.renderData;
  const price = amountOf(item.renderData.price);
  const former = amountOf(item.renderData.ecPrice);
  return (
    <Touch style={look.card} label={name} onPress={onPress}>
      <ThumbnailImage source={{ uri: item.img }} imgType="i160" style={look.picture} />
      <Box style={look.badge}>
        <Box style={look.bolt} />
        <Text style={look.badgeText}>限时抢购</Text>
      </Box>
      {price !== undefined && <PriceText yuan={price} w="b" containerStyle={look.price} />}
      {former !== undefined && <PriceText yuan={former} p={30} line containerStyle={look.former} />}
    </Touch>
  );
}

/**
 * Never below 15, so that the words fit on narrow screens. Height, line height and corner radius
 * all follow it, and so does the negative margin, which lays the badge over the picture's lower
 * edge with only `scale(4)` reaching beyond it.
 */
const BADGE = Math.max(scale(44), 15);
/**
 * The countdown stands outside the flow, at the right of the title's band, and so takes no room
 * from the strip. A card's `minHeight` keeps its size when it has no prices.
 */
const look = styles({
  floor: { height: scale(HEIGHT) },
  countdown: {
    position: "absolute",
    top: 0,
    right: scale(50),
    height: scale(TITLE_HEIGHT),
    justifyContent: "center",
  },
  strip: { marginTop: scale(20) },
  cards: { padding: `0 ${scale(50)}px`, gap: scale(20) },
  card: {
    width: scale(330),
    minHeight: scale(360),
    paddingBottom: scale(14),
    alignItems: "center",
    overflow: "hidden",
    border: `${hairline}px solid #ddd`,
    borderRadius: scale(20),
  },
  picture: { marginTop: scale(20), width: scale(230), height: scale(230) },
  badge: {
    marginTop: scale(4) - BADGE,
    minWidth: scale(200),
    height: BADGE,
    padding: "0 4px",
    ...inRow,
    justifyContent: "center",
    gap: scale(8),
    borderRadius: BADGE / 2,
    background: ground.red,
  },
  bolt: {
    width: scale(20),
    height: scale(31),
    background: "#fff",
    clipPath: "polygon(65% 0, 0 58%, 45% 58%, 25% 100%, 100% 39%, 55% 39%, 80% 0)",
  },
  badgeText: { fontSize: scale(36), lineHeight: BADGE, fontWeight: 600, color: "#fff" },
  price: { marginTop: scale(8), lineHeight: scale(48) },
  former: { lineHeight: 12 },
});
