/*
 * Describes the mall's channels once and sets them in two strips: the present bar, which orders by
 * the latest choice, and an older one, which puts the choice before a fixed order. Both hand on
 * only the chosen id, which `NewCarChannel` takes as a page index, so the ids have to match the
 * keys of `mallPages`.
 */
import * as channelIcons from "@assets/mall/channelIcons";
import { ink, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, styles } from "@platform/view/styles";
import { ChannelStrip, type StripItem } from "./ChannelStrip";

const look = styles({ icon: { width: scale(110), height: scale(110), ...centred, borderRadius: scale(36) } });

const item = (id: number, text: string, icon: string, colours: string): StripItem => ({
  id,
  text,
  icon: (
    <Box style={[look.icon, { background: `linear-gradient(150deg, ${colours})` }]}>
      <Icon source={icon} size={scale(68)} color={ink.onColour} />
    </Box>
  ),
});

const fixedPrice = item(1, "一口价", channelIcons.fixedPrice, "#ff7a70, #f32e37");
const flashSale = item(2, "限时抢购", channelIcons.flashSale, "#ffae5c, #ff7800");
const floorPrice = item(3, "询底价", channelIcons.floorPrice, "#7fd0f3, #2f9fd3");
const auction = item(4, "竞拍", channelIcons.auction, "#5d6c9c, #2f3b63");
const lottery = item(5, "一元夺宝", channelIcons.lottery, "#ffd05c, #f0a000");
const groupBuy = item(6, "团购", channelIcons.groupBuy, "#63d3a2, #2fb67c");

/**
 * This is the order at the start, before the selected one moves to the front. A `selectId` of 5
 * matches nothing here, so no tab is marked and the order stays.
 */
const ITEMS = [fixedPrice, flashSale, floorPrice, groupBuy, auction];
/** The channels as they stood before group buys came. */
export const FIRST_CHANNELS = [fixedPrice, flashSale, floorPrice, { ...auction, text: "新车拍卖" }, lottery];

/**
 * The strip moves at once and the page follows after this wait.
 */
const SETTLE_MS = 200;

interface BarProps {
  setIndex: (index: number) => void;
}

/** The mall's bar. The lottery has no item in it. */
export const NewCarChannelBar = ({ selectId, setIndex }: BarProps & { selectId: number }) => (
  <ChannelStrip
    items={ITEMS}
    order="recent"
    selectId={selectId}
    waitsMs={SETTLE_MS}
    onChoose={({ id }) => setIndex(id)}
  />
);

/** Its predecessor, with all six channels. */
export const OlderChannelBar = ({ height, setIndex }: BarProps & { height: number }) => (
  <ChannelStrip
    items={[...FIRST_CHANNELS, groupBuy]}
    order="chosenFirst"
    selectId={fixedPrice.id}
    height={height}
    waitsMs={SETTLE_MS}
    onChoose={({ id }) => setIndex(id)}
  />
);
