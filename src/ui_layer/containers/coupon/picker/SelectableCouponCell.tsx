/*
 * Draws one coupon as a checkbox and reports a tap as the state wanted next, leaving the mark
 * itself to the parent. A disabled coupon explains itself in an alert instead.
 */
import { CouponCard } from "@components/coupon/CouponCard";
import { Tick } from "@components/shelf/Tick";
import { HelperUtils } from "@globals";
import { Touch } from "@platform/view/Touch";
import type { SelectableCoupon } from "@store/slices/buycar";
import { faceOf } from "../faceOf";

interface SelectableCouponCellProps {
  data: SelectableCoupon;
  checkboxPress: (checked: boolean, couponCode: string) => void;
  enabled?: boolean | undefined;
}

/**
 * Keeps what stands before the first space, so the time of day is cut off; null and undefined give
 * an empty string.
 */
const dayOf = (time: unknown) => String(time ?? "").split(" ")[0];

export function SelectableCouponCell({ data, checkboxPress, enabled = true }: SelectableCouponCellProps) {
  const { couponCode, selected = false, startTime, endTime } = data;
  const pressCoupon = () => {
    if (enabled) checkboxPress(!selected, couponCode);
    else HelperUtils.alert("该优惠券不能与其他优惠券共用，如需使用请先取消其他优惠券哦");
  };
  return (
    <Touch role="checkbox" checked={selected} feedback="none" onPress={pressCoupon}>
      <CouponCard
        {...faceOf({ ...data, startTime: dayOf(startTime), endTime: dayOf(endTime) }, enabled)}
        amount={data.favAmount ?? data.favTotal}
        threshold={data.amountRange}
      >
        <Tick on={selected} />
      </CouponCard>
    </Touch>
  );
}
