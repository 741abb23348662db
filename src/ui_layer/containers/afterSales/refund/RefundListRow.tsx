/*
 * Draws one refund in the list: shop and status, progress, goods, count and time of application,
 * and the buttons. A press on the row opens the detail, while RefundButtons handles the actions
 * with the same refund. What goods to show comes from linesOf, so a service order appears here as
 * one line, just as in the detail.
 */
import type { RefundSummary } from "@app/services/order/RefundModel";
import { OrderIcons } from "@assets/order";
import { Section } from "@components/rows/Section";
import { ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { GoodsLine, LinePicture, lineText } from "../GoodsLine";
import { ProgressLine } from "./ProgressLine";
import { RefundButtons, type RefundHandlers } from "./RefundButtons";
import { linesOf, type RefundLine } from "./refundRules";

interface RefundListRowProps extends RefundHandlers {
  rowData: RefundSummary;
  serverType: number;
}

/**
 * The rest gathers cancelBtnPress and callBack, which go to the buttons together.
 */
export function RefundListRow({ rowData, serverType, ...handlers }: RefundListRowProps) {
  const { returnId, merchantName, statusDes, description, total, applyTime } = rowData;
  // The list's callBack travels as the detail's backBlock, so the list hears when the detail is
  // left and can catch up with what was changed there.
  const onPressItem = () =>
    openScene("CarLifeGoodsCancelDetail", { returnId, serverType, backBlock: handlers.callBack });
  return (
    <Touch feedback="none" onPress={onPressItem}>
      <Section
        icon={OrderIcons.shop}
        title={merchantName || " "}
        end={<Text style={look.status}>{statusDes}</Text>}
      >
        {description && (
          <Box style={look.progress}>
            <ProgressLine text={description} />
          </Box>
        )}
        <GoodsStrip lines={linesOf(rowData)} />
        <Box style={look.facts}>
          <Text style={lineText.note}>共{total || 0}个商品</Text>
          <Text style={lineText.note}>申请时间：{applyTime}</Text>
        </Box>
        <RefundButtons refund={rowData} sendBackText="录入物流信息" {...handlers} />
      </Section>
    </Touch>
  );
}

function GoodsStrip({ lines }: { lines: RefundLine[] }) {
  // A single line is drawn in full, with name and note. With two or more there is room for the
  // pictures only, in a strip that scrolls sideways; an empty list takes that branch too and
  // leaves the strip empty.
  const [first, second] = lines;
  if (first && !second) return <GoodsLine {...first} style={look.goods} />;
  return (
    <Scroll horizontal style={look.goods} contentStyle={look.pictures}>
      {lines.map(({ picture }, place) => (
        <LinePicture key={place} picture={picture} />
      ))}
    </Scroll>
  );
}

const look = styles({
  status: { fontSize: scale(42), color: ink.red },
  progress: { padding: `${space.block}px ${space.edge}px` },
  goods: { flex: "none", marginTop: 1, background: ground.inset },
  pictures: { padding: `${scale(36)}px ${space.edge}px`, gap: scale(36) },
  facts: {
    padding: `${space.block}px ${space.edge}px`,
    flexDirection: "row",
    justifyContent: "space-between",
  },
});
