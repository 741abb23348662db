/*
 * Draws the top of a dealer's home from a single record: his pictures with a badge and a name band
 * laid over them, and a strip with his score below. It keeps no state and loads nothing, so the
 * same header serves for placeholder texts and for a loaded record. The record's values are read
 * through the helpers of `dealerRecord`. What counts the followers is handed in as `fans`, so its
 * loading and its taps stay with the caller.
 */
import { callPhone } from "@app/services/openAddress";
import { dealerIcons } from "@assets/dealer";
import type { AgencyInfo } from "@components/lead/AgencyInfo";
import { BannerReact } from "@components/pictures/BannerReact";
import { f36, f40, f50, ground, HelperUtils, ink, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import type { ReactNode } from "react";
import { DealerScore } from "../DealerScore";
import {
  getAgencyAddress,
  getAgencyDistance,
  getAgencyImageList,
  getAgencyName,
  getAgencyScore,
  getAgencyTelPhone,
  getSaleYearCardStatus,
} from "../dealerRecord";

/**
 * The call is made from the confirming button alone; dismissing the question dials nothing.
 */
const askToCall = (number: string) =>
  HelperUtils.confirmToLeave({ title: "拨打电话", message: number, sureAction: () => callPhone(number) });

/** The dealer's pictures with his name and place, and below them his score and his `fans`. */
export function DealerHeader({ dealer, fans }: { dealer: AgencyInfo; fans: ReactNode }) {
  // A score of 0 means that there is none to show: 4.8 is drawn by `DealerScore`, 0 gives the text
  // "暂无评价".
  const score = getAgencyScore(dealer);
  // The badge and the band follow the banner and are positioned absolutely, so they are painted
  // over the pictures. Put before it, they could end up underneath.
  return (
    <>
      <Box style={look.pictures}>
        <BannerReact data={getAgencyImageList(dealer)} dot={look.dot} activeDot={look.dot} />
        {getSaleYearCardStatus(dealer) && <YearCardBadge />}
        <NameBand dealer={dealer} />
      </Box>
      <Box style={look.strip}>
        <Box style={look.score}>
          <Text style={look.label}>评价:</Text>
          {score > 0 ? <DealerScore score={score} /> : <Text style={look.label}>暂无评价</Text>}
        </Box>
        {fans}
      </Box>
    </>
  );
}

const YearCardBadge = () => (
  <Box style={look.badge}>
    <Icon source={dealerIcons.yearCard} size={14} color={ink.main} />
    <Text style={look.badgeText}>年卡门店</Text>
  </Box>
);

function NameBand({ dealer }: { dealer: AgencyInfo }) {
  // An empty number both disables the button and fades it to half, so `askToCall` is never reached
  // without one.
  const number = getAgencyTelPhone(dealer);
  // Name and address take the free width and wrap to two lines at most, which keeps the phone and
  // the distance at the right end of their lines.
  return (
    <Box style={look.band}>
      <Box style={look.line}>
        <Text lines={2} style={[look.white, look.name]}>
          {getAgencyName(dealer)}
        </Text>
        <Touch style={[look.end, !number && look.inert]} disabled={!number} onPress={() => askToCall(number)}>
          <Icon source={dealerIcons.phone} size={15} color={ink.onColour} />
          <Text style={look.white}>联系店铺</Text>
        </Touch>
      </Box>
      <Box style={look.line}>
        <Text lines={2} style={[look.white, look.address]}>
          {getAgencyAddress(dealer)}
        </Text>
        <Box style={look.end}>
          <Icon source={dealerIcons.place} size={15} color={ink.onColour} />
          <Text lines={1} style={look.white}>
            {getAgencyDistance(dealer)}
          </Text>
        </Box>
      </Box>
    </Box>
  );
}

/**
 * The band's `inset` of "auto 0 0" leaves the top free and pins the other three sides, so a
 * two-line name or address makes the band grow upwards over the pictures. The badge sits flush
 * with the right edge, hence corners rounded on the left alone. The dots are moved up by 5px.
 */
const look = styles({
  pictures: { background: ground.card },
  /** Clear of the band below. */
  dot: { transform: "translateY(-5px)" },
  badge: {
    position: "absolute",
    top: space.edge,
    right: 0,
    padding: "3px 10px",
    ...inRow,
    gap: 4,
    borderRadius: "12px 0 0 12px",
    background: ground.amber,
  },
  badgeText: { fontSize: f36, fontWeight: 600, color: ink.main },
  band: {
    position: "absolute",
    inset: "auto 0 0",
    padding: `${space.near}px ${space.edge}px`,
    gap: space.tight,
    background: "rgba(13,20,38,.62)",
  },
  line: { ...inRow, gap: space.block },
  white: { fontSize: f40, color: ink.onColour },
  name: { flex: 1, fontSize: f50, fontWeight: 600 },
  address: { flex: 1 },
  end: { ...inRow, gap: 3 },
  inert: { opacity: 0.5 },
  strip: { padding: `${space.block}px ${space.edge}px`, flexDirection: "row", background: ground.card },
  score: {
    flex: 1,
    marginRight: scale(40),
    ...inRow,
    gap: space.tight,
    borderRight: `1px solid ${stroke.divider}`,
  },
  label: { fontSize: f40, color: ink.second },
});
