/*
 * Draws a coupon as a `CouponCard` in two ways, with `faceOf` told by its second argument which of
 * them it is. A usable coupon takes its amount and threshold from its rule, which may be missing,
 * and one that is over takes them from the record's own fields. There, each status but `USED` gets
 * the stamp for expired.
 */
import { type CouponRecord, USED } from "@app/services/coupon/coupons";
import { CouponCard } from "@components/coupon/CouponCard";
import { HelperUtils, openScene } from "@globals";
import { Touch } from "@platform/view/Touch";
import { faceOf } from "../faceOf";

/** A coupon that can be used. It leads to its details. */
export function AssemCouponCell({ data, covercolor }: { data: CouponRecord; covercolor?: string }) {
  const onPressDetail = (): void => {
    openScene("CouponDetailPage", { counpon: data });
    HelperUtils.uploadAction(210);
  };
  return (
    <Touch onPress={onPressDetail}>
      <CouponCard
        {...faceOf(data, true)}
        amount={data.couponRule?.offerValue}
        threshold={data.couponRule?.amountRange}
        covercolor={covercolor}
      />
    </Touch>
  );
}

/** A coupon that is used or over. */
export const AssemOutDateCell = ({ data }: { data: CouponRecord }) => (
  <CouponCard
    {...faceOf(data, false)}
    amount={data.favAmount}
    threshold={data.fullPrice}
    stamp={data.statusType === USED ? "已使用" : "已过期"}
  />
);
