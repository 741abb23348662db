/*
 * Shows sample coupon messages, each as a time band above a ticket-like card. The records come
 * from `MessageSampleData`, whose coupon terms give the price and the period of use, and
 * `SampleList` puts them on a page.
 */
import { PriceText } from "@components/prices/PriceText";
import { ground, ink, scale, space, stroke, themeColor } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { KindParams } from "../centre/kinds";
import { layout, TimeBand, type } from "../parts";
import { type CouponTerms, MessageSampleData, type SampleMessageRecord } from "./MessageSampleData";
import { SampleList } from "./SampleList";
import { ShopLogo } from "./ShopLogo";

/** Messages about coupons; the wallet is `CouponManager`. */
export default function Coupon(_: KindParams) {
  return <SampleList title="优惠券" records={MessageSampleData.couList.data} row={couponRow} />;
}

/**
 * The message's text and the terms are separate: `context` may speak of a reminder or a gift,
 * while the period and price come from `extra`.
 */
const couponRow = ({ time, context, extra }: SampleMessageRecord<CouponTerms>) => (
  <>
    <TimeBand time={time} />
    <Box style={[layout.line, look.card]}>
      <ShopLogo />
      <Box style={layout.words}>
        <Text style={[type.text, look.text]}>{context}</Text>
        <Text style={type.note}>使用期限：{extra.expTime}</Text>
      </Box>
      <Box style={look.stub}>
        <PriceText inline yuan={extra.price} sign="￥" containerStyle={look.price} />
      </Box>
    </Box>
  </>
);

/**
 * The card has padding on the left but none set on the right, so the stub reaches the edge, and
 * `overflow` cuts its corners to the card's radius. `stretch` makes the stub as tall as the card,
 * so that the dashed line runs from top to bottom.
 */
const look = styles({
  card: {
    minHeight: scale(300),
    margin: `0 ${space.edge}px`,
    paddingLeft: space.block,
    gap: space.near,
    overflow: "hidden",
    borderTop: `4px solid ${themeColor}`,
    borderRadius: 6,
    background: ground.card,
  },
  text: { fontWeight: 600, color: ink.main },
  stub: {
    width: scale(240),
    alignSelf: "stretch",
    ...centred,
    borderLeft: `1px dashed ${stroke.outline}`,
    background: ground.redTint,
  },
  price: { fontSize: scale(72), fontWeight: 700, color: ink.red },
});
