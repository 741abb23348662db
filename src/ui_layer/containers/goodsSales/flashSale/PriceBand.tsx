/*
 * Draws the coloured band with the sale price, the struck-through price, the share sold and the
 * time left. When the countdown runs out it calls onTimeEnd, which the detail scene uses to load
 * the goods again and so get the next state.
 */
import { SPACED } from "@components/prices/PriceText";
import { CountdownTimer } from "@components/time/CountdownTimer";
import { TimeBoxes } from "@components/time/TimeBoxes";
import { ground, ink } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { InkedPrice, saleLook, YELLOW } from "../saleParts";
import type { FlashSaleGoodsSku } from "./saleGoods";
import { soldShareText, type TimeStatus } from "./timeStatus";

/**
 * What the band and the head beneath it both need; the detail scene builds it once and spreads it
 * into the two.
 */
export interface ShownSale {
  sku: FlashSaleGoodsSku;
  timeStatus: TimeStatus;
  /** A limited-purchase offer, which lasts for days. */
  isLimited: boolean;
}

/**
 * Despite its name, timeStatus.seconds holds milliseconds, hence the division for the timer: 5000
 * becomes 5 seconds.
 */
export function PriceBand({ sku, timeStatus, isLimited, onTimeEnd }: ShownSale & { onTimeEnd: () => void }) {
  // A limited purchase counts from days down and marks its units with words. Otherwise the value
  // is undefined, which spreads to no props and leaves TimeBoxes its defaults.
  const units = isLimited ? ({ from: "days", marks: "words" } as const) : undefined;
  return (
    <Box style={saleLook.band}>
      <InkedPrice
        yuan={sku.activitySkuVo?.activityPrice ?? 0}
        p={84}
        w="b"
        small
        containerStyle={look.price}
      />
      <Box style={look.middle}>
        <InkedPrice yuan={sku.priceMap?.carLivingEntityMerchantPrice} sign={SPACED} asGiven p={36} line />
        <Text style={saleLook.tag}>{soldShareText(sku.activitySkuVo ?? {})}</Text>
      </Box>
      <Box style={saleLook.bandEnd}>
        <Text style={look.tip}>{timeStatus.timeTipInfo}</Text>
        <CountdownTimer
          seconds={timeStatus.seconds / 1000}
          onInteral={(left) => <TimeBoxes left={left} {...units} boxStyle={look.box} markStyle={look.tip} />}
          onTimeEnd={onTimeEnd}
        />
      </Box>
    </Box>
  );
}

/**
 * The sale price doesn't shrink, so in a narrow band the other parts have to give way.
 */
const look = styles({
  price: { flexShrink: 0, color: YELLOW },
  middle: { alignItems: "flex-start", gap: 2 },
  tip: { fontSize: 11, color: ink.onColour },
  box: { minWidth: 0, padding: "1px 2px", color: "#f32e37", background: ground.card },
});
