/*
 * Draws the coloured bar with a flash sale's price, its demand and its countdown. Two statuses are
 * at work: the page's own `status` drives the colour, caption and countdown, while the demand goes
 * by the status inside `sale`. When the countdown runs out, `onTimeEnd` tells the owner, who is
 * the one to move the phase on.
 */
import { ProgressBar } from "@components/basics/ProgressBar";
import { PriceText } from "@components/prices/PriceText";
import { countsOf, type FlashSale } from "@components/seckill/flashSale";
import { SaleCountdown } from "@components/seckill/SaleCountdown";
import { SecKillSaleStatus, stateOf } from "@components/seckill/saleStates";
import { codeOf, f36, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

const { BookNotStarted, BookStarted, SaleStarted, SaleEnd } = SecKillSaleStatus;

interface PriceBarProps {
  sale: FlashSale;
  /**
   * The phase the page has reached, which may be ahead of `sale.activity.status`. It replaces that
   * one in the activity handed to the countdown.
   */
  status: number | undefined;
  onTimeEnd: () => void;
}

/** The price, how much is asked for or sold, and the time left: orange before the sale, red from its start. */
export function PriceBar({ sale, status, onTimeEnd }: PriceBarProps) {
  const { seckillPriceStr, suggestPriceStr } = sale.sku;
  return (
    <Box style={[look.bar, codeOf(status) >= SaleStarted && look.begun]}>
      <PriceText wan={seckillPriceStr} p={88} w="b" {...ON_COLOUR} />
      <Box style={look.middle}>
        {!!suggestPriceStr && <PriceText wan={suggestPriceStr} p={36} line {...ON_COLOUR} />}
        <Demand sale={sale} />
      </Box>
      <Box style={look.time}>
        <Text style={look.small}>{stateOf(status).caption}</Text>
        <SaleCountdown
          activity={{ ...sale.activity, status }}
          onTimeEnd={onTimeEnd}
          boxStyle={look.box}
          markStyle={look.small}
        />
      </Box>
    </Box>
  );
}

/** As of the service's last answer, whatever phase the page has reached since. */
function Demand({ sale: { activity, sku } }: { sale: FlashSale }) {
  const status = codeOf(activity.status);
  // Before the sale the number of bookings is shown, with 0 when the service gives none.
  if (status === BookNotStarted || status === BookStarted)
    return <Text style={look.small}>{`已有${activity.subscribeNum ?? 0}人预约`}</Text>;
  // In the remaining phases neither bookings nor sales are shown.
  if (status !== SaleStarted && status !== SaleEnd) return null;
  const { offered, places } = countsOf(sku);
  // `places` are those still left: 100 offered with 30 left gives 70 sold and "已抢70件". With all
  // 100 left nothing is sold, and the text names the offer instead, "限量100件".
  const sold = offered - places;
  return (
    <Box style={look.stock}>
      <ProgressBar done={sold} total={offered} style={look.track} fillStyle={look.fill} />
      <Text style={[look.small, look.stockText]}>{sold > 0 ? `已抢${sold}件` : `限量${offered}件`}</Text>
    </Box>
  );
}

/**
 * The track lies absolutely behind the stock text, which is positioned too so that it is painted
 * on top. The text thereby gives the progress bar its size.
 */
const look = styles({
  bar: {
    minHeight: scale(170),
    padding: `${space.tight}px ${space.block}px`,
    ...inRow,
    gap: space.near,
    background: "#FF7900",
    transition: "background-color .3s",
  },
  begun: { background: "#F32E37" },
  price: { flex: "none", color: ink.onColour },
  middle: { flex: 1, minWidth: 0, gap: 2 },
  small: { fontSize: f36, whiteSpace: "nowrap", color: ink.onColour },
  stock: { maxWidth: scale(300), alignItems: "center" },
  track: { position: "absolute", inset: 0, height: "auto", background: "#ffe1dc" },
  fill: { background: ground.amber },
  stockText: { position: "relative", color: ink.main },
  time: { alignItems: "center", gap: 2 },
  box: { background: ground.card, color: ink.red },
});
/**
 * Has to stay below `look`, because it reads `look.price` while the module loads. `PriceBar` can
 * use it from above, as it reads it when rendering.
 */
const ON_COLOUR = { asGiven: true, fcNum: -1, containerStyle: look.price };
