/*
 * Draws one auction as a poster card whose prices, button and countdown depend on its status.
 * `faceOf` turns the status into a `Face`, and the component lays that out without looking at the
 * status again. `open` is the switch: with it the card has a button and a countdown, without it
 * the notice that the auction is over. When the countdown ends, `callBackFun` lets the parent ask
 * for fresh data.
 */
import { AuctionStatus } from "@app/services/newCar/saleStates";
import * as channelIcons from "@assets/mall/channelIcons";
import { cardText, PosterCard } from "@components/newCar/channel/cards";
import { Pill, PillText } from "@components/newCar/channel/marks";
import { PriceText } from "@components/prices/PriceText";
import { codeOf, HelperUtils, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type AuctionChannelItem, openAuction } from "./auctionChannel";
import { AuctionCountdown, CounterPill, LeadingPrice } from "./auctionParts";

type PriceLine = [label: string, price: string | undefined];

interface Face {
  /**
   * The first goes to `LeadingPrice`, the second to the note under it.
   */
  lines: [PriceLine, PriceLine];
  /** Until the end. */
  open?: { button: string; label: string; stamp: number | undefined; boxStyle: Style };
}

function faceOf(item: AuctionChannelItem): Face {
  const starting: PriceLine = ["起拍价", item.auctionItem?.startingPriceStr];
  const current: PriceLine = ["当前价", item.highestPriceStr];
  switch (codeOf(item.status)) {
    // Counts down to the begin here and to the end in the next case; both offer the button.
    case AuctionStatus.NotStart:
      return {
        lines: [starting, ["指导价", item.guidePriceStr]],
        open: { button: "查看详情", label: "距开始", stamp: item.beginTimeStamp, boxStyle: look.coming },
      };
    case AuctionStatus.Starting:
      return {
        lines: [current, starting],
        open: { button: "立即竞拍", label: "距结束", stamp: item.endTimeStamp, boxStyle: look.running },
      };
    case AuctionStatus.Finished:
      return { lines: [["成交价", item.winPriceStr], starting] };
    // A status that is none of the three still shows its prices, but without `open` the card says
    // the auction has ended.
    default:
      return { lines: [current, starting] };
  }
}

interface AuctionChannelCardProps {
  items: AuctionChannelItem;
  /** Hears when the countdown has run out. */
  callBackFun: () => void;
}

/** An auction from edge to edge, with its prices and the time left. */
export function AuctionChannelCard({ items: item, callBackFun }: AuctionChannelCardProps) {
  const { lines, open } = faceOf(item);
  const [[label, price], [secondLabel, secondPrice]] = lines;
  const over = (
    <>
      <CounterPill item={item} />
      {open && (
        <Pill tone="white" style={look.button} onPress={() => openAuction(item)}>
          <PillText>{open.button}</PillText>
        </Pill>
      )}
    </>
  );
  return (
    <PosterCard
      picture={item.banners?.[0]?.image}
      height={586}
      over={over}
      onPress={() => HelperUtils.checkQuick() && openAuction(item)}
    >
      <Box style={look.prices}>
        <LeadingPrice label={label} price={price} />
        <Text lines={1} style={cardText.note}>
          {secondLabel}：<PriceText inline yuan={secondPrice} />
        </Text>
      </Box>
      {open ? <AuctionCountdown {...open} onEnd={callBackFun} /> : <Ended />}
    </PosterCard>
  );
}

const Ended = () => (
  <Box style={look.ended}>
    <Icon source={channelIcons.tips} size={scale(48)} color={ink.note} />
    <Text style={cardText.note}>活动已结束</Text>
  </Box>
);

/**
 * `faceOf` reads `coming` and `running` from here although it stands above; that works because it
 * is called when a card renders, after the module has run.
 */
const look = styles({
  prices: { flex: 1, minWidth: 0, gap: scale(6) },
  button: { position: "absolute", left: space.edge, bottom: space.edge, paddingInline: scale(44) },
  coming: { background: "#ff7800" },
  running: { background: "#F32E37" },
  ended: { ...inRow, gap: space.tight },
});
