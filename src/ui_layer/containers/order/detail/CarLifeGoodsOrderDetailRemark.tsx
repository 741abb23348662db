/*
 * Shows the buyer's remark in full on a page that scrolls, since the row in GoodsSection that
 * leads here cuts it to one line.
 */
import { TitledPage } from "@components/bars/TitledPage";
import { Section } from "@components/rows/Section";
import { givenText, ink, scale } from "@globals";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";

/** The buyer's message to the shop, whole. */
export default function CarLifeGoodsOrderDetailRemark({ remark }: { remark?: string }) {
  // The fallback uses ||, so an empty text gets 暂无留言 just as a missing one does.
  return (
    <TitledPage title="买家留言">
      <Scroll>
        <Section padded>
          <Text style={look.remark}>{givenText(remark) || "暂无留言"}</Text>
        </Section>
      </Scroll>
    </TitledPage>
  );
}

const look = styles({ remark: { fontSize: scale(46), lineHeight: "1.6em", color: ink.main } });
