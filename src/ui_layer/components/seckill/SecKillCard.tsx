/*
 * Turns one flash sale into a card: a head with the phase and the countdown, then the car with its
 * price, the progress of the sale and a button-like pill. Nearly everything hangs on the status
 * and the stock counts, which are worked out first and then switch the parts on or off. The pill
 * has no press handler of its own; the press belongs to the card as a whole.
 */
import { jumpTo } from "@app/services/jumps/PageJumpRegistry";
import { seckillPictures } from "@assets/seckill";
import { ProgressBar } from "@components/basics/ProgressBar";
import { Card, cardText, FeaturedCar } from "@components/newCar/channel/cards";
import { OfferPrice, Pill, PillText, Stamp } from "@components/newCar/channel/marks";
import { ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { countsOf, type SecKillActivity } from "./flashSale";
import { SaleCountdown } from "./SaleCountdown";
import { buttonOf, SecKillSaleStatus, stateOf } from "./saleStates";

/**
 * The progress bar is shown for a range of statuses, from `BookEnd` to `SaleStarted`, so it relies
 * on their numeric order.
 */
const { BookEnd, SaleStarted, SaleEnd } = SecKillSaleStatus;

/** One sale of the channel. */
export function SecKillCard({ activity }: { activity: SecKillActivity }) {
  // Kept in a constant so that the check for a link still holds inside the press handler. Without
  // a link the card gets no handler.
  const { linkObj } = activity;
  // A missing status counts as 0.
  const status = Number(activity.status ?? 0);
  const sku = activity.goodsSku ?? {};
  // Missing counts arrive as 0. With 20 offered and 5 places left, the bar stands at 15 of 20 and
  // a running sale adds 仅剩5辆.
  const { offered, inStock, places } = countsOf(sku);
  const running = status === SaleStarted;
  // Only a running sale can be sold out, so the two stamps never compete. When neither applies,
  // `stamp` is false and no badge is drawn.
  const soldOut = running && offered <= 0;
  const stamp = soldOut ? "已售罄" : status === SaleEnd && "已结束";
  const button = buttonOf("card", activity, soldOut);
  return (
    <Card style={look.card} onPress={linkObj && (() => jumpTo(linkObj))}>
      <Box style={[look.line, look.head]}>
        <Text style={[look.caption, running && look.running]}>{stateOf(status).caption}</Text>
        <SaleCountdown activity={activity} boxStyle={running && look.redBox} />
      </Box>
      <FeaturedCar
        picture={sku.img || seckillPictures.logo}
        name={sku.name}
        note={sku.extra}
        badge={stamp && <Stamp text={stamp} />}
      >
        <OfferPrice price={sku.seckillPriceStr} guide={sku.suggestPriceStr} sign="¥" />
        {status >= BookEnd && status <= SaleStarted && (
          <Box style={look.line}>
            <ProgressBar done={offered - places} total={offered} style={look.bar} />
            {running && <Text style={cardText.note}>{`仅剩${places}辆`}</Text>}
          </Box>
        )}
        {inStock > 0 && status !== SaleEnd && (
          <Pill style={!button.enabled && look.off}>
            <PillText>{button.text}</PillText>
          </Pill>
        )}
      </FeaturedCar>
    </Card>
  );
}

const look = styles({
  card: { background: ground.card },
  line: { ...inRow, gap: space.near },
  head: { padding: `${space.block}px ${space.edge}px 0` },
  caption: { fontSize: scale(40), fontWeight: 500, color: ink.second },
  running: { color: ink.red },
  redBox: { background: ground.red },
  bar: { width: scale(220) },
  off: { background: "#eeeeee", color: ink.second },
});
