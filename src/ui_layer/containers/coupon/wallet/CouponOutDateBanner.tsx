/*
 * Shows how many coupons are about to expire and opens their page on a tap, handing over the same
 * records so that they need not be loaded again.
 */
import type { CouponRecord } from "@app/services/coupon/coupons";
import { couponIcons } from "@assets/coupon";
import { icons } from "@assets/icons";
import { f40, ground, ink, openScene, scale, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { centred, inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { useState } from "react";

/** Warns of the coupons that are about to expire, until the user closes it. */
export function CouponOutDateBanner({ aboutExpired }: { aboutExpired: CouponRecord[] }) {
  // Kept in the component alone, so a banner that is mounted anew shows again.
  const [hidden, setHidden] = useState(false);
  return (
    <Box style={[look.strip, hidden && look.hidden]}>
      <Touch style={look.notice} onPress={() => openScene("CouponToOutdatePage", { data: aboutExpired })}>
        <Icon source={couponIcons.notice} size={16} color={ink.orange} />
        <Text style={look.text}>您有{aboutExpired.length}张优惠券即将到期!</Text>
      </Touch>
      <Touch style={look.close} label="关闭提醒" onPress={() => setHidden(true)}>
        <Icon source={icons.close} size={16} color={ink.orange} />
      </Touch>
    </Box>
  );
}

/**
 * Closing shrinks the strip to height 0 instead of removing it, so the change can be animated.
 * `overflow` clips the content on the way, and `visibility` takes the closed strip's two touch
 * areas out of reach.
 */
const look = styles({
  strip: {
    height: scale(100),
    flexDirection: "row",
    overflow: "hidden",
    background: ground.orangeTint,
    transition: "height .2s linear, visibility .2s",
  },
  hidden: { height: 0, visibility: "hidden" },
  notice: { flex: 1, paddingLeft: space.edge, ...inRow, gap: space.near },
  text: { fontSize: f40, color: ink.orange },
  close: { width: 48, ...centred },
});
