/*
 * Frames the wallet: a title bar with a link to the exchange, one `CouponTabList` per tab, and a
 * foot with links to the history and the rules. The tabs differ in the `type` they pass down, and
 * each list loads its own coupons.
 */
import { TitleBar } from "@components/bars/TitleBar";
import { TabPages } from "@components/tabs/TabPages";
import { f46, ground, HelperUtils, ink, openScene, phoneBars, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { centred, inRow, type Style, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { couponLook } from "../CouponList";
import { CouponTabList } from "./CouponTabList";

/**
 * An undefined `type` asks for coupons without naming a kind. The order counts, because `index`
 * and `changeTab` address tabs by position.
 */
const TABS = [
  { title: "全部", type: undefined, click: 207 },
  { title: "平台券", type: 1, click: 208 },
  { title: "店铺券", type: 2, click: 209 },
];

function changeTab(index: number): void {
  // An index beyond the table has no tab, and then nothing is reported.
  const tab = TABS[index];
  if (tab) HelperUtils.uploadAction(tab.click);
}

/** The user's wallet. `index` is the tab shown first. */
export default function CouponManager({ index }: { index?: number }) {
  // A missing or unreadable `index` becomes NaN and falls back to 0, the first tab; the text "2"
  // opens the third.
  return (
    <Box style={couponLook.page}>
      <TitleBar
        title="优惠券"
        rightButton={<Link text="兑换" to="CouponExchangePage" style={look.exchange} />}
      />
      <TabPages
        tabs={TABS}
        firstPage={Number(index) || 0}
        page={({ title, type }) => <CouponTabList key={title} type={type} />}
        onPage={changeTab}
      />
      <Box style={look.foot}>
        <Link text="查看历史优惠券" to="CouponHistoryPage" style={look.half} />
        <Box style={look.divider} />
        <Link text="优惠券使用规则" to="CouponUseRegular" style={look.half} />
      </Box>
    </Box>
  );
}

interface LinkProps {
  text: string;
  /**
   * Limited to scenes that `Link` can open by name alone, as it passes no parameters.
   */
  to: "CouponExchangePage" | "CouponHistoryPage" | "CouponUseRegular";
  style: Style;
}

const Link = ({ text, to, style }: LinkProps) => (
  <Touch style={style} onPress={() => openScene(to)}>
    <Text style={look.link}>{text}</Text>
  </Touch>
);

const look = styles({
  exchange: { padding: `${space.near}px ${space.edge}px` },
  foot: {
    paddingBottom: phoneBars.bottom,
    ...inRow,
    borderTop: `1px solid ${stroke.divider}`,
    background: ground.card,
  },
  half: { flex: 1, height: 48, ...centred },
  divider: { width: 1, height: 16, background: stroke.outline },
  link: { fontSize: f46, color: ink.main },
});
