/*
 * Draws the cars of the floor-price channel as a hot card, tiles and series rows. Each shows how
 * many people are asking and the guide price, mostly through the small Asking and GuidePrice
 * parts, and leads to the item's linkObj. SeriesRow is the general form: it takes its price line
 * as children and its press handlers as props, so a caller with other prices or taps can reuse it.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { icons } from "@assets/icons";
import { Card, CarName, CarTile, cardText, FeaturedCar } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { Showcase } from "@components/newCar/channel/sections";
import { PriceText } from "@components/prices/PriceText";
import { ground, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";
import type { InquiryChannelItem } from "./inquiryFloors";

interface CardProps {
  item: InquiryChannelItem;
}

/**
 * Narrow on purpose of reuse: Asking and SeriesRow need just the count, not a whole
 * InquiryChannelItem.
 */
type Asked = Pick<InquiryChannelItem, "joinNumber">;

export const Asking = ({ item }: { item: Asked }) => (
  <Text lines={1} style={cardText.note}>
    <Text style={cardText.figure}>{item.joinNumber ?? 0}</Text>人正在询价
  </Text>
);

/**
 * priceStr goes in as wan, the unit of ten thousand yuan in which the item states it. Label and
 * sign can be replaced, as the hot card does.
 */
const GuidePrice = ({
  item,
  label = "指导价：",
  sign = "￥",
}: CardProps & { label?: string; sign?: string }) => (
  <Text lines={1} style={cardText.note}>
    {label}
    <PriceText inline wan={item.priceStr} sign={sign} />
  </Text>
);

/**
 * Here the pill alone carries the press handler; a tile takes the tap on its whole surface.
 */
export const FloorPriceHotCard = ({ item }: CardProps) => (
  <Showcase title="热门推荐" tone="blue">
    <FeaturedCar picture={item.imgUrl} name={item.carSerialName}>
      <Asking item={item} />
      <GuidePrice item={item} label="指导价:" sign="" />
      <Pill onPress={() => jumpTo(item.linkObj)}>
        <PillText>{"立即询价>"}</PillText>
      </Pill>
    </FeaturedCar>
  </Showcase>
);

export const FloorPriceHotTile = ({ item }: CardProps) => (
  <CarTile picture={item.imgUrl} name={item.carSerialName} onPress={() => jumpTo(item.linkObj)}>
    <Asking item={item} />
    <GuidePrice item={item} />
  </CarTile>
);

/**
 * Uses onPressWords, so a tap on the car's picture does nothing.
 */
export const FloorPriceSeriesRow = ({ item }: CardProps) => (
  <SeriesRow item={item} onPressWords={() => jumpTo(item.linkObj)}>
    <GuidePrice item={item} />
  </SeriesRow>
);

interface SeriesRowProps {
  /**
   * Each text may be missing or explicitly undefined, so callers can pass optional fields straight
   * through.
   */
  item: Partial<Record<"imgUrl" | "brandImgUrl" | "carSerialName" | "version", string | undefined>> & Asked;
  /** The whole row takes the tap, or only its right half. */
  onPress?: () => void;
  onPressWords?: () => void;
  /** Lies over the row. */
  badge?: ReactNode;
  /** The price line. */
  children: ReactNode;
}

/**
 * The words sit in a Card of their own inside the row's Card, which is what lets them take a tap
 * apart from the picture.
 */
export const SeriesRow = ({ item, onPress, onPressWords, badge, children }: SeriesRowProps) => (
  <Card style={look.row} onPress={onPress}>
    <Picture source={item.imgUrl} fit="contain" style={look.picture} />
    <Card style={look.words} onPress={onPressWords}>
      <Box style={look.head}>
        <Picture source={item.brandImgUrl} fit="contain" style={look.logo} />
        <CarName name={item.carSerialName} note={item.version} />
      </Box>
      <Pill tone="outline">
        <PillText>{`${item.joinNumber ?? 0}人正在询价`}</PillText>
        <Icon source={icons.next} size={scale(42)} />
      </Pill>
      {children}
    </Card>
    {badge}
  </Card>
);

/**
 * In words, minWidth 0 lets the column shrink below the width of its content; a flex item
 * otherwise refuses to, and a long name could squeeze or overflow the row.
 */
const look = styles({
  row: { ...inRow, paddingLeft: space.block, background: ground.card },
  picture: {
    width: "46%",
    height: scale(340),
    borderRadius: space.near,
    background: "linear-gradient(#f4fbff, #dcecf7)",
  },
  words: { flex: 1, minWidth: 0, gap: scale(18), padding: scale(40) },
  head: { ...inRow, gap: scale(16) },
  logo: { width: scale(100), height: scale(100) },
});
