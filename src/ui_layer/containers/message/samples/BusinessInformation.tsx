/*
 * Shows a page of shop messages with one fixed record, drawn by `SampleList`. The scene accepts
 * the same parameters as the other kinds but reads none of them.
 */
import { ground, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { KindParams } from "../centre/kinds";
import { layout, type } from "../parts";
import { SampleList } from "./SampleList";
import { ShopLogo } from "./ShopLogo";

const SHOP = { name: "davo养车天河店", text: "按时到店", time: "16/2/2 16:00" };

export default function BusinessInformation(_: KindParams) {
  return <SampleList title="商家信息" records={[SHOP]} row={shopRow} />;
}

/**
 * Its record type is taken from `SHOP`, so a field added there is available here at once. The name
 * takes the spare width and pushes the time to the right edge.
 */
const shopRow = ({ name, text, time }: typeof SHOP) => (
  <Box style={[layout.line, look.row]}>
    <ShopLogo />
    <Box style={layout.words}>
      <Box style={layout.line}>
        <Text style={[type.title, layout.wide]}>{name}</Text>
        <Text style={type.note}>{time}</Text>
      </Box>
      <Text style={type.text}>{text}</Text>
    </Box>
  </Box>
);

const look = styles({
  row: { minHeight: scale(260), padding: `0 ${space.edge}px`, background: ground.card },
});
