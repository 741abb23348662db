/*
 * Sorts a cart's coupons by who issued them and draws the row that tells which one is used or how
 * many could be. Both the row's count and the lists for the picker rest on the same split.
 */
import { Accent } from "@components/basics/Accent";
import { InfoRow, rowText } from "@components/rows/InfoRow";
import { givenList } from "@globals";
import { Text } from "@platform/view/Text";
import type { CartData, SelectableCoupon } from "@store/slices/buycar";

/** The store, or the platform. An order takes one coupon of each. */
export type Issuer = "shop" | "other";

/**
 * A merchant id of "15" makes a shop coupon. A missing id, 0 or "0" makes it the platform's.
 */
export const couponsOf = ({ availableCoupons }: CartData, issuer: Issuer): SelectableCoupon[] =>
  givenList(availableCoupons).filter(({ merchantId }) => (Number(merchantId) ? "shop" : "other") === issuer);

const TEXTS = {
  shop: { title: "店铺优惠", none: "无可用店铺优惠券" },
  other: { title: "优惠券", none: "无可用优惠券" },
} as const;

interface CouponRowProps {
  issuer: Issuer;
  count: number;
  usedName: string | undefined;
  onPress: () => void;
}

/**
 * A used name wins over the count, even over a count of 0.
 */
export const CouponRow = ({ issuer, count, usedName, onPress }: CouponRowProps) => (
  <InfoRow title={TEXTS[issuer].title} onPress={onPress}>
    {usedName ||
      (count === 0 ? (
        TEXTS[issuer].none
      ) : (
        <Text style={rowText.fact}>
          <Accent>{count}</Accent>张可用
        </Text>
      ))}
  </InfoRow>
);
