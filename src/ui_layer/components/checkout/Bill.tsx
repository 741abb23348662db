/*
 * Turns the pricing of a settlement into four lines: goods, freight, promotions and coupons.
 */
import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { PriceLines } from "@components/prices/PriceLines";
import { Section } from "@components/rows/Section";

interface BillProps {
  /**
   * A missing total or freight counts as 0. The two reductions are passed on as they are, or as 0
   * when `reductions` is false.
   */
  of: CouponPricingResult;
  /** False: promotions and coupons are left out. */
  reductions: boolean;
  sign?: string;
  /**
   * For the freight line alone; `sign` goes to the list as a whole.
   */
  freightSign?: string;
}

/** The amounts of a settlement. */
export const Bill = ({ of, reductions, sign, freightSign }: BillProps) => (
  <Section>
    <PriceLines
      sign={sign}
      lines={[
        { label: "商品金额:", amount: of.mTotalAmount ?? 0 },
        { label: "运费:", amount: of.freight ?? 0, sign: freightSign },
        { label: "促销减扣:", amount: reductions ? of.promotionAmount : 0, reduction: true },
        { label: "优惠券:", amount: reductions ? of.couponAmount : 0, reduction: true },
      ]}
    />
  </Section>
);
