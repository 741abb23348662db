/*
 * Draws the band with the group price and the state of the offer, and below it the name and
 * promotion. The status picks between a countdown to the start, one to the end, and a closing
 * word. Nothing is kept here: a countdown that runs out calls onFresh, and the band moves on when
 * new detailData arrives.
 */
import { withAllDecimals } from "@components/prices/figures";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { codeOf, f36, f40, ink, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { GoodsSku } from "@store/GoodsDetail";
import type { GroupBuyActivity } from "@store/slices/carLiveGroupPurchaseChannel";
import { clockText, InkedPrice, saleLook, YELLOW } from "../../saleParts";
import { OfferStatus } from "../offerStatus";

const { STARTING, RUNNING, ENDED } = OfferStatus;

interface GroupBuyPriceHeaderProps {
  detailData: GroupBuyActivity;
  currentSku: GoodsSku;
  /** A countdown has ended. */
  onFresh: () => void;
}

export function GroupBuyPriceHeader({ detailData, currentSku: sku, onFresh }: GroupBuyPriceHeaderProps) {
  // Both times are used as milliseconds still to run, not as points in time.
  const { activityStartTime, activityEndTime, promotion } = detailData;
  // Compared strictly with the three constants below. A status that is none of them shows the sold
  // count alone, with neither countdown nor closing word.
  const status = codeOf(detailData.status);
  // 90000 ms become 90 seconds, and a missing time counts as 0. The days are written in front of
  // the clock, so clockText gets them as 0 and doesn't count them a second time.
  const countdown = (label: string, ms = 0) => (
    <CountdownTimer
      seconds={ms / 1000}
      onInteral={(left) => <Text>{`${label} ${left.days}天 ${clockText({ ...left, days: 0 })}`}</Text>}
      onTimeEnd={onFresh}
    />
  );
  return (
    <>
      <Box style={saleLook.band}>
        <Box style={look.prices}>
          <Text style={saleLook.tag}>拼团价</Text>
          <InkedPrice yuan={withAllDecimals(sku.salePrice)} asGiven p={84} w="b" small />
          <InkedPrice yuan={sku.priceMap?.carLivingEntityMerchantPrice} asGiven p={36} line />
        </Box>
        <Box style={[saleLook.bandEnd, look.state]}>
          {status !== STARTING && <Text>已售{sku.saleCount ?? 0}件</Text>}
          {status === STARTING && countdown("距开始", activityStartTime)}
          {status === RUNNING && countdown("距结束", activityEndTime)}
          {status === ENDED && <Text>已结束</Text>}
        </Box>
      </Box>
      <Box style={[saleLook.head, look.words]}>
        <Text lines={3} style={saleLook.name}>
          {sku.name}
        </Text>
        <Text lines={2} style={look.promotion}>
          {promotion}
        </Text>
      </Box>
    </>
  );
}

/**
 * Tabular digits have equal widths, so the countdown doesn't shift as it ticks.
 */
const look = styles({
  prices: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", gap: "0 5px" },
  state: { fontSize: f36, fontVariantNumeric: "tabular-nums", color: YELLOW },
  words: { gap: space.tight },
  promotion: { fontSize: f40, color: ink.note },
});
