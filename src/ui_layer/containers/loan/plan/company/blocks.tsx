/*
 * Draws the parts of the company's loan page that don't depend on the chosen plan: the heading,
 * the selling points, the description and the foot bar. They hold no state and take what they show
 * from the product, apart from the button, which the page hands to the foot bar as its child.
 * Where the product lacks a piece, such as the phone or the count of applicants, that piece is
 * left out and the rest stays.
 */
import { callPhone } from "@app/services/openAddress";
import { icons } from "@assets/icons";
import { loanIcons } from "@assets/loan/planIcons";
import { Section } from "@components/rows/Section";
import { AutoHeightWebView } from "@components/web/AutoHeightWebView";
import {
  deviceWidth,
  f36,
  f40,
  f46,
  f48,
  givenText,
  ground,
  ink,
  phoneBars,
  scale,
  space,
  stroke,
} from "@globals";
import { Box } from "@platform/view/Box";
import { Icon } from "@platform/view/Icon";
import { inRow, styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { Touch } from "@platform/view/Touch";
import { type ReactNode, useMemo } from "react";
import { CompanyLogo } from "../widgets/companyRows";
import type { FinanceProductDetail } from "./plans";

export function CompanyHead({ product }: { product: FinanceProductDetail }) {
  // The empty object lets the heading stand without a company. `filter` then drops the missing
  // name before joining, so "轻松车贷" alone gets no trailing dash, and both together read
  // "轻松车贷-云岭银行". `Boolean` matters for a count of 0, which React would otherwise print as a bare
  // "0".
  const { name, mlogo, hit } = product.financeCompany ?? {};
  return (
    <Box style={look.head}>
      <CompanyLogo uri={mlogo} />
      <Box style={look.wide}>
        <Text style={look.title}>{[product.name, name].filter(givenText).join("-")}</Text>
        {Boolean(hit) && (
          <Text style={look.note}>
            <Text style={look.count}>{givenText(hit)}</Text> 人申请
          </Text>
        )}
      </Box>
    </Box>
  );
}

/**
 * Each text doubles as the key, so no two may be the same.
 */
export const SellingPoints = () => (
  <Box style={look.points}>
    {["极速审批", "资料简便", "高通过率"].map((point) => (
      <Box key={point} style={look.point}>
        <Icon source={icons.done} size={15} color="#f98700" />
        <Text style={look.note}>{point}</Text>
      </Box>
    ))}
  </Box>
);

export function Description({ html }: { html: string }) {
  // The memo keeps the same object while the HTML is unchanged, so slider moves and new plans,
  // which render the page again, don't hand the web view a new source. The style rule fits
  // pictures to its width.
  const source = useMemo(() => ({ html: `<style>img{width:100%}</style>${html}<br/>` }), [html]);
  return (
    <Section>
      <Text style={[look.title, look.barred]}>分期详情</Text>
      <AutoHeightWebView source={source} width={deviceWidth} />
    </Section>
  );
}

/** The company's line, where it has one, beside the main button. */
export const FootBar = ({ phone, children }: { phone: string | undefined; children: ReactNode }) => (
  <Box style={look.bar}>
    {phone && (
      <Touch style={look.phone} onPress={() => callPhone(phone)}>
        <Icon source={loanIcons.phone} size={20} color={ink.main} />
        <Box>
          <Text style={look.call}>电话咨询</Text>
          <Text style={look.hours}>服务时间9:00-21:00</Text>
        </Box>
      </Touch>
    )}
    <Box style={look.wide}>{children}</Box>
  </Box>
);

/**
 * `as const` keeps "center" a literal type after the spread. Styles that spread this may override
 * it afterwards, as `head` does with its gap.
 */
const middle = { ...inRow, justifyContent: "center", gap: 4 } as const;
/**
 * `wide` takes whatever room is left in a row, so the main button fills the foot bar when there is
 * no phone beside it.
 */
const look = styles({
  head: { ...middle, padding: space.edge, gap: scale(36), background: ground.card },
  wide: { flex: 1 },
  title: { fontSize: f48, fontWeight: 600, color: ink.main },
  barred: {
    margin: `${space.edge}px ${space.edge}px 0`,
    paddingLeft: 8,
    borderLeft: `3px solid ${ground.red}`,
  },
  note: { fontSize: f40, color: ink.second },
  count: { color: ink.orange },
  points: { paddingBlock: space.block, flexDirection: "row", background: ground.orangeTint },
  point: { ...middle, flex: 1 },
  bar: { flexDirection: "row", background: ground.card },
  phone: {
    ...middle,
    width: scale(522),
    paddingBottom: phoneBars.bottom,
    borderTop: `1px solid ${stroke.divider}`,
  },
  call: { fontSize: f46, color: ink.main },
  hours: { fontSize: f36, color: ink.note },
});
