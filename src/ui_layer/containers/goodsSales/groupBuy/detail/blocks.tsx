/*
 * Draws two strips of the offer page whose wording is fixed and doesn't depend on the offer. One
 * leads to the choice of a variant, the other explains group buying and links to the rules.
 */
import { dotsIcon, stepsPicture } from "@assets/carLiveGroupPurchase";
import { stripLook } from "@components/goods/page/stripLook";
import { RowArrow } from "@components/rows/RowArrow";
import { Section, Stripe } from "@components/rows/Section";
import { f36, f40, f48, ink, openScene, scale } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { Picture } from "@platform/view/Picture";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";

/**
 * What opens is up to the caller; the offer page passes a handler that opens the picker for a
 * group purchase.
 */
export const SpecLine = ({ onPress }: { onPress: () => void }) => (
  <Section>
    <Touch style={stripLook.row} onPress={onPress}>
      <Text style={stripLook.text}>请选择 颜色 规格</Text>
      <Icon source={dotsIcon} size={20} color={ink.note} />
    </Touch>
  </Section>
);

/**
 * The note takes the free width on one line, which keeps the link to the rules at the right edge.
 * The steps exist only as a picture, so its label says them in words.
 */
export const RuleBlock = () => (
  <Section>
    <Box style={stripLook.row}>
      <Stripe />
      <Text style={look.title}>vu拼团</Text>
      <Text lines={1} style={look.note}>
        此商品正在参加拼团活动
      </Text>
      <Touch style={look.rules} onPress={() => openScene("CarLiveGroupPurchaseRule")}>
        <Text style={look.link}>活动规则</Text>
        <RowArrow />
      </Touch>
    </Box>
    <Picture source={stepsPicture} label="选好商品，付款开团，邀请好友，人满发货" style={look.steps} />
  </Section>
);

const look = styles({
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  note: { flex: 1, fontSize: f36, color: ink.note },
  rules: { alignSelf: "stretch", ...inRow },
  link: { fontSize: f40, color: ink.second },
  steps: { width: scale(1142), height: scale(420), margin: `0 auto ${scale(40)}px` },
});
