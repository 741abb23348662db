import type { JumpRecord } from "@app/services/jumps/JumpRecord";
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { WidePicture } from "@components/newCar/channel/banners";
import { Card, CarName, CarTile, cardText, FeaturedCar } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { MoreButton, Showcase, TitleBand, TwoColumns } from "@components/newCar/channel/sections";
import type { SelectCarItem } from "@components/newCar/SelectCarCenterTabs";
import { ground, type Id, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

export interface HubItem extends SelectCarItem {
  brandImgUrl?: string;
  /** How many people are asking. */
  joinNumber?: number;
  /** The price line. */
  stext?: string;
  jump?: JumpRecord | null;
  /** Null for a car; anything else is only a picture. */
  type?: unknown;
  productId?: Id;
  cityId?: Id;
}

function open({ jump, productId, cityId }: HubItem) {
  if (jump) jumpTo(jump);
  else if (productId) openScene("FloorPriceDetailPage", { cityId, productId });
}

const openAll = () =>
  openScene("SearchCarList", { searchTitleStr: "", selecrSeverItemIndex: 0, from: null, CarTypeStr: null });

const askers = ({ joinNumber }: HubItem) => `${joinNumber ?? 0}人正在询价`;

const Facts = ({ item }: { item: HubItem }) => (
  <>
    <Text style={cardText.note}>{askers(item)}</Text>
    <Text style={[cardText.note, cardText.figure]}>{item.stext}</Text>
  </>
);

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
        <Showcase title="爆款推荐" tone="orange">
          <FeaturedCar picture={featured.imgUrl} name={featured.text} onPress={() => open(featured)}>
            <Facts item={featured} />
            <Pill tone="orange">
              <PillText>{"立即询价>"}</PillText>
            </Pill>
          </FeaturedCar>
        </Showcase>
      )}
      <TwoColumns>
        {dataArray.map((item) =>
          item.type === null ? (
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

export const FloorPriceMoreList = ({ dataArray }: { dataArray: HubItem[] }) => (
  <>
    <TitleBand title="更多车型" />
    {dataArray.map((item, place) => (
      <Card key={`${item.text} ${item.subText}`} style={look.row} onPress={() => open(item)}>
        <Picture source={item.imgUrl} fit="contain" style={look.car} />
        <Box style={look.words}>
          <Box style={look.names}>
            <Picture source={item.brandImgUrl} fit="contain" style={look.logo} />
            <Box style={look.words}>
              <CarName name={item.text} note={item.subText} />
            </Box>
          </Box>
          <Pill tone="outline">
            <PillText>{`${askers(item)} >`}</PillText>
          </Pill>
          <Text style={[cardText.note, cardText.figure]}>{item.stext}</Text>
        </Box>
        {place === 0 && <Text style={look.corner}>热门</Text>}
      </Card>
    ))}
    <MoreButton text="更多询底价 >" onPress={openAll} />
  </>
);

const look = styles({
  across: { gridColumn: "1 / -1" },
  row: {
    marginTop: 1,
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    alignItems: "center",
    gap: space.block,
    background: ground.card,
  },
  car: { width: scale(480), height: scale(280) },
  words: { flex: 1, minWidth: 0, gap: space.tight + 2 },
  names: { flexDirection: "row", alignItems: "center", gap: space.near },
  logo: { width: scale(90), height: scale(90) },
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
