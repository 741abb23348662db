/*
 * Draws the two car lists of the floor-price channel: the hot cars, and the further models with a
 * button to all of them. Both take items as the service sent them and share `open`, which decides
 * where a press leads. The hot list may put a featured car on top and mixes tiles with wide
 * pictures; the further models are always rows.
 */
import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { WidePicture } from "@components/newCar/channel/banners";
import { CarTile, cardText, FeaturedCar } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { MoreButton, Showcase, TitledCards, TwoColumns } from "@components/newCar/channel/sections";
import { ground, type Id, ink, openScene, scale } from "@globals";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { SelectCarItem } from "../brandTabs/SelectCarCenterTabs";
import { Asking, SeriesRow } from "../channels/floorPrice/FloorPriceCards";
import { showAllCars } from "../channels/moreCars";

/**
 * Adds to a plain choice what a car needs to be drawn and opened.
 */
export interface HubItem extends SelectCarItem {
  brandImgUrl?: string;
  /** How many people are asking. */
  joinNumber?: number;
  /** The price line. */
  stext?: string;
  jump?: JumpRecord;
  /** Null for a car; anything else is only a picture. */
  type?: unknown;
  productId?: Id;
  cityId?: Id;
}

/**
 * A jump wins over the product. With neither, as for a car that has only a name, the press does
 * nothing.
 */
function open({ jump, productId, cityId }: HubItem) {
  if (jump) jumpTo(jump);
  else if (productId) openScene("FloorPriceDetailPage", { cityId, productId });
}

const PriceLine = ({ item }: { item: HubItem }) => <Text style={cardText.note}>{item.stext}</Text>;

/**
 * The same two lines serve the featured car and the tiles, so they change together.
 */
const Facts = ({ item }: { item: HubItem }) => (
  <>
    <Asking item={item} />
    <PriceLine item={item} />
  </>
);

/**
 * Only the first entry of `dataIndex` is featured; further ones are ignored, and an empty list
 * leaves the showcase out. An item becomes a tile if it has the `type` key with an undefined
 * value. Without the key, or with another value, it is a picture across both columns that takes no
 * press.
 */
export function FloorPriceHotList({
  dataArray,
  dataIndex: [featured],
}: {
  dataArray: HubItem[];
  dataIndex: HubItem[];
}) {
  return (
    <>
      {featured && (
        <Showcase title="热门推荐" tone="blue">
          <FeaturedCar picture={featured.imgUrl} name={featured.text} onPress={() => open(featured)}>
            <Facts item={featured} />
            <Pill>
              <PillText>{"立即询价>"}</PillText>
            </Pill>
          </FeaturedCar>
        </Showcase>
      )}
      <TwoColumns>
        {dataArray.map((item) =>
          "type" in item && item.type === undefined ? (
            <CarTile key={item.text} picture={item.imgUrl} name={item.text} onPress={() => open(item)}>
              <Facts item={item} />
            </CarTile>
          ) : (
            <WidePicture key={item.imgUrl} source={item.imgUrl} height={300} style={look.across} />
          ),
        )}
      </TwoColumns>
    </>
  );
}

/**
 * The name and subtitle are passed again as `carSerialName` and `version`, the names under which
 * the row is given them. They also form the key, since one series can appear in several versions.
 * Only the row in place 0 carries the "热门" corner.
 */
export const FloorPriceMoreList = ({ dataArray }: { dataArray: HubItem[] }) => (
  <>
    <TitledCards title="更多车型" close>
      {dataArray.map((item, place) => (
        <SeriesRow
          key={`${item.text} ${item.subText}`}
          item={{ ...item, carSerialName: item.text, version: item.subText }}
          badge={place === 0 && <Text style={look.corner}>热门</Text>}
          onPress={() => open(item)}
        >
          <PriceLine item={item} />
        </SeriesRow>
      ))}
    </TitledCards>
    <MoreButton text="更多询底价 >" onPress={showAllCars("floorPrice")} />
  </>
);

/**
 * `across` spans from the first grid line to the last, so it fits whatever the number of columns.
 */
const look = styles({
  across: { gridColumn: "1 / -1" },
  corner: {
    position: "absolute",
    top: 0,
    left: 0,
    padding: "2px 8px",
    borderRadius: "0 0 8px 0",
    fontSize: scale(36),
    color: ink.onColour,
    background: ground.red,
  },
});
