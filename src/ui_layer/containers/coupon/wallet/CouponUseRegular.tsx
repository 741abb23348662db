/*
 * Shows the rules for coupons as fixed text, one section with an icon per chapter, in the order of
 * `CHAPTERS`.
 */
import { couponIcons } from "@assets/coupon";
import { TitleBar } from "@components/bars/TitleBar";
import { Section } from "@components/rows/Section";
import { f46, ink, settings, space } from "@globals";
import { Box } from "@platform/view/Box";
import { Scroll } from "@platform/view/Scroll";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import { couponLook } from "../CouponList";

/**
 * Chapter titles serve as keys, as do the paragraphs within a chapter, so neither may repeat. The
 * company's name is put in when the module is loaded, so a later change of the setting would not
 * show here.
 */
const CHAPTERS = [
  {
    title: "优惠券使用规则",
    icon: couponIcons.rules,
    paragraphs: [
      "1、vu发放的优惠券仅能在提交订单时抵减应付支付商品金额(不能抵减运费),不能兑换和用作其它用途;",
      "2、vu所有发放优惠券严禁出售或转让,如经发现并证实,该券将予以作废处理;",
      `3、本规则最终解释权归${settings.company.name}所有。`,
    ],
  },
  {
    title: "如何使用优惠券",
    icon: couponIcons.howTo,
    paragraphs: [
      "您可以在订单结算时直接选中可以使用的优惠券并抵扣相应金额, (不同类型优惠券的面值和使用条件各有不同,您可查看优惠券有效期和具体描述)",
    ],
  },
];

export default function CouponUseRegular() {
  return (
    <Box style={couponLook.page}>
      <TitleBar title="优惠券使用规则" />
      <Scroll>
        {CHAPTERS.map(({ title, icon, paragraphs }) => (
          <Section key={title} title={title} icon={icon} padded>
            {paragraphs.map((paragraph) => (
              <Text key={paragraph} style={look.paragraph}>
                {paragraph}
              </Text>
            ))}
          </Section>
        ))}
      </Scroll>
    </Box>
  );
}

/**
 * The line height is in `em`, so it grows with the font size.
 */
const look = styles({
  paragraph: { marginBlock: space.tight, fontSize: f46, lineHeight: "1.7em", color: ink.second },
});
