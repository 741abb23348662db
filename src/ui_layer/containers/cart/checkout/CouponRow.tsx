/*
 * Sums up the coupons of a checkout in one row: a tag with how many are chosen or on offer, and
 * the amount they take off. The tag is counted from the coupon sections, while the amount comes
 * from the priced discount, so the two can differ for a while.
 */
import type { CouponSections } from "@app/services/coupon/couponUse";
import { PromotionTag } from "@components/checkout/MerchantGroup";
import { PriceText } from "@components/prices/PriceText";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { type Amount, centsOf, ink, yuanText } from "@globals";
import { Box } from "@platform/view/Box";
import { styles } from "@platform/view/styles";
import { Text } from "@platform/view/Text";
import type { ReactNode } from "react";

interface CouponRowProps {
  coupons: CouponSections;
  discount: Amount;
  /** Without it no coupon may be used. */
  onPress: (() => void) | undefined;
}

function getCouponsStr({ coupons, discount, onPress }: CouponRowProps): { tag?: string; amount: ReactNode } {
  const offered = [...coupons[0], ...coupons[1]];
  const all = offered.length;
  const chosen = offered.filter(({ selected }) => selected).length;
  // Tested before the count, so an order that takes no coupons says so even if some are listed.
  if (!onPress) return { amount: "不可用" };
  if (all === 0) return { amount: "无可用" };
  // With three on offer and two selected the tag says 已选2张; with none selected, 3张可用. Selected
  // coupons whose discount is still 0 read as unused, as after a pricing that failed.
  return {
    tag: chosen > 0 ? `已选${chosen}张` : `${all}张可用`,
    amount: centsOf(discount) > 0 ? <PriceText inline yuan={yuanText(discount)} sign="-¥" /> : "未使用",
  };
}

export function CouponRow(props: CouponRowProps) {
  const { tag, amount } = getCouponsStr(props);
  return (
    <InfoRow title="优惠券" onPress={props.onPress}>
      <Box style={look.tag}>{tag && <PromotionTag text={tag} />}</Box>
      <Text style={[rowText.fact, centsOf(props.discount) > 0 && look.saving]}>{amount}</Text>
    </InfoRow>
  );
}

/**
 * The tag's box is drawn even without a tag, since its flex pushes the amount to the right.
 */
const look = styles({ tag: { flex: 1 }, saving: { color: ink.red } });
