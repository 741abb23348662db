import type { CouponPricingResult } from "@app/services/coupon/couponUse";
import { codesIn } from "@app/services/order/settlement";
import { type Checkout, type Priced, ShownBill } from "@components/checkout/ShownBill";
import { amountOf } from "@globals";
import { isDone } from "@network/envelope";
import { askSettlement, type MaintainSettlement, type SettlementQuestion } from "./settlement";

/** The bill of a choice of items. Its order names the coupon itself. */
export class JobBill extends ShownBill {
  constructor(
    private readonly job: MaintainSettlement &
      Pick<SettlementQuestion, "partGroupIds" | "carModelId" | "cityName">,
    checkout: Checkout,
  ) {
    super(billOf(job), checkout);
  }

  protected override async replaceCoupons([selectedCoupon]: readonly string[]): Priced {
    const { partGroupIds, merchantId, performTime, carModelId, cityName } = this.job;
    const job = { partGroupIds, merchantId, performTime, carModelId, cityName };
    const answer = await askSettlement({ ...job, selectedCoupon, isUseCoupon: Boolean(selectedCoupon) });
    return isDone(answer) ? { ...answer, data: billOf(answer.data) } : answer;
  }
}

/** Empty if the answer tells no total. Only a coupon that takes off everything may have it left out. */
function billOf({ availableCoupons = [], totalPrice }: MaintainSettlement): CouponPricingResult {
  const isCovered = codesIn({ availableCoupons }).length > 0;
  const settlementAmount = amountOf(totalPrice) ?? (isCovered ? 0 : undefined);
  return settlementAmount === undefined ? {} : { availableCoupons, settlementAmount };
}
