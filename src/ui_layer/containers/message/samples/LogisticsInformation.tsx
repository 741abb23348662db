/*
 * Shows sample parcel messages, each with a time band, a line about the shipment and a line about
 * the goods. Only the time, the carrier and the parcel number come from the record; the goods,
 * their price and the state of delivery are written into the row and are the same throughout.
 */
import { messagePictures } from "@assets/message";
import { PriceText } from "@components/prices/PriceText";
import { ground, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Picture } from "@platform/view/Picture";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { KindParams } from "../centre/kinds";
import { Arrow, layout, TimeBand, type } from "../parts";
import { MessageSampleData, type SampleMessageRecord } from "./MessageSampleData";
import { SampleList } from "./SampleList";

export default function LogisticsInformation(_: KindParams) {
  return <SampleList title="物流信息" records={MessageSampleData.logList.data} row={parcelRow} />;
}

/**
 * The carrier and number stand in `extra`, which holds a parcel for every sample record, so no
 * check for a missing one is needed.
 */
const parcelRow = ({ time, extra }: SampleMessageRecord) => (
  <>
    <TimeBand time={time} />
    <Box style={[layout.line, look.part]}>
      <Text style={[type.text, layout.wide]}>
        {extra.expressName} 运单号：{extra.expressNo}
      </Text>
      <Text style={[type.text, look.red]}>配送在途</Text>
    </Box>
    <Box style={[layout.line, look.part, look.goods]}>
      <Picture source={messagePictures.wiper} style={look.picture} />
      <Box style={layout.words}>
        <Text style={type.title}>静音无骨雨刷 18寸</Text>
        <Text style={type.note}>外观颜色：黑</Text>
        <Text style={type.note}>规格：18寸</Text>
      </Box>
      <PriceText inline yuan="107.00" sign="￥" containerStyle={[type.text, look.red]} />
      <Arrow />
    </Box>
  </>
);

/**
 * Must stand above `look`, which reads it as soon as the module loads.
 */
const LINE = `1px solid ${stroke.divider}`;
/**
 * `goods` is laid over `part` and adds just the line that divides the two halves of a message.
 */
const look = styles({
  part: { padding: `${space.block}px ${space.edge}px`, gap: space.near, background: ground.card },
  goods: { borderTop: LINE },
  picture: { width: scale(260), height: scale(260), border: LINE, borderRadius: 6 },
  red: { color: ink.red },
});
