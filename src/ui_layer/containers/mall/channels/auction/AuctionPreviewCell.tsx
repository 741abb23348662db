/*
 * Shows one coming auction as a narrow card that opens it on a tap. It has no countdown, just the
 * begin time as text, so it never asks its channel to load again. Missing data is covered: a
 * substitute picture, 0 onlookers, and a bare 开始 when there is no begin time.
 */
import * as channelIcons from "@assets/mall/channelIcons";
import { widgetPictures } from "@assets/widgets";
import { Card, CarName } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { ground, ink, scale, space } from "@globals";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { type AuctionChannelItem, openAuction } from "./auctionChannel";
import { Counter, LeadingPrice } from "./auctionParts";

/** A coming auction, half the screen wide. */
export const AuctionPreviewCell = ({ items: item }: { items: AuctionChannelItem }) => (
  <Card style={look.cell} onPress={() => openAuction(item)}>
    <Picture source={item.banners?.[0]?.image ?? widgetPictures.noPicture} style={look.picture} />
    <CarName name={item.name} lines={2} />
    <LeadingPrice label="起拍价" price={item.highestPriceStr} />
    <Counter icon={channelIcons.onlookers} count={item.lookerAmount ?? 0} words="次围观" color={ink.note} />
    <Pill tone="orange" style={look.begin}>
      <PillText>{`${item.beginTimeStr ?? ""}开始`}</PillText>
    </Pill>
  </Card>
);

/**
 * The auto margin pushes the pill to the bottom of the cell, whether the name above takes one line
 * or two.
 */
const look = styles({
  cell: { minHeight: scale(990), gap: scale(16), padding: space.block, background: ground.card },
  picture: { width: "100%", height: scale(500), borderRadius: space.near },
  begin: { marginTop: "auto", alignSelf: "stretch", justifyContent: "center" },
});
