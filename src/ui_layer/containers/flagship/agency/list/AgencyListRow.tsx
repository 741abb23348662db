/*
 * Draws one dealer of a list as a touchable card, with the picture on one side and the name,
 * score, address and distance beside it. What it shows is worked out from the dealer record on
 * each draw, so the row holds no state and leaves the press to the caller's onPress. The coupon
 * mark and the score appear when their numbers are above 0.
 */
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { Thumbnail } from "@components/pictures/Thumbnail";
import { amountOf, f40, f48, ground, ink, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { DealerScore } from "../DealerScore";
import { getAgencyAddress, getAgencyName, pictureOr } from "../dealerRecord";

export function AgencyListRow({ dealer, onPress }: { dealer: AgencyInfo; onPress: () => void }) {
  // A missing amount counts as 0, and the `score > 0` test below then leaves the score out. The
  // comparison is needed: a bare `score &&` would draw the number 0 as text.
  const score = amountOf(dealer.positive) ?? 0;
  // Shown with two decimals, so 3.456 reads "<3.46km".
  const distance = amountOf(dealer.distance);
  return (
    <Touch style={look.row} feedback="underlay" onPress={onPress}>
      <Thumbnail source={pictureOr(dealer.imageList?.[0])} style={look.picture} />
      <Box style={look.words}>
        <Box style={look.line}>
          <Icon source={dealerIcons.dealer} size={16} color={ink.red} />
          <Text lines={2} style={look.name}>
            {getAgencyName(dealer)}
          </Text>
          {Number(dealer.couponCount) > 0 && <Text style={look.coupon}>券</Text>}
        </Box>
        {score > 0 && <DealerScore score={score} />}
        <Box style={look.line}>
          <Icon source={dealerIcons.place} size={14} color={ink.note} />
          <Text lines={2} style={[look.note, look.address]}>
            {getAgencyAddress(dealer)}
          </Text>
          <Text style={look.note}>{`<${distance ? distance.toFixed(2) : 0}km`}</Text>
        </Box>
      </Box>
    </Touch>
  );
}

/**
 * The words stretch to the height of the row and spread their lines over it. The name may shrink
 * and wrap while the coupon mark may not, so a long name can't squeeze the mark.
 */
const look = styles({
  row: {
    minHeight: scale(460),
    marginBottom: scale(40),
    padding: space.edge,
    ...inRow,
    gap: scale(36),
    background: ground.card,
  },
  picture: { width: scale(350), height: scale(350), borderRadius: 6 },
  words: { flex: 1, alignSelf: "stretch", justifyContent: "space-between", gap: space.near },
  line: { ...inRow, gap: space.tight },
  name: { flexShrink: 1, fontSize: f48, fontWeight: 600, color: ink.main },
  coupon: {
    flexShrink: 0,
    padding: "0 3px",
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 16,
    color: ink.onColour,
    background: ground.orange,
  },
  note: { fontSize: f40, color: ink.note },
  address: { flex: 1 },
});
