/*
 * Shows one coupon with its card, its number and rules, and a fixed set of notes. The coupon comes
 * whole from the opener and nothing is loaded here; when the parameter is not a record, an empty
 * view takes the place of the content.
 */
import type { CouponRecord } from "@app/services/coupon/coupons";
import { TitleBar } from "@components/bars/TitleBar";
import { Section } from "@components/rows/Section";
import { f40, f46, givenText, ink, isRecord, scale, space, stroke } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { CouponEmptyView, couponLook } from "../CouponList";
import { AssemCouponCell } from "./cells";
import { ruleLines } from "./ruleLines";

/**
 * Serves as the page's background and as the cell's `covercolor`, so both change together.
 */
const GROUND = "#f6f6f6";
/**
 * Each text is also its row's key, so no two may be the same.
 */
const NOTES = [
  "该券不能抵减运费",
  "每张优惠券只能使用一次",
  "不找零,不兑换",
  "使用优惠券的订单，完成支付后，优惠券不返还。",
];

/**
 * The parameter is spelled `counpon`, and openers must pass it under that name.
 */
export default function CouponDetailPage({ counpon }: { counpon: CouponRecord }) {
  return (
    <Box style={look.page}>
      <TitleBar title="优惠券详情" />
      {isRecord(counpon) ? (
        <Scroll>
          <Box style={[couponLook.card, look.card]}>
            <AssemCouponCell data={counpon} covercolor={GROUND} />
          </Box>
          <Rules coupon={counpon} />
          <Notes />
        </Scroll>
      ) : (
        <CouponEmptyView context="没有找到该优惠券" />
      )}
    </Box>
  );
}

/**
 * Puts the coupon's number before the lines that `ruleLines` makes of its rule; a missing rule
 * counts as an empty one. Labels are the row keys and must differ from each other.
 */
const Rules = ({ coupon }: { coupon: CouponRecord }) => (
  <Section title="券号须知:" padded>
    {[["券       号", givenText(coupon.couponInfoCode)], ...ruleLines(coupon.couponRule ?? {})].map(
      ([label, value]) => (
        <Box key={label} style={look.line}>
          <Text style={look.label}>{label}</Text>
          <Text style={look.value}>{value}</Text>
        </Box>
      ),
    )}
  </Section>
);

const Notes = () => (
  <Box style={look.notes}>
    <Box style={look.divider}>
      <Box style={look.dash} />
      <Text style={look.label}>注意事项</Text>
      <Box style={look.dash} />
    </Box>
    {NOTES.map((note) => (
      <Box key={note} style={look.note}>
        <Box style={look.dot} />
        <Text style={look.noteText}>{note}</Text>
      </Box>
    ))}
  </Box>
);

/**
 * `pre` on the label keeps the run of spaces inside the number's label, which would otherwise
 * collapse to one.
 */
const look = styles({
  page: { flex: 1, background: GROUND },
  card: { marginBottom: space.tight },
  line: { paddingBlock: scale(18), flexDirection: "row", gap: space.edge },
  label: { minWidth: "4em", fontSize: f46, color: ink.note, whiteSpace: "pre" },
  value: { flex: 1, fontSize: f46, color: ink.main, WebkitUserSelect: "text" },
  notes: { padding: space.edge, gap: space.near },
  divider: { marginBlock: space.tight, ...inRow, justifyContent: "center", gap: space.block },
  dash: { width: scale(120), height: 1, background: stroke.outline },
  note: { ...inRow, gap: space.near },
  dot: { width: 4, height: 4, borderRadius: 2, background: ink.note },
  noteText: { flex: 1, fontSize: f40, color: ink.second },
});
