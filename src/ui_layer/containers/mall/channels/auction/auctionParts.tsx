/*
 * Draws the small parts of an auction card: a labelled price, a pill with bid and onlooker counts,
 * and a countdown. CounterPill asks isNotEnd whether the auction still counts as open, then builds
 * its contents from Counter. AuctionCountdown instead compares its stamp with clock.trueNow() at
 * each render, and leaves the ticking and the call to onEnd to CountdownTimer.
 */
import * as channelIcons from "@assets/mall/channelIcons";
import { cardText } from "@components/newCar/channel/cards";
import { PriceText } from "@components/prices/PriceText";
import { CountdownTimer } from "@components/time/CountdownTimer";
import type { CountdownParts } from "@components/time/countdownParts";
import { TimeBoxes } from "@components/time/TimeBoxes";
import { ground, ink, scale, space } from "@globals";
import { clock } from "@platform/clock";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { type AuctionChannelItem, isNotEnd } from "./auctionChannel";

export const LeadingPrice = ({ label, price }: { label: string; price: string | undefined }) => (
  <Text lines={1} style={cardText.note}>
    {label}：<PriceText inline yuan={price} containerStyle={cardText.figure} figureStyle={look.large} />
  </Text>
);

interface CounterProps {
  icon: string;
  count: number;
  words: string;
  /** Of the icon and the number. */
  color: string;
  wordsColor?: string;
}

/**
 * Left out, wordsColor takes the value of color, so the whole counter is in one colour.
 */
export const Counter = ({ icon, count, words, color, wordsColor = color }: CounterProps) => (
  <Box style={look.counter}>
    <Icon source={icon} size={scale(44)} color={color} />
    <Text lines={1} style={[look.small, { color: wordsColor }]}>
      <Text style={{ color }}>{count}</Text>
      {words}
    </Text>
  </Box>
);

/** Bids and onlookers, in the corner of an auction's picture. */
export function CounterPill({ item }: { item: AuctionChannelItem }) {
  const bids = item.bidAmount ?? 0;
  const lookers = item.lookerAmount ?? 0;
  const isOpen = isNotEnd(item);
  if (isOpen && !lookers) return null;
  // The minimum width grows with the digits of both counts: 12 bids and 345 onlookers give 435 +
  // 21 * 5 = 540 before scaling. With no bids the "0" still counts as a digit, so 345 onlookers
  // give 230 + 21 * 4 = 314.
  const width = (bids ? 435 : 230) + 21 * `${bids}${lookers}`.length;
  // An ended auction sets no wordsColor, so Counter paints its words like its number.
  const pen = isOpen ? { color: ink.red, wordsColor: ink.second } : { color: ink.onColour };
  return (
    <Box style={[look.pill, !isOpen && look.pale, { minWidth: scale(width) }]}>
      {lookers > 0 && bids > 0 && (
        <Counter icon={channelIcons.auction} count={bids} words="次出价" {...pen} />
      )}
      {lookers > 0 && <Counter icon={channelIcons.onlookers} count={lookers} words="次围观" {...pen} />}
    </Box>
  );
}

interface AuctionCountdownProps {
  label: string;
  /** Milliseconds since the epoch. */
  stamp: number | undefined;
  boxStyle: Style;
  onEnd: () => void;
}

/** Past its moment it shows zeros, and tells the end again after as long as has passed: ever more rarely. */
export function AuctionCountdown({ label, stamp, boxStyle, onEnd }: AuctionCountdownProps) {
  // A missing stamp makes this NaN. NaN <= 0 is false, so isPast can't catch it, and the NaN test
  // below draws a still face without starting a timer.
  const ahead = Number(stamp) - clock.trueNow();
  const isPast = ahead <= 0;
  const face = (left?: CountdownParts) => (
    <TimeBoxes left={isPast ? undefined : left} from="days" marks="words" boxStyle={boxStyle} />
  );
  // The timer's key joins the stamp and isPast, so a new stamp, or a render after the moment has
  // passed, mounts a fresh timer with newly counted seconds. A stamp 90,500 ms ahead gives 90
  // seconds; one 90,500 ms behind also gives 90, spent showing zeros before onEnd.
  return (
    <Box style={look.countdown}>
      <Text style={cardText.note}>{label}</Text>
      {Number.isNaN(ahead) ? (
        face()
      ) : (
        <CountdownTimer
          key={`${stamp}/${isPast}`}
          seconds={Math.trunc(Math.abs(ahead) / 1000)}
          onInteral={face}
          atZero={face()}
          onTimeEnd={onEnd}
        />
      )}
    </Box>
  );
}

const look = styles({
  large: { fontSize: scale(62) },
  small: { fontSize: scale(36) },
  counter: { ...inRow, gap: scale(6) },
  pill: {
    position: "absolute",
    top: space.block,
    right: space.block,
    minHeight: scale(70),
    ...inRow,
    justifyContent: "space-evenly",
    gap: space.tight,
    paddingInline: space.tight,
    borderRadius: 99,
    background: ground.card,
  },
  pale: { background: "rgba(255, 255, 255, 0.5)" },
  countdown: { alignItems: "flex-end", gap: space.tight },
});
